#include "game/goals/DailyBonusPanel.h"

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Texts.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/goals/DailyBonus.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/Nursery.h"
#include "game/ui/CountdownLabel.h"

using namespace GoalWidgets;

namespace {

constexpr int columns = 7;
constexpr Vec2 firstCell{-261, 280}, cellStep{87, -152}, barPlace{88, -328};
constexpr float cellScale = 1.35f, barScale = 1.32f, timerSize = 13;
constexpr Vec2 progressPlace{14, 40}, checkInPlace{240, 39};
constexpr float progressRoom = 145, checkInScale = 0.8f;
// On the pop-up.
constexpr Vec2 titlePlace{240, 484}, itemPlace{240, 305}, claimPlace{240, 90};
constexpr float itemScale = 3, cardWidth = 210, slideSeconds = 0.5f, revealSeconds = 4, aboveScreen = 1400;
constexpr int claimZ = 10, calendarStep = 8;
constexpr const char* tutorialKey = "dailyBonusGoalKey";

bool isTutorial() {
    return Settings::getInt("goalNo") == calendarStep && Settings::getInt(tutorialKey) == 1;
}

ButtonLook greenButton(const char* name, const char* title, Vec2 at, float scale) {
    return {.name = name,
            .picture = buttonPath + "btn-rect-cir-green-nor.png",
            .title = title,
            .at = at,
            .scale = scale};
}

// An enabled button pulses, another is grey.
void setEnabled(ImageItem& button, bool isEnabled) {
    auto* picture = static_cast<Sprite*>(button.normalPicture());
    button.setEnabled(isEnabled);
    button.stopAllActions();
    button.setColor(white);
    if (!isEnabled) return PanelWidgets::addShader(picture);
    PanelWidgets::resetShader(picture);
    button.run(forever(sequence(delay(0.25f), tintTo(0.5f, {150, 150, 150}), tintTo(0.5f, white))));
}

void removeHand(Node& button) {
    if (Node* hand = button.childByName("Arrow")) hand->removeFromParent();
}

}  // namespace

bool DailyBonusPanel::init() {
    if (!initWithTouch()) return false;
    loadBackground(storeDailyBonusPath + "bg-daily-bonus.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Daily Bonus");
    stage = addStage(*this);
    initBonuses();
    showState();
    return true;
}

void DailyBonusPanel::initBonuses() {
    for (int i = 0; i < calendar.dayCount(); ++i) {
        const int column = i % columns, row = i / columns;
        const Vec2 place =
            firstCell + Vec2{cellStep.x * static_cast<float>(column), cellStep.y * static_cast<float>(row)};
        bonusCells.emplace_back(stage->add(DailyBonus::create(i + 1, calendar.days[i]), place))
            ->setScale(cellScale);
    }
    Sprite* bar = addPicture(*stage, storeDailyBonusPath + "daily-bonus-black-bar.png", barPlace, barScale);
    progressLabel = addLeftText(*bar, "", 20, progressPlace, progressRoom);
    checkInButton = addButton(*bar, greenButton("check-in", "Check In", checkInPlace, checkInScale),
                              [this] { checkInBtnAction(); });
    if (isTutorial()) addTutorialHand(*checkInButton);
}

void DailyBonusPanel::showState() {
    calendar.setVariablesForUpdate();
    const int collected = DailyCalendar::collectedDays();
    for (int i = 0; i < calendar.dayCount(); ++i) {
        if (i < collected)
            bonusCells[i]->markItAsCollected();
        else if (i < calendar.openDays())
            bonusCells[i]->makeItAvailable();
    }
    progressLabel->setText(localized("Progress %@/%@", collected, calendar.dayCount()));
    setEnabled(*checkInButton, calendar.isDailyBonusAvailable());
    if (timerLabel) timerLabel->removeFromParent();
    if (!calendar.isDailyBonusAvailable() && collected < calendar.dayCount())
        addDailyBonusTimer(*bonusCells[collected]);
}

void DailyBonusPanel::addDailyBonusTimer(Node& cell) {
    CountdownLabel* timer = CountdownLabel::create(timerSize * cellScale, [](int seconds) {
        return replaceAll(getClockTimeString(seconds), ":", " : ");
    });
    addLabelOutline(timer);
    timer->runUntil(calendar.nextDayTime(), [this] { showState(); });
    timerLabel = stage->add(timer, cell.position() + Vec2{0, cellStep.y / 2}, 1);
}

// --- claiming ---

void DailyBonusPanel::checkInBtnAction() {
    if (has(claimBlocker) || !calendar.isDailyBonusAvailable()) return;
    playSound("click.mp3");
    removeHand(*checkInButton);
    addCheckInPanel(calendar.days[DailyCalendar::collectedDays()]);
}

void DailyBonusPanel::addCheckInPanel(const DailyBonusData& reward) {
    claimBlocker = add(Node::create(), {}, claimZ);
    claimBlocker->setSize(panelSize);
    claimBlocker->addTouchListener({.began = [](Touch*, Event*) { return true; }});
    claimPanel = addPicture(*addStage(*claimBlocker),
                            storeDailyBonusPath + "daily-bonus-claim-panel-back.png", {0, aboveScreen});
    claimPanel->run(easeCubicOut(moveTo(slideSeconds, {})));
    addText(*claimPanel, "Claim Bonus", 36, titlePlace, 300);
    claimItem = claimPanel->add(DailyBonus::createItem(reward), itemPlace);
    claimItem->setScale(itemScale);
    claimButton = addButton(*claimPanel, greenButton("claim", "Claim", claimPlace, 1.2f),
                            [this] { checkInPanelClaimBtnAction(); });
    if (isTutorial()) addTutorialHand(*claimButton);
}

void DailyBonusPanel::checkInPanelClaimBtnAction() {
    playSound("daily-bonus-claim.mp3");
    setEnabled(*claimButton, false);
    removeHand(*claimButton);
    if (isTutorial()) addTutorialHand(*crossButton);
    if (Settings::getInt(tutorialKey) == 1) Settings::setInt(tutorialKey, 2);

    const int day = DailyCalendar::collectedDays() + 1;
    const std::optional<int> dragon = calendar.claim();
    if (dragon)
        PLOMFirebaseManager::sendAnalyticsEvent("AutoBattle", "DailyBonusCollected",
                                                "Day_" + std::to_string(day), 1);
    const bool reveals = dragon.value_or(0) != 0, startsAnew = dragon && day == calendar.dayCount();
    if (reveals) showRewardAnimation(*dragon);
    if (!startsAnew) showState();
    claimPanel->run(sequence(delay(reveals ? revealSeconds : 0), moveTo(slideSeconds, {0, aboveScreen}),
                             call([this, startsAnew] {
                                 claimBlocker->removeFromParent();
                                 if (!startsAnew) return;
                                 close();
                                 loadStorePanel(Panel::dailyCalendar);
                             })));
}

void DailyBonusPanel::showRewardAnimation(int dragon) {
    for (const auto& nursery : IslandRecords::nurseries)
        if (nursery->node) nursery->node->loadInventoryProduct();
    playSound("summon-showing.mp3");
    claimItem->run(scaleTo(1, 0));
    Node* card = loadProductInfo(DBProductInfo::create(dragon), true);
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, cardWidth);
    claimPanel->add(card, itemPlace + Vec2{0, aboveScreen}, 1);
    card->run(sequence(moveTo(1, itemPlace), jumpBy(0.3f, {}, 20, 1), turnBy(0.6f, 720)));
    for (const char* name : {"imgIconSpr", "starNode"}) {
        Node* secret = card->childByName(name);
        secret->run(sequence(delay(1.9f), scaleTo(0.5f, secret->scale())));
        secret->setScale(0);
    }
}
