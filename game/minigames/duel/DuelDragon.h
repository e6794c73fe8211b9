// A dragon of a duel with its level above its head, or at its feet where little room is above. The node's origin is at
// its feet. Above level 10 it is an adult.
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

    void play(int pose);
    void strike();  // draws back and jumps ahead; the blow lands after `strikeSeconds`
    void face(float direction);
    float facing() const { return direction; }
    float height() const;  // of the body
    bool isAt(Vec2 world) const;
    void setAirborne(bool flies);  // then it casts no shadow
    Label* levelLabel() const { return label.get(); }

    // Hands the level over to another node, in the same place on the screen.
    void showLevelOver(Node& holder, int z);
    void showLevelAtFeet();
    void liftLevel(bool lifted);   // out from behind a dragon that is held in front of this one
    void showLevel(int newLevel);  // with a pulse
    void showEvolveAnimation();    // from level 10 on; it grows up in the flash
    void countLevelDown();
    void vanish();  // as soon as the cloud around it has grown

private:
    void loadBody();
    void placeLevel();
    void showLevelDropAnimation(float);

    int kind = 0, level = 0, dropStep = 1;
    float direction = left;
    bool hasLevelAtFeet = false;
    WeakPtr<ProductBody> body;
    WeakPtr<Label> label;
    WeakPtr<Node> grip;
};
