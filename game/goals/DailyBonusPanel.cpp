#include "game/goals/DailyBonusPanel.h"

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/Texts.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/goals/DailyBonus.h"
#include "game/park/Nursery.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/PointingHand.h"
#include "game/ui/Pulse.h"

namespace {

constexpr int columns = 7;
constexpr Vec2 firstCell{-264, 292}, cellStep{88, -154}, mailInset{50, 46};
constexpr float timerSize = 18, handBeyondCheckIn = -26, handBeyondCross = 30;
constexpr PicturePlace progressBar{{88, -324}, 424};
constexpr TextPlace progressText{{-100, -323}, 26, {196, 0}, HAlign::left};
constexpr Vec2 checkInPlace{194, -324};
// Relative to the middle of the pop-up.
constexpr TextPlace claimTitle{{0, 224}, 36, {300, 0}};
constexpr Vec2 itemPlace{0, 45}, claimPlace{0, -170}, aboveScreen{0, 1400};
constexpr float itemScale = 2.4f, cardWidth = 210, slideSeconds = 0.5f, revealSeconds = 4;
constexpr float fallSeconds = 1, jumpSeconds = 0.3f, jumpHeight = 20, turnSeconds = 0.6f, growSeconds = 0.5f;
constexpr int claimZ = 10, calendarTutorialStep = 8;

bool isTutorial() {
    return Settings::getInt(tutorialStepKey) == calendarTutorialStep &&
           Settings::getInt(calendarStepKey) == 1;
}

ButtonLook greenButton(const char* name, const char* title, Vec2 at) {
    return {.name = name, .picture = buttonPath + "btn-rect-cir-green-nor.png", .title = title, .at = at};
}

// An enabled button pulses, a disabled one is grey.
void setEnabled(ImageItem& button, bool isEnabled) {
    auto* picture = static_cast<Sprite*>(button.normalPicture());
    button.setEnabled(isEnabled);
    button.stopAllActions();
    button.setColor(white);
    if (!isEnabled) return PanelWidgets::addShader(picture);
    PanelWidgets::resetShader(picture);
    pulse(button);
}

void addTutorialHand(Node& button, float beyondEdge = 0) {
    addPointingHand(button, {button.size().width + beyondEdge, button.middle().y});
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
    stage = &DesignCanvas::fitWholeDesign(*this);
    initBonuses();
    showState();
    return true;
}

void DailyBonusPanel::loadSystemMail() {
    addButton(*this,
              {.name = "mail",
               .picture = storeDailyBonusPath + "btn-system-mail.png",
               .at = Vec2{panelSize.width, panelSize.height} - mailInset * deviceScale(),
               .z = claimZ - 1},
              {});
}

void DailyBonusPanel::initBonuses() {
    for (int i = 0; i < calendar.dayCount(); ++i) {
        const int column = i % columns, row = i / columns;
        const Vec2 place =
            firstCell + Vec2{cellStep.x * static_cast<float>(column), cellStep.y * static_cast<float>(row)};
        bonusCells.emplace_back(stage->add(DailyBonus::create(i + 1, calendar.days[i]), place));
    }
    stage->picture(storeDailyBonusPath + "daily-bonus-black-bar.png", progressBar);
    progressLabel = stage->text("", progressText);
    checkInButton =
        stage->button(greenButton("check-in", "Check In", checkInPlace), [this] { checkInBtnAction(); });
    if (isTutorial()) addTutorialHand(*checkInButton, handBeyondCheckIn);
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
    CountdownLabel* timer = CountdownLabel::create(
        timerSize, [](int seconds) { return replaceAll(getClockTimeString(seconds), ":", " : "); });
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
    claimPanel = &DesignCanvas::within(DesignCanvas::fitWholeDesign(*claimBlocker), aboveScreen);
    claimPanel->run(easeCubicOut(moveTo(slideSeconds, {})));
    claimPanel->picture(storeDailyBonusPath + "daily-bonus-claim-panel-back.png");
    claimPanel->text("Claim Bonus", claimTitle);
    claimItem = claimPanel->add(DailyBonus::createItem(reward), itemPlace);
    claimItem->setScale(itemScale);
    claimButton = claimPanel->button(greenButton("claim", "Claim", claimPlace),
                                     [this] { checkInPanelClaimBtnAction(); });
    if (isTutorial()) addTutorialHand(*claimButton);
}

void DailyBonusPanel::checkInPanelClaimBtnAction() {
    playSound("daily-bonus-claim.mp3");
    setEnabled(*claimButton, false);
    removeHand(*claimButton);
    if (isTutorial()) addTutorialHand(*crossButton, handBeyondCross);
    if (Settings::getInt(calendarStepKey) == 1) Settings::setInt(calendarStepKey, 2);

    const int day = DailyCalendar::collectedDays() + 1;
    const std::optional<int> dragon = calendar.claim();  // 0: another reward; empty: not paid
    if (dragon)
        PLOMFirebaseManager::sendAnalyticsEvent("AutoBattle", "DailyBonusCollected",
                                                "Day_" + std::to_string(day), 1);
    const bool reveals = dragon.value_or(0) != 0, restarts = dragon && day == calendar.dayCount();
    if (reveals) showRewardAnimation(*dragon);
    if (!restarts) showState();
    claimPanel->run(sequence(delay(reveals ? revealSeconds : 0), moveTo(slideSeconds, aboveScreen),
                             call([this, restarts] {
                                 claimBlocker->removeFromParent();
                                 if (!restarts) return;
                                 close();
                                 loadStorePanel(Panel::dailyCalendar);
                             })));
}

void DailyBonusPanel::showRewardAnimation(int dragon) {
    for (const auto& nursery : IslandRecords::nurseries)
        if (nursery->node) nursery->node->loadInventoryProduct();
    playSound("summon-showing.mp3");
    claimItem->run(scaleTo(fallSeconds, 0));
    Node* card = loadProductInfo(DBProductInfo::create(dragon), true);
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, cardWidth);
    claimPanel->add(card, itemPlace + aboveScreen, 1);
    card->run(sequence(moveTo(fallSeconds, itemPlace), jumpBy(jumpSeconds, {}, jumpHeight, 1),
                       turnBy(turnSeconds, 2 * 360)));
    for (const char* name : {"imgIconSpr", "starNode"}) {
        Node* hiddenPart = card->childByName(name);
        hiddenPart->run(sequence(delay(fallSeconds + jumpSeconds + turnSeconds),
                                 scaleTo(growSeconds, hiddenPart->scale())));
        hiddenPart->setScale(0);
    }
}
