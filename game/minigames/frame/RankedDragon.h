// A dragon with its level on a plate above its head: blue for the player, red for enemies. The node's origin
// is at its feet.
#pragma once

#include "engine/text/Label.h"
#include "game/EngineNames.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

class RankedDragon : public Node {
public:
    static constexpr float left = -1, right = 1;

    struct Look {
        int kind, age, level;
        bool isPlayer = false;
        int pose = DragonSequence::resting;
        bool castsShadow = true;
    };
    static RankedDragon* create(const Look& look) { return make<RankedDragon>(look); }
    bool init(const Look& look);

    int level() const { return look.level; }
    int age() const { return look.age; }
    void showLevel(int level);
    void growTo(int age);
    void showGrowthLight(float scale);  // behind the level
    void play(int pose);                // does nothing if it is already playing
    void face(float direction);
    void shake();  // shakes its head

    Node* plate() const { return badge.get(); }

private:
    void loadBody();

    Look look{};
    float facing = left;
    WeakPtr<ProductBody> figure;
    WeakPtr<Node> seat, badge;  // `seat` is moved instead of `figure`, whose sequences stop its actions
    WeakPtr<Label> label;
};
