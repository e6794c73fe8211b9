// A dragon with its level on a plate above its head: blue for the player, red for enemies. The node's origin
// is at its feet. The duels use DuelDragon instead.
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
        int sequence = DragonSequence::resting;
        bool castsShadow = true;
    };
    static RankedDragon* create(const Look& look) { return make<RankedDragon>(look); }
    bool init(const Look& look);

    int level() const { return look.level; }
    int age() const { return look.age; }
    void setLevel(int level);
    void growTo(int age);
    void showGrowthLight(float scale);  // a flash behind the level
    void play(int sequence);            // does nothing if it is already playing
    void face(float direction);
    void shake();  // the dragon refuses

    Node* plate() const { return levelPlate.get(); }

private:
    void loadBody();

    Look look{};
    float facing = left;
    WeakPtr<ProductBody> figure;
    // Actions run on `figureHolder`, because each new sequence of `figure` stops the figure's own actions.
    WeakPtr<Node> figureHolder, levelPlate;
    WeakPtr<Label> label;
};
