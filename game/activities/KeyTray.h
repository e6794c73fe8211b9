// Three holders with the player's keys. A used key flies from its holder to what it opens. Hidden when there
// are no keys.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class KeyTray : public Node {
public:
    static constexpr float flightSeconds = 0.85f;  // until the target opens; the key vanishes a little later

    static KeyTray* create(std::string keyPicture) { return make<KeyTray>(std::move(keyPicture)); }
    bool init(std::string keyPicture);

    void whenTapped(std::function<void()> tapped);
    void showKeys(int count);
    void unlockedKeyPressed(int holder, Vec2 target);  // lets the key fly to this point of the parent

private:
    std::string picture;
    std::vector<WeakPtr<Sprite>> keys;
};
