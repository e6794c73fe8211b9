// Three holders with the player's keys, from which a key flies to what it opens. Hidden while there is none.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class KeyTray : public Node {
public:
    static constexpr float flightSeconds = 0.85f;  // until the key has turned in the lock

    static KeyTray* create(std::string keyPicture) { return make<KeyTray>(std::move(keyPicture)); }
    bool init(std::string keyPicture);

    void whenTapped(std::function<void()> tapped);
    void showKeys(int count);
    void unlockedKeyPressed(int holder, Vec2 target);  // a place of the parent

private:
    std::string picture;
    std::vector<WeakPtr<Sprite>> keys;
};
