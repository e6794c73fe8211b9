// The base of the panels for the streak and the welcome gifts: cells for the days, the gift in front of a
// rotating light, and paying and showing a gift.
#pragma once

#include <functional>

#include "game/goals/DailyGift.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class DailyGiftPanel : public StorePanel {
public:
    static constexpr int hudZ = 10;

    // Doubles today's resources for a video. Currently not used by any button.
    void adsWatchClicked();
    void onClose() override;

protected:
    // `name` identifies the panel in reports, `source` its gifts in the log of earnings.
    bool initWithTitle(std::string_view title, std::string name, std::string source);

    // Adds a dark strip behind the cells, across the window. `y` is relative to the stage's centre.
    void loadSmallBack(float y, float height);
    // Adds the cell of a day: grey for past days, golden for today; today and tomorrow are labelled.
    DesignCanvas& addDayCell(int day, Vec2 at);
    static void addReceivedMark(DesignCanvas& cell);
    static void addDayPicture(DesignCanvas& canvas, std::string_view file, PicturePlace place, bool isPast);
    static void addDragon(Node& parent, int kind, int animation, Vec2 foot, float scale, bool isPast);
    void addCollectButton(Vec2 at);
    void addOkButton(Vec2 at);
    static std::string describe(DailyGift gift);  // "250 Food", "Ember Dragon"

    virtual void collectBonusCollected(bool isDoubled) = 0;
    // Calls `mark` and pays the gift in one transaction; nothing is paid if `mark` returns false. Then shows
    // the gift and closes the panel.
    void give(DailyGift gift, const std::function<bool()>& mark);

    WeakPtr<DesignCanvas> stage;
    int currentDay = 0;

private:
    std::string reportName, earnSource;
};
