// The fusion panel: the player chooses a rare dragon that he doesn't own, sees which dragons are required,
// and starts the fusion if he owns them all. During a fusion it shows the waiting time instead.
#pragma once

#include "game/market/FusionRecipe.h"
#include "game/market/LandscapePanel.h"
#include "game/market/ProductPurchase.h"

class CardList;

class FusionPanel : public LandscapePanel, public ProductPurchaseDelegate {
public:
    static FusionPanel* create() { return make<FusionPanel>(); }
    bool init() override;
    void onClose() override;

    ProductData::List getCreationData(int slot) const;
    void updateCreationData(ProductData::List dragons, int slot);  // also updates the display

    void productPurchaseDelegateCallBack() override;
    void alertViewCallBack(int tag, int button);  // opens the gem store; currently unused

private:
    void loadSelection();
    void loadArrows();
    void loadTableView(float boardHeight);
    void loadElementButtons(float y);
    Node* makeCard(int position);
    void reloadProductData(int element);
    void showTargets();
    void dragonsChanged();
    void showTarget(int position);
    void loadSelectedFusionProduct();
    void loadSlots();
    void loadSlot(DesignCanvas& place, int index);
    void slotCallBack(int index);
    void fusionBtnCallBack();
    void lockOrShowTutorial();

    void loadInstantInfo(int target);
    void giveRewardProduct(int productId, int gems);

    std::vector<FusionRecipe::Target> targetList;
    int currentElement = 0, currentIndex = -1;
    DBProductInfo currentTarget;
    FusionRecipe::Slots slotInfos;

    float spare = 0;  // additional height above the board on tall screens
    WeakPtr<DesignCanvas> page, targetView, slotRow;
    WeakPtr<CardList> tableView;
    WeakPtr<Node> nextButton, prevButton, elementMark, nothingLeft;
};
