// The breed lab's panel: the choice of two parents, or, while a breeding runs, the two beside their egg. The rules are those
// of Breeding.
#pragma once

#include "game/ui/StorePanel.h"

struct Breeding;

class CrossBreedPanel : public StorePanel {
public:
    static CrossBreedPanel* create() { return make<CrossBreedPanel>(); }
    static CrossBreedPanel* sharedManager() { return findOpen<CrossBreedPanel>(); }
    bool init() override;

    void leaveForLevelUp(const std::shared_ptr<ProductData>& dragon);
    // Hands a dragon over by the reward reveal; a claim lays an egg instead.
    void giveRewardProduct(int productId);

private:
    void startGuidance();
    void breedBtnCallBack(const ProductData& left, const ProductData& right);
    void loadInstantProduct(Breeding breeding, const ProductData& left, const ProductData& right);
    void instantBtnCallBack(int gems);
};
