// The battle pass: the season with the player's claims, goals and pass coins, and its clock. Play reports here what the
// goals count; the pass's panels only show it and ask for claims. It belongs to the HUD; engine thread only.
//
// The pass starts when the player has its level. There is one season, of twenty days from that moment.
#pragma once

#include <string>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/battlepass/RoyalPassSeason.h"
#include "game/ui/RewardQueue.h"

class RoyalPassButton;

class RoyalPassManager : public Node, public RoyalPassSeason {
public:
    static RoyalPassManager* sharedManager();
    bool init() override;
    void startRoyalPass();  // does nothing below the pass's level, or when it has started

    // With a product, only the goals that ask for it count. Nothing counts before or after the season.
    static void checkGoalComplition(PassGoalType type, int count, int product = 0);

    static int getRoyalPassCoin();
    static bool getInAppPurchaseData();  // the premium track is the player's
    static void setInAppPurchaseComplete();
    static bool isPassForSale();  // not yet his, in a running season that has rewards, by an open store
    // On its last day only who asks for it: it would be gone before it has paid for itself.
    static bool isPassOfferedUnasked();

    // Each marks and grants, or pays, in one transaction. False when it isn't due, or was taken before.
    bool claimGoal(RoyalPassGoalData& goal);
    bool claimReward(int index, PassTrack track, bool doubled);  // a dragon is revealed
    bool finishLevelWithGems(int index);
    int gemsToFinish(int index) const;      // one for each missing coin
    static RewardQueue::Reward takeOwed();  // after the season: all that was reached and not claimed

    // Until the first free claim, hands point the way to it.
    static bool isTutorialDone();
    void finishTutorial();

    static void setStartTime();       // the season's twenty days begin anew; claims and coins stay
    static void royalPassCallBack();  // opens the pass
    static std::string getFullTimeString(int seconds);  // "19d23h"

    bool isSeasonRunning = false;     // never one without levels
    bool isUnlockOfferShown = false;  // the jigsaw offers the premium track once in a run
    int seasonTimeLeft = 0, dailyTimeLeft = 0, weeklyTimeLeft = 0;

private:
    struct Period;
    static const Period periods[2];

    void loadRoyalPassData();
    bool canClaim(int index, PassTrack track) const;
    // Marks it, unsaved, and adds it to what was taken.
    void take(int index, PassTrack track, RewardQueue::Reward& taken);
    void saveClaims() const;
    void saveGoals() const;
    static void addRoyalPassCoin(int amount);

    bool setDailyWeeklyTime();  // whether goals were renewed
    bool renewGoals(const Period& period);
    void loadTime();
    void showButton();  // on the HUD, while the season runs
    void updateTimeLeft(float);

    bool isRoyalPassStarted = false;
    WeakPtr<RoyalPassButton> hudButton;
};
