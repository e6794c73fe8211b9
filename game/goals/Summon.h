// Sells packs, each with one random dragon of the pack's element, which the reward reveal then shows. If a
// remote value allows it, ten videos give a free pack.
#pragma once

#include <vector>

#include "game/data/Trade.h"
#include "game/goals/DBSummonInfo.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class Summon : public StorePanel {
public:
    static Summon* create() { return make<Summon>(); }
    bool init() override;
    void onClose() override;
    void crossCallBack(MenuItem* sender) override;

    // Buy a dragon from the offer at this index of the list: the first function for gems, the second one for
    // cards, or free after the offer's cool-down.
    void buy10CallBack(int position);
    void buy1CallBack(int position);

private:
    void loadSummonData();
    void loadTableView(float bottom);
    Node* loadCellContent(int position);
    void onTouchEnded(Touch* touch, Event*) override;
    // Pays, gives the dragons and closes the panel for the reveal. False when nothing was bought.
    bool getProductFor(const DBSummonInfo& offer, int count, const std::string& price,
                       const Trade::Report& report, const Trade::Writes& writes = {});

    void loadAdsButton();
    void updateAfterAdsWatch();
    void showFreePack(std::string_view invitation);
    void adsWatchClicked();
    void collectFreeSummon();

    std::vector<DBSummonInfo> summonList;
    WeakPtr<DesignCanvas> freePack;
};
