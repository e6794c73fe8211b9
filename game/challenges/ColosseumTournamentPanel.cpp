#include "game/challenges/ColosseumTournamentPanel.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/challenges/ColosseumTournamentInfo.h"
#include "game/challenges/FightSign.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/ui/AlertView.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ScrollableButton.h"

namespace {

using Tournaments = ColosseumFakePlayerManager;

constexpr float rowWidth = 660, rowHeight = 520, flagWidth = 54, alertDelay = 0.01f;
constexpr int listZ = 15, infoZ = 4, arrowZ = 10, ticksOfEachReward = 2;
// Relative to the row's centre.
constexpr Vec2 nameAt{0, 204}, timeAt{0, 148}, infoAt{258, 190}, flagAt{-232, 36}, rewardAt{0, -150},
    stagesAt{0, -206}, fightAt{212, -26}, arrowTip{212, 2};
constexpr TextPlace nameText{{0, 206}, 30, {330, 0}}, timeText{timeAt, 24, {280, 0}},
    suggestion{{-232, -30}, 21, {130, 56}}, stagesText{stagesAt, 22, {320, 0}};
// Relative to the centre of the reward's strip.
constexpr TextPlace rewardTitle{{0, 44}, 26, {400, 0}}, prizeName{{0, 3}, 26, {360, 0}},
    foodAmount{{-4, 3}, 28, {150, 0}, HAlign::left};
constexpr PicturePlace foodIcon{{-30, 3}, 40};

int playerLevel() {
    return PlayerState::currentUser->level;
}

bool isLocked(int group) {
    return Tournaments::isTournamentLocked(Tournaments::getTargetStagesOfGroup(group));
}

bool isGuided(int group) {
    return Goal::sharedManager()->asksForTournament(Tournaments::serialOfGroup(group));
}

std::string infoSeenKey(int group) {
    return "colosseumTournamentInfo:" + std::to_string(Tournaments::getProductIndex(group));
}

void lockedButtonClicked() {
    const std::string locked = Tournaments::getTournamentName(2);
    showAlert(locked + "!", localized("Complete %@ or %@ to play %@.", Tournaments::getTournamentName(0),
                                      Tournaments::getTournamentName(1), locked));
}

void showLevelAlert(int level, const char* ending, const char* button) {
    showAlert(localized("Level %@ required", level),
              localized("Please come back when you are level %@", level) + ending, {{button}});
}

}  // namespace

bool ColosseumTournamentPanel::init() {
    if (!initWithTouch()) return false;
    loadBackground();
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Colosseum Tournaments");
    Tournaments::checkGroupTimers();
    if (Goal* goals = Goal::sharedManager(); goals->guidedGoal)
        goals->showStep(goals->guides(GoalType::winTournament) ? GuidanceStep::tournamentButton
                                                               : GuidanceStep::none);
    loadTableView();
    if (playerLevel() < TagManager::colosseumFightUnlockLevel())
        scheduleOnce(&ColosseumTournamentPanel::loadTurnamentDisableAlert, alertDelay);
    schedule(&ColosseumTournamentPanel::updateTimerNew, 1);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeColosseumTournamentPanel", "0", "0", 1);
    Settings::setBool(isTournamentOpenedKey, true);
    PLOMFirebaseManager::setCurrentScreen("Battle", "ColosseumTournamentPanel");
    return true;
}

void ColosseumTournamentPanel::loadTableView() {
    table = CanvasList::create({panelSize.width, panelSize.height - sizeInParent(*topBar).height},
                               {.count = Tournaments::groups,
                                .height = [](int) { return rowHeight; },
                                .fill = [this](DesignCanvas& row, int group) { loadRow(row, group); },
                                .width = rowWidth});
    addChild(table.get(), listZ);
    table->reload();
    // After a battle, its tournament is visible again.
    if (application->battleType == BattleType::Tournament)
        table->scrollToCell(Tournaments::sharedManager()->currentGroup, false);
    for (int group = 0; group < Tournaments::groups; ++group)
        if (isGuided(group)) table->scrollToCell(group, false);
}

void ColosseumTournamentPanel::loadRow(DesignCanvas& row, int group) {
    const bool locked = isLocked(group);
    const std::string number = std::to_string(group),
                      serial = std::to_string(Tournaments::serialOfGroup(group));
    ScrollableButton* poster =
        row.listButton({.name = "poster-" + number,
                        .picture = colosseumPosterPath + "colosseumpanel-background-" + serial + ".png"},
                       [this, group, locked] { locked ? lockedButtonClicked() : fightCallBack(group); });
    Sprite* frame = row.picture(colosseumPanelPath + "tournament-overlayer-image.png");
    Sprite* banner = row.picture(colosseumPanelPath + "bg-running-top.png", {nameAt});
    row.darkText(Tournaments::getTournamentName(group), nameText);
    ScrollableButton* infoButton = row.listButton(
        {.name = "info-" + number, .picture = storeProductUpdatePath + "btn-info.png", .at = infoAt},
        [this, group, locked] { locked ? lockedButtonClicked() : loadInfoPanel(group); });
    if (locked)
        for (Sprite* sprite : {poster->getImage(), frame, banner, infoButton->getImage()}) addShader(sprite);
    else
        addFightSign(row, "begin-" + number, fightAt, [this, group] { fightCallBack(group); });

    rows[group].timeBar = row.bar(colosseumPanelPath + "bg-timer-layer.png",
                                  colosseumPanelPath + "bg-timer-progress-bar.png", timeAt, 0);
    rows[group].timeText = row.text("", timeText);
    row.add(makeElementFlag(Tournaments::suggestedElement(group), flagWidth), flagAt);
    row.text("Suggested Element", suggestion);
    loadRewards(row, group);
    const int won = Tournaments::getCompletedStagesOfGroup(group),
              all = Tournaments::getTargetStagesOfGroup(group);
    row.bar(colosseumPanelPath + "bg-stage-complete.png",
            colosseumPanelPath + "bg-stage-complete-progress-bar.png", stagesAt, percentageOf(won, all));
    row.text(localized("Fights Completed: %@/%@", won, all), stagesText);
    if (isGuided(group)) addGuideArrow(row, arrowTip, Pointing::down, 1, arrowZ);
    updateRow(group);
}

void ColosseumTournamentPanel::loadRewards(DesignCanvas& row, int group) {
    row.picture(colosseumPanelPath + "bg-reward.png", {rewardAt});
    DesignCanvas& prize = DesignCanvas::within(row, rewardAt);
    prize.text("Tournament Reward", rewardTitle);
    prize.text(Tournaments::bossOf(Tournaments::serialOfGroup(group)).name, prizeName);
    DesignCanvas& stage = DesignCanvas::within(row, rewardAt);
    stage.text("Next Battle Reward", rewardTitle);
    stage.picture(pictureOf(ResourceId::foods), foodIcon);
    stage.text(std::to_string(Tournaments::stageFoodReward(group)), foodAmount);
    rows[group].prize = &prize;
    rows[group].stageReward = &stage;
}

void ColosseumTournamentPanel::updateRow(int group) {
    const LiveParts& parts = rows[group];
    if (!parts.timeBar) return;
    const int left = Tournaments::secondsLeft(group);
    parts.timeBar->setPercentage(percentageOf(left, Tournaments::periodOf(group)));
    parts.timeText->setText(getProgressTimeString(left));
    const bool showStageReward =
        playerLevel() >= Tournaments::openingLevel(group) && (tickCount - 1) / ticksOfEachReward % 2 == 1;
    parts.prize->setVisible(!showStageReward);
    parts.stageReward->setVisible(showStageReward);
}

void ColosseumTournamentPanel::updateTimerNew(float) {
    ++tickCount;
    for (int group = 0; group < Tournaments::groups; ++group) {
        if (Tournaments::checkGroupTimer(group)) {
            table->reload();
            const bool showsInfo = infoPanel && Tournaments::sharedManager()->currentGroup == group;
            if (showsInfo) infoPanel->close();  // its Fight button would start a different tournament
        }
        updateRow(group);
    }
}

void ColosseumTournamentPanel::fightCallBack(int group) {
    if (!Settings::getBool(infoSeenKey(group))) return loadInfoPanel(group);
    if (Tournaments::isTournamentCompleteOfGroup(group)) {
        showAlert("Wait", "You have to wait until the time is up", {{"OK"}});
        return;
    }
    for (const int level : {Tournaments::openingLevel(group), TagManager::colosseumFightUnlockLevel()})
        if (playerLevel() < level) return showLevelAlert(level, "", "OK");
    if (!NextPuzzlePanel::checkStamina()) return;

    Tournaments::sharedManager()->select(group);
    Tournaments::sharedManager()->createFightDetails();
    close();
    application->battleType = BattleType::Tournament;
    application->mapId = application->battleId = static_cast<int>(BattleType::Tournament);
    NewChooseTeam::openForFight(BattleType::Tournament);
}

void ColosseumTournamentPanel::loadInfoPanel(int group) {
    Settings::setBool(infoSeenKey(group), true);
    Tournaments::sharedManager()->select(group);
    infoPanel = ColosseumTournamentInfo::create(this);
    showOnHud(infoPanel.get(), infoZ);
}

void ColosseumTournamentPanel::loadTurnamentDisableAlert(float) {
    showLevelAlert(TagManager::colosseumFightUnlockLevel(), ".", "OK");
}
