// Today's offer for gems: the dragon, food, or both for less. Food alone can be bought repeatedly.
#pragma once

#include "game/data/DBProductInfo.h"
#include "game/ui/PopUpWindow.h"

class TodaysOfferPanel : public PopUpWindow {
public:
    static TodaysOfferPanel* create() { return make<TodaysOfferPanel>(); }  // null when there is no offer
    bool init() override;
    void crossCallBack(MenuItem* sender) override;

private:
    struct Deal {
        const char *buttonName, *action;  // `action` is for reports
        bool hasDragon;
        int food, oldPrice, price;
    };

    void loadSingle(const Deal& deal, float x);
    void loadBuyAllButton(const Deal& deal);
    void addDragon(DesignCanvas& frame, Vec2 foot, float scale) const;
    void addPrices(DesignCanvas& frame, const Deal& deal, Vec2 oldPriceAt, Vec2 buttonAt, Vec2 badgeAt);
    void buy(const Deal& deal);

    DBProductInfo offerDragon;
};
