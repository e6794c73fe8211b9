#include "game/battlepass/RoyalPassManager.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "engine/sound/Sound.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/app/ValueMapFromJSON.h"
#include "game/battlepass/RoyalPassButton.h"
#include "game/battlepass/RoyalPassGoalComplete.h"
#include "game/battlepass/RoyalPassMainPanel.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/ui/HudColumns.h"
#include "game/ui/NumberTexts.h"

namespace {

constexpr const char *claimsKey = "RoyalPassClaimData", *coinsKey = "RoyalPassCoin",
                     *premiumKey = "RoyalPassCoinInAppPurchase", *tutorialKey = "isRoyalPassTutorialEnable",
                     *introductionKey = "isRoyalPassIntroductionDue";
constexpr int minute = 60, hour = 60 * minute, day = 24 * hour, unset = -1;

WeakPtr<RoyalPassManager> instance;

// The two values stored for a level (premium and free reward claimed) or a goal (progress, claimed). The
// setting contains the number of each level or goal before its values: "1-0-1#2-0-0".
struct Entry {
    int first = 0, second = 0;
};

Entry storedEntry(const char* key, int id) {
    for (const std::string& entry : componentsSeparatedByString(Settings::getText(key), "#")) {
        const auto fields = componentsSeparatedByString(entry, "-");
        if (fields.size() == 3 && toInt(fields[0]) == id) return {toInt(fields[1]), toInt(fields[2])};
    }
    return {};
}

void appendEntry(std::string& text, int id, Entry entry) {
    if (!text.empty()) text += "#";
    text += std::to_string(id) + "-" + std::to_string(entry.first) + "-" + std::to_string(entry.second);
}

}  // namespace

struct RoyalPassManager::Period {
    int seconds;
    const char *startKey, *goalsKey;
    std::vector<RoyalPassGoalData> RoyalPassSeason::* goals;
    int RoyalPassManager::* timeLeft;
};
const RoyalPassManager::Period RoyalPassManager::periods[] = {
    {day, "RoyalPassDailyTime", "RoyalPassDailyGoalData", &RoyalPassSeason::dailyGoalData,
     &RoyalPassManager::dailyTimeLeft},
    {7 * day, "RoyalPassWeeklyTime", "RoyalPassWeeklyGoalData", &RoyalPassSeason::weeklyGoalData,
     &RoyalPassManager::weeklyTimeLeft}};

RoyalPassManager* RoyalPassManager::sharedManager() {
    if (!instance) instance = make<RoyalPassManager>();
    return instance.get();
}

bool RoyalPassManager::init() {
    if (!Node::init()) return false;
    startRoyalPass();
    return true;
}

void RoyalPassManager::startRoyalPass() {
    const auto& player = PlayerState::currentUser;
    if (isRoyalPassStarted || !player || player->level < TagManager::royalPassStartLevel()) return;
    isRoyalPassStarted = true;
    loadRoyalPassData();
    setDailyWeeklyTime();
    loadTime();
    showButton();
    schedule(&RoyalPassManager::updateTimeLeft, 1);
}

// --- stored data ---

void RoyalPassManager::loadRoyalPassData() {
    static_cast<RoyalPassSeason&>(*this) =
        read(ValueMapFromJSON::getValueMapFromJsonFile(challengeRoyalPassPath + "royal-pass-data.json"));
    if (!royalPassData.empty() && DBProductInfo::create(rewardProductId).productid == 0) {
        engine::logLine("The dragon of the battle pass is unknown, so the season is left out");
        royalPassData.clear();
    }
    for (RoyalPassData& level : royalPassData) {
        const auto [premiumTaken, freeTaken] = storedEntry(claimsKey, level.level);
        level.premiumReward.isClaimed = premiumTaken == 1;
        level.freeReward.isClaimed = freeTaken == 1 || level.freeReward.type == PassReward::none;
    }
    for (const Period& period : periods)
        for (RoyalPassGoalData& goal : this->*period.goals) {
            const auto [progress, taken] = storedEntry(period.goalsKey, goal.goalId);
            goal.goalProgress = std::min(progress, goal.goalStep);
            goal.isClaimed = taken == 1;
        }
}

void RoyalPassManager::saveClaims() const {
    std::string text;
    for (const RoyalPassData& level : royalPassData)
        appendEntry(text, level.level, {level.premiumReward.isClaimed, level.freeReward.isClaimed});
    Settings::setText(claimsKey, text);
}

void RoyalPassManager::saveGoals() const {
    for (const Period& period : periods) {
        std::string text;
        for (const RoyalPassGoalData& goal : this->*period.goals)
            appendEntry(text, goal.goalId, {goal.goalProgress, goal.isClaimed});
        if (!text.empty()) Settings::setText(period.goalsKey, text);
    }
}

int RoyalPassManager::getRoyalPassCoin() {
    return Settings::getInt(coinsKey);
}

void RoyalPassManager::addRoyalPassCoin(int amount) {
    Settings::setInt(coinsKey, getRoyalPassCoin() + amount);
}

bool RoyalPassManager::getInAppPurchaseData() {
    return Settings::getBool(premiumKey);
}

void RoyalPassManager::setInAppPurchaseComplete() {
    Settings::setBool(premiumKey, true);
}

bool RoyalPassManager::isPassForSale() {
    return sharedManager()->isSeasonRunning && !getInAppPurchaseData() && TagManager::isStoreOpen();
}

bool RoyalPassManager::isPassOfferedUnasked() {
    return isPassForSale() && sharedManager()->seasonTimeLeft > day;
}

bool RoyalPassManager::isTutorialDone() {
    return Settings::getBool(tutorialKey);
}

void RoyalPassManager::finishTutorial() {
    Settings::setBool(tutorialKey, true);
    Settings::setBool(introductionKey, true);
    Trade::afterCommit([this] { removeArrowSprite(); });
}

void RoyalPassManager::removeArrowSprite() {
    if (hudButton) hudButton->removeArrowSprite();
}

bool RoyalPassManager::isIntroductionDue() {
    return Settings::getBool(introductionKey);
}

void RoyalPassManager::finishIntroduction() {
    Settings::setBool(introductionKey, false);
}

// --- goals and claims ---

void RoyalPassManager::checkGoalComplition(PassGoalType type, int count, int product) {
    if (!instance || !instance->isSeasonRunning || count <= 0) return;
    bool hasProgress = false;
    for (const Period& period : periods)
        for (RoyalPassGoalData& goal : instance.get()->*period.goals) {
            if (goal.goalType != type || (product != 0 && product != goal.goalProduct) || goal.isComplete())
                continue;
            Trade::change(goal.goalProgress) += std::min(count, goal.goalStep - goal.goalProgress);
            hasProgress = true;
            if (goal.isComplete()) Trade::afterCommit([goal] { RoyalPassGoalComplete::announce(goal); });
        }
    if (hasProgress) instance->saveGoals();
}

bool RoyalPassManager::claimGoal(RoyalPassGoalData& goal) {
    return goal.isComplete() && !goal.isClaimed && Trade::write([&] {
               Trade::change(goal.isClaimed) = true;
               saveGoals();
               addRoyalPassCoin(goal.rewardValue);
           });
}

bool RoyalPassManager::canClaim(int index, PassTrack track) const {
    return !royalPassData[index].reward(track).isClaimed && gemsToFinish(index) == 0 &&
           (track == PassTrack::free || getInAppPurchaseData());
}

bool RoyalPassManager::claimReward(int index, PassTrack track, bool doubled) {
    return canClaim(index, track) && Trade::write([&] {
               RewardQueue::Reward taken;
               take(index, track, taken);
               saveClaims();
               if (track == PassTrack::free && !isTutorialDone()) finishTutorial();
               Resources::sharedManager()->addResourceMultiplied(taken.resources, doubled ? 2 : 1);
               return taken.dragons.empty() || RewardQueue::give({.dragons = taken.dragons});
           });
}

void RoyalPassManager::take(int index, PassTrack track, RewardQueue::Reward& taken) {
    PassReward& reward = Trade::change(royalPassData[index].reward(track));
    reward.isClaimed = true;
    if (reward.type == PassReward::dragon) taken.dragons.push_back(reward.value);
    if (reward.isResource()) taken.resources.emplace_back(reward.type, reward.value);
}

RewardQueue::Reward RoyalPassManager::takeUnclaimed() {
    RewardQueue::Reward unclaimed;
    RoyalPassManager& pass = *sharedManager();
    if (pass.isSeasonRunning) return unclaimed;
    for (const Period& period : periods)
        for (RoyalPassGoalData& goal : pass.*period.goals) (void)pass.claimGoal(goal);
    for (int index = 0; index < std::ssize(pass.royalPassData); ++index)
        for (const PassTrack track : {PassTrack::premium, PassTrack::free})
            if (pass.canClaim(index, track)) pass.take(index, track, unclaimed);
    if (!pass.royalPassData.empty()) pass.saveClaims();
    return unclaimed;
}

int RoyalPassManager::gemsToFinish(int index) const {
    return std::max(0, royalPassData[index].passValue - getRoyalPassCoin());
}

bool RoyalPassManager::finishLevelWithGems(int index) {
    const int missing = gemsToFinish(index);
    return missing > 0 && Trade::write([&] {
               Resources* resources = Resources::sharedManager();
               if (!resources->checkResourceAvailable(ResourceId::bucks, missing, false)) return false;
               resources->addResource(ResourceId::bucks, -missing, true);
               addRoyalPassCoin(missing);
               return true;
           });
}

// --- time ---

bool RoyalPassManager::setDailyWeeklyTime() {
    bool isRenewed = false;
    for (const Period& period : periods) {
        if (secondsSince(startStampOrNow(period.startKey)) >= period.seconds && renewGoals(period))
            isRenewed = true;
        this->*period.timeLeft = secondsLeftOf(period.seconds, startStampOrNow(period.startKey));
    }
    return isRenewed;
}

// The new period starts when the latest missed one ended, not when the player returns.
bool RoyalPassManager::renewGoals(const Period& period) {
    return Trade::write([&] {
        Settings::setInt(period.startKey,
                         nowMinus(secondsSince(startStampOrNow(period.startKey)) % period.seconds));
        for (RoyalPassGoalData& goal : this->*period.goals) {
            if (goal.isComplete() && !goal.isClaimed) addRoyalPassCoin(goal.rewardValue);
            Trade::change(goal).goalProgress = 0;
            goal.isClaimed = false;
        }
        Settings::setText(period.goalsKey, std::to_string(unset));
    });
}

void RoyalPassManager::setStartTime() {
    Settings::setInt(royalPassStartTimeKey, getTime());
}

// Accepts a season start up to a month in the future, so that a wrong date doesn't end a paid season.
void RoyalPassManager::loadTime() {
    seasonTimeLeft = secondsLeftOf(NumberTexts::getTotalTime(royalPassDuration),
                                   startStampOrNow(royalPassStartTimeKey, monthAhead));
    isSeasonRunning = seasonTimeLeft > 0 && !royalPassData.empty();
}

void RoyalPassManager::showButton() {
    if (!isSeasonRunning) {
        if (hudButton) hudButton->removeFromParent();
        return;
    }
    if (!hudButton) {
        hudButton = RoyalPassButton::create();
        HudColumns::add(HudPlace::pass, hudButton.get());
    }
    hudButton->showTimeLeft(seasonTimeLeft);
}

// Uses the wall clock, so that time in the background counts. If a wrong date has ended the season, it
// resumes once the date is correct.
void RoyalPassManager::updateTimeLeft(float) {
    const bool wasRunning = isSeasonRunning;
    loadTime();
    if (!wasRunning && !isSeasonRunning) return;
    RoyalPassMainPanel* panel = RoyalPassMainPanel::sharedManager();
    if (setDailyWeeklyTime() && panel) panel->refresh();
    showButton();
}

std::string RoyalPassManager::getFullTimeString(int seconds) {
    // The largest unit, followed by the largest one of the remainder.
    const auto takeLargest = [&seconds] {
        const auto [length, text] = seconds >= day      ? std::pair{day, "%@d"}
                                    : seconds >= hour   ? std::pair{hour, "%@h"}
                                    : seconds >= minute ? std::pair{minute, "%@m"}
                                                        : std::pair{1, "%@s"};
        const int count = seconds / length;
        seconds %= length;
        return localized(text, count);
    };
    const bool hasTwoParts = seconds >= minute;
    const std::string first = takeLargest();
    return hasTwoParts ? first + takeLargest() : first;
}

void RoyalPassManager::royalPassCallBack() {
    Sound::playEffect(soundSupremePassPath + "supreme-pass-tap.mp3");
    if (!RoyalPassMainPanel::sharedManager()) showOnHud(RoyalPassMainPanel::create());
    PLOMFirebaseManager::sendAnalyticsEvent("Rpass_GameHud_Open", "0", "0", 1);
}
