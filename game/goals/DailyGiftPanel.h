// What the panels of the streak and of the dragon gifts share: cells for the days, one gift in a turning light, and the way
// in which a gift is paid and shown.
#pragma once

#include <functional>

#include "game/goals/DailyGift.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class DailyGiftPanel : public StorePanel {
public:
    static constexpr int onHud = 10;

    // A video doubles today's resources. No button offers it at present.
    void adsWatchClicked();
    void onClose() override;

protected:
    // `name` is the panel's in reports, `source` the one of its gifts in the earn log.
    bool initWithTitle(std::string_view title, std::string name, std::string source);

    void loadSmallBack(float y, float height);  // a dark strip across the window, behind cells
    // Grey before today, golden on it; today and tomorrow say so below.
    DesignCanvas& addDayCell(int day, Vec2 at);
    static void addReceivedMark(DesignCanvas& cell);
    static void addGiftPicture(DesignCanvas& canvas, std::string_view file, PicturePlace place, bool isPast);
    static void addDragon(Node& parent, int kind, int animation, Vec2 foot, float scale, bool isPast);
    void addCollectButton(Vec2 at);
    void addOkButton(Vec2 at);
    static std::string describe(DailyGift gift);  // "250 Food", "Ember Dragon"

    virtual void collectBonusCollected(bool isDoubled) = 0;
    // Pays the gift together with its mark, which may refuse; then shows it and closes the panel.
    void give(DailyGift gift, const std::function<bool()>& mark);

    WeakPtr<DesignCanvas> stage;
    int currentDay = 0;

private:
    std::string reportName, earnSource;
};
