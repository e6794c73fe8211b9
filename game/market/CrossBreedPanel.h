// The breed lab's panel: choosing two parents or, during a breeding, the parents beside their egg. The rules
// are in Breeding.
#pragma once

#include "game/ui/StorePanel.h"

struct Breeding;

class CrossBreedPanel : public StorePanel {
public:
    static CrossBreedPanel* create() { return make<CrossBreedPanel>(); }
    static CrossBreedPanel* sharedManager() { return findOpen<CrossBreedPanel>(); }
    bool init() override;

    void leaveForLevelUp(const std::shared_ptr<ProductData>& dragon);
    // Gives a dragon through the reward reveal. Currently unused: the claim button gives an egg.
    void giveRewardProduct(int productId);

private:
    void startGuidance();
    void breedBtnCallBack(const ProductData& left, const ProductData& right);
    void loadInstantProduct(Breeding breeding, const ProductData& left, const ProductData& right);
    void instantBtnCallBack(int gems);
};
