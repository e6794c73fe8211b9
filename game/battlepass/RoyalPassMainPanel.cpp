#include "game/battlepass/RoyalPassMainPanel.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/battlepass/PassParts.h"
#include "game/battlepass/RoyalPassGoals.h"
#include "game/battlepass/RoyalPassInfo.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/battlepass/RoyalPassRewards.h"
#include "game/battlepass/RoyalPassUnlock.h"
#include "game/data/Resources.h"
#include "game/ui/ResourceFlyAnimation.h"
#include "game/ui/TabRow.h"

namespace {

enum Tab { rewardsTab, goalsTab };
constexpr int tabZ = 3, popUpZ = 4, flightZ = 100, flyingIcons = 10;
// The player first sees the reward arrive and its bar count up.
constexpr float introductionDelay = ResourceFlyAnimation::flightDuration + 0.5f;

// Relative to the middle of the panel's upper edge.
constexpr Vec2 ribbonAt{0, -55}, infoAt{268, -45}, seasonBoxAt{-170, -145}, clockAt{-256, -161};
constexpr TextPlace seasonWords{{-170, -124}, 20, {190, 0}}, seasonTime{{-162, -161}, 22, {140, 0}};
constexpr TextPlace coinText{{-190, -228}, 24, {140, 0}}, levelText{{-88, -228}, 26, {120, 0}, HAlign::left};
constexpr Vec2 coinBarAt{-195, -228}, coinIconAt{-282, -228};
// The resource bars, from the panel's upper right corner.
constexpr float barsInset = 10, firstBarDrop = 125, barStep = 52;
constexpr float tabsDrop = 305, headerHeight = 335;

// Reports only the rewards of the first levels. The reports number free rewards from 0, premium ones from 1.
void reportClaim(int level, PassTrack track) {
    constexpr int lastReported = 15;
    const bool isPremium = track == PassTrack::premium;
    const int number = isPremium ? level : level - 1;
    if (number > lastReported) return;
    const char* ending = number == 1 ? "st" : number == 2 ? "nd" : number == 3 ? "rd" : "th";
    PassParts::report((isPremium ? "Rpass_Premium" : "Rpass_Free") + std::to_string(number) + ending +
                      "Rwclaimed");
}

void pulse(Node& icon) {
    icon.stopAllActions();
    icon.run(sequence(scaleTo(0.07f, scaled(1.15f)), scaleTo(0.1f, scaled(0.85f)),
                      scaleTo(0.1f, scaled(1.15f)), scaleTo(0.125f, deviceScale())));
}

int ownedAmount(int resource) {
    return Resources::sharedManager()->amountOfResource(resource);
}

}  // namespace

RoyalPassMainPanel* RoyalPassMainPanel::create() {
    return RoyalPassManager::sharedManager()->isSeasonRunning ? make<RoyalPassMainPanel>() : nullptr;
}

bool RoyalPassMainPanel::init() {
    if (!initWithTouch()) return false;
    loadBackground(challengeRoyalPassPath + "bg-royal-pass.png");
    loadCrossButton();
    DesignCanvas& header = DesignCanvas::addTo(*this, {panelSize.width / 2, panelSize.height});
    PassParts::addRibbon(header, "SUPREME PASS", ribbonAt);
    header.button({.name = "info", .picture = challengeRoyalPassPath + "btn-info.png", .at = infoAt},
                  [this] { infoCallBack(); });
    loadSeasonInfo(header);
    loadScoreBars();

    const std::string plain = challengeRoyalPassPath + "btn-royal-pass-tab.png",
                      chosen = challengeRoyalPassPath + "btn-royal-pass-tab-selected.png";
    TabRow* row = TabRow::create(
        {{rewardsTab, "rewards", "Rewards", plain, chosen}, {goalsTab, "goals", "Goals", plain, chosen}},
        {.captionSize = 28, .sound = PassParts::playPop}, [this](int id) { loadTab(id); });
    tabs = add(row, {panelSize.width / 2, panelSize.height - scaled(tabsDrop)}, 1);
    showRewards();
    updateRoyalPassCoin();
    updateTimeLeft(0);
    schedule(&RoyalPassMainPanel::updateTimeLeft, 1);
    if (RoyalPassManager::isIntroductionDue()) introducePass();
    return true;
}

void RoyalPassMainPanel::loadSeasonInfo(DesignCanvas& header) {
    header.picture(challengeRoyalPassPath + "bg-time-panel.png", {seasonBoxAt});
    header.text("Season Ends in:", seasonWords);
    header.picture(challengeRoyalPassPath + "bg-time-value.png", {{seasonBoxAt.x, seasonTime.at.y}});
    header.picture(challengeRoyalPassPath + "watch.png", {clockAt});
    seasonLabel = header.darkText("", seasonTime);
    header.picture(challengeRoyalPassPath + "bg-royal-pass-score-bar.png", {coinBarAt});
    coinIcon = header.picture(challengeRoyalPassPath + "r-royal-pass-coin.png", {coinIconAt});
    coinLabel = header.text("", coinText);
    levelLabel = header.text("", levelText);
}

void RoyalPassMainPanel::loadScoreBars() {
    float y = panelSize.height - scaled(firstBarDrop);
    for (const int resource : {ResourceId::coins, ResourceId::foods, ResourceId::bucks}) {
        Node* bar = loadResourceScorBar(resource);
        add(bar, {panelSize.width - bar->size().width / 2 - scaled(barsInset), y}, 1);
        Label* label = bar->child<Label>("lblResourceAmount");
        bars.push_back(
            {resource, bar,
             std::make_unique<CountUp>(*this, "bar" + std::to_string(resource),
                                       [label](int value) { label->setText(getStringFromValue(value)); })});
        bars.back().amount->set(ownedAmount(resource));
        y -= scaled(barStep);
    }
}

void RoyalPassMainPanel::loadTab(int id) {
    if (tab) tab->removeFromParent();
    const Size room{panelSize.width, panelSize.height - scaled(headerHeight)};
    if (id == rewardsTab)
        tab = make<RoyalPassRewards>(*this, room);
    else
        tab = make<RoyalPassGoals>(*this, room);
    addChild(tab.get(), tabZ);
}

void RoyalPassMainPanel::showRewards() {
    tabs->select(rewardsTab);
    loadTab(rewardsTab);
}

// --- updates ---

void RoyalPassMainPanel::refresh() {
    updateRoyalPassCoin();
    tab->refresh();
}

void RoyalPassMainPanel::updateScoreBar() {
    for (const Bar& bar : bars) bar.amount->runTo(ownedAmount(bar.resource));
}

void RoyalPassMainPanel::updateRoyalPassCoin() {
    const RoyalPassManager& pass = *RoyalPassManager::sharedManager();
    const int coins = RoyalPassManager::getRoyalPassCoin(), index = pass.levelInProgress(coins);
    coinLabel->setText(std::to_string(coins));
    if (index < 0) return;
    const RoyalPassData& level = pass.royalPassData[index];
    if (level.passValue > coins)
        coinLabel->setText(std::to_string(coins) + "/" + std::to_string(level.passValue));
    levelLabel->setText(localized("Lvl %@", level.level));
}

void RoyalPassMainPanel::updateTimeLeft(float) {
    const RoyalPassManager& pass = *RoyalPassManager::sharedManager();
    if (!pass.isSeasonRunning) return close();
    seasonLabel->setText(RoyalPassManager::getFullTimeString(pass.seasonTimeLeft));
}

// --- claims ---

bool RoyalPassMainPanel::claimReward(int index, PassTrack track, bool doubled) {
    RoyalPassManager& pass = *RoyalPassManager::sharedManager();
    if (!pass.claimReward(index, track, doubled)) return false;
    const RoyalPassData& level = pass.royalPassData[index];
    const PassReward& reward = level.reward(track);
    reportClaim(level.level, track);
    refresh();
    if (RoyalPassManager::isIntroductionDue())
        schedule(&RoyalPassMainPanel::introducePass, introductionDelay);
    if (reward.isResource()) claimCollectedRewardResourceAnimation(reward.type);
    if (reward.type == PassReward::dragon) close();
    return true;
}

void RoyalPassMainPanel::flyIcons(int type, Vec2 target) {
    playSound("boxOpen");
    addChild(ResourceFlyAnimation::create(type, flyingIcons, panelSize.middle(), target), flightZ);
}

void RoyalPassMainPanel::claimCollectedRewardResourceAnimation(int resource) {
    for (const Bar& bar : bars) {
        if (bar.resource != resource) continue;
        Node* icon = bar.node->childByName("imgResource");
        flyIcons(resource, bar.node->position() + icon->position());
        run(sequence(delay(ResourceFlyAnimation::flightDuration), call([&bar, icon] {
                         playSound("coinAd");
                         pulse(*icon);
                         bar.amount->runTo(ownedAmount(bar.resource));
                     })));
    }
}

void RoyalPassMainPanel::showPassCoinsArriving() {
    flyIcons(ResourceFlyAnimation::battlePassCoin, toNode(coinIcon->toWorld(coinIcon->middle())));
}

// --- pop-ups ---

void RoyalPassMainPanel::showPopUp(PassPopUp* popUp) {
    if (!popUp) return;
    if (latestPopUp && !latestPopUp->isClosed()) popUp->hide(*latestPopUp);
    latestPopUp = popUp;
    addChild(popUp, popUpZ);
}

void RoyalPassMainPanel::loadUnlockPanel() {
    PassParts::playPop();
    showPopUp(RoyalPassUnlock::create());
}

// Called repeatedly until no other pop-up is open.
void RoyalPassMainPanel::introducePass(float) {
    if (latestPopUp && !latestPopUp->isClosed()) return;
    unschedule(&RoyalPassMainPanel::introducePass);
    RoyalPassManager::finishIntroduction();
    if (RoyalPassManager::isPassOfferedUnasked()) loadUnlockPanel();
    infoCallBack();
}

void RoyalPassMainPanel::infoCallBack() {
    PassParts::playPop();
    showPopUp(RoyalPassInfo::create());
    PassParts::report("Rpass_infoBtnClicked");
}
