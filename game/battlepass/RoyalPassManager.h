// Manages the battle pass: the season with the player's claims, goals and pass coins, and its remaining time.
// The game reports progress for goals here; the panels only show it and request claims. Owned by the HUD;
// only for the engine thread.
//
// The pass starts when the player reaches the required level. There is only one season, which lasts twenty
// days.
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
    void startRoyalPass();  // does nothing below the required level or when it has already started

    // Adds `count` to the progress of all goals of this type. If `product`, a dragon's element, isn't 0, only
    // goals for that element count. Does nothing outside the season.
    static void checkGoalComplition(PassGoalType type, int count, int product = 0);

    static int getRoyalPassCoin();
    static bool getInAppPurchaseData();  // whether the player owns the premium track
    static void setInAppPurchaseComplete();
    static bool isPassForSale();  // whether the season runs, the store is open and the pass isn't owned yet
    // Whether the game may offer the pass without being asked. Not on the last day, because little time would
    // be left to use it.
    static bool isPassOfferedUnasked();

    // Each of these stores the claim together with its reward or payment, in one transaction. Returns false
    // when the claim isn't possible yet or was already made.
    bool claimGoal(RoyalPassGoalData& goal);
    bool claimReward(int index, PassTrack track, bool doubled);  // dragons are shown by the reveal
    bool finishLevelWithGems(int index);
    bool canClaim(int index, PassTrack track) const;
    int gemsToFinish(int index) const;           // one for each missing pass coin
    static RewardQueue::Reward takeUnclaimed();  // after the season: all reached but unclaimed rewards

    // True after the first free claim; until then arrows point to it.
    static bool isTutorialDone();
    void removeArrowSprite();  // until the next start; only the arrow on the island
    // The pass is introduced once, after the first free claim. True until it was shown, even after a restart.
    static bool isIntroductionDue();
    static void finishIntroduction();

    static void setStartTime();                         // restarts the twenty days; claims and coins are kept
    static void royalPassCallBack();                    // opens the pass's panel
    static std::string getFullTimeString(int seconds);  // "19d23h"

    bool isSeasonRunning = false;     // never true for a season without levels
    bool isUnlockOfferShown = false;  // the jigsaw offers the premium track once per run
    int seasonTimeLeft = 0, dailyTimeLeft = 0, weeklyTimeLeft = 0;  // seconds

private:
    struct Period;
    static const Period periods[2];

    void loadRoyalPassData();
    // Marks the reward as taken, without saving, and adds it to `taken`.
    void take(int index, PassTrack track, RewardQueue::Reward& taken);
    void saveClaims() const;
    void finishTutorial();
    void saveGoals() const;
    static void addRoyalPassCoin(int amount);

    bool setDailyWeeklyTime();  // returns whether goals were renewed
    bool renewGoals(const Period& period);
    void loadTime();
    void showButton();  // on the HUD, during the season
    void updateTimeLeft(float);

    bool isRoyalPassStarted = false;
    WeakPtr<RoyalPassButton> hudButton;
};
