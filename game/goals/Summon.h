// Sells packs with a random dragon of one element, which the reward reveal then shows. Where the server asks for it, ten
// videos earn a pack as well.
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

    // By the position in the list: the pack for gems, and one dragon for cards or, after the cool-down, for nothing.
    void buy10CallBack(int position);
    void buy1CallBack(int position);

private:
    void loadSummonData();
    void loadTableView(float bottom);
    Node* loadCellContent(int position);
    void onTouchEnded(Touch* touch, Event*) override;
    // Pays, gives the dragons and leaves for the reveal. False when nothing has happened.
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
