// A dragon on its pedestal in the light of its element, with the animations for a new level, tier or age.
// Uses design points; its origin is at the dragon's feet.
#pragma once

#include "game/ui/FighterAnimation.h"

class DBProductInfo;

class DragonStage : public Node, public FighterAnimationHolder {
public:
    static DragonStage* create(const DBProductInfo& kind, int ageLevel) {
        return make<DragonStage>(kind, ageLevel);
    }
    bool init(const DBProductInfo& kind, int ageLevel);

    void showSilhouette();  // for a kind that is still locked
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
