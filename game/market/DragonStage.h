// A dragon on its dais in the light of its element, and the shows when it rises or comes of age. The node's place is
// the dragon's foot; it counts in points of the design.
#pragma once

#include "game/ui/FighterAnimation.h"

class DBProductInfo;

class DragonStage : public Node, public FighterAnimationHolder {
public:
    static DragonStage* create(const DBProductInfo& kind, int ageLevel) {
        return make<DragonStage>(kind, ageLevel);
    }
    bool init(const DBProductInfo& kind, int ageLevel);

    void showSilhouette();  // of a kind that is still locked
    void cheer();
    void showLevelUp(int ageLevel);
    void showEvolution(int ageLevel);

    void setDragonAnimation(FighterAnimation* figure) override;

private:
    void loadLights(int element);
    void loadProductBody();
    void addEvolveEffect();

    int productId = 0, age = 0;
    WeakPtr<FighterAnimation> body;
    WeakPtr<ProductBody> levelUpEffect;
};
