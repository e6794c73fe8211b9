// A dragon in a duel, with its level above its head, or at its feet if there is no space above. The node's
// origin is at the dragon's feet. Above level 10 the dragon is an adult.
#pragma once

#include "engine/text/Label.h"
#include "game/EngineNames.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

class DuelDragon : public Node {
public:
    enum class Side { player, enemy };
    static constexpr float left = -1, right = 1, strikeSeconds = 0.58f;

    static DuelDragon* create(Side side, int kind, int level) { return make<DuelDragon>(side, kind, level); }
    bool init(Side side, int kind, int level);

    void play(int sequence);
    void strike();  // animates an attack; the blow lands after `strikeSeconds`
    void face(float direction);
    float facing() const { return direction; }
    float height() const;  // of the body
    bool isAt(Vec2 world) const;
    void setAirborne(bool flies);  // a flying dragon has no shadow
    Label* levelLabel() const { return label.get(); }

    // Moves the level's label to another node, keeping its position on the screen.
    void showLevelOver(Node& holder, int z);
    void showLevelAtFeet();
    // Moves the level so that a dragon dragged over this one doesn't hide it: up, down if it is at the feet, or by this
    // distance to the right.
    void liftLevel(bool lifted, float aside);
    void setLevel(int newLevel);  // with a pulse
    // Shows a flash from level 10 on. Above level 10 a young dragon becomes an adult in the flash.
    void showEvolveAnimation();
    void countLevelDown();
    void vanish();  // removes the dragon as soon as the cloud hides it

private:
    void loadBody();
    void placeLevel();
    void showLevelDropAnimation(float);

    int kind = 0, level = 0, dropStep = 1;
    float direction = left;
    bool hasLevelAtFeet = false;
    WeakPtr<ProductBody> body;
    WeakPtr<Label> label;
    WeakPtr<Node> touchArea;
};
