#include "game/goals/DailyTaskPanel.h"

#include <algorithm>
#include <climits>

#include "engine/action/Action.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/sound/Sound.h"
#include "game/activities/JigsawMainNode.h"
#include "game/activities/PGBoard.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Times.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/DailyTaskPage.h"
#include "game/goals/GoalWidgets.h"
#include "game/market/DragonCare.h"
#include "game/market/ProductUpdate.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/AlertView.h"
#include "game/ui/RewardBar.h"

namespace {

// Distances from the panel's upper edge; `pageInset` is the distance between the page and the lower edge.
constexpr float countersDrop = 120, daysDrop = 188, daysPlateDrop = 202, pageDrop = 264, pageInset = 8;
constexpr float counterStep = 202, dayStep = 86, dayScale = 0.85f, chosenDayScale = 0.97f;
constexpr Size daysPlateSize{900, 112};
constexpr float minPageScale = 0.84f, maxPageScale = 0.9f, maxPageHeight = 1060;
constexpr float offScreenX = 800, slideSeconds = 0.2f, chooseSeconds = 0.25f, countDelaySeconds = 0.5f;
// Relative to the middle of a day's button.
constexpr PicturePlace dayIcon{{}, 60}, dayMark{{0, -72}};
constexpr TextPlace dayName{{0, -53}, 22, {dayStep, 0}};
constexpr Size dayTouchArea{dayStep, 134};  // including its caption
constexpr PicturePlace dueMark{{30, 28}, 34};
constexpr const char *markName = "day_selected_icon", *dueName = "due";

void report(const std::string& event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 1);
}

// In food for a level, in gems for an evolution.
int nextStepPrice(const ProductData::Pointer& dragon) {
    if (DragonCare::nextStep(*dragon) == DragonCare::Step::levelUp)
        return DragonCare::levelUpPrice(*dragon).food;
    return DragonCare::nextEvolution(*dragon).value_or(DragonCare::Evolution{}).gems;
}

int levelsToEvolution(const ProductData::Pointer& dragon) {
    const auto evolution = DragonCare::nextEvolution(*dragon);
    return evolution ? evolution->before.levelCap - dragon->myProduct.my_level : INT_MAX;
}

// Returns the cheapest dragon whose next step is `step`, because any counts for the task, or else the one that can
// be raised and is nearest to its evolution; null when there is none.
ProductData::Pointer suggestedDragon(DragonCare::Step step) {
    ProductData::List ready, raisable;
    for (const auto& dragon : ProductData::allActiveProductData()) {
        if (DragonCare::nextStep(*dragon) == step) ready.push_back(dragon);
        if (DragonCare::canGuideToNextStep(*dragon)) raisable.push_back(dragon);
    }
    const ProductData::List& chosen = ready.empty() ? raisable : ready;
    return chosen.empty()
               ? nullptr
               : *std::ranges::min_element(chosen, {}, ready.empty() ? levelsToEvolution : nextStepPrice);
}

void playTap() {
    Sound::playEffect(imagesMinigamePuzzleGamePath + "tap-reward.mp3");
}

}  // namespace

void DailyTaskPanel::loadDailyTaskPanel(CallFrom from) {
    callFrom = from;
    loadStorePanel(Panel::dailyTasks);
}

bool DailyTaskPanel::init() {
    if (!initWithTouch()) return false;
    loadBackground(imagesDailyTaskPath + "daily-task-panel-bg.jpg");
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Daily Task!");
    stage = &DesignCanvas::fitWholeDesign(*this);
    top = stage->toNode(toWorld({0, panelSize.height})).y;
    // The next event may have become due while the game was running. Then the unclaimed rewards of
    // the previous one are revealed.
    DailyTaskData::restoreDailyTaskData();
    if (!RewardQueue::pendingRewards().empty()) loadStorePanel(Panel::rewardReveal);
    if (DailyTaskData::getDailyTaskEventRescheduleRemainingTime() < 1)
        loadAllDailyDetails();
    else
        loadRescheduleEventInfo();
    loadScoreBar();

    report(callFrom == CallFrom::activities ? "gaeDailyTask_Open_MiniGame"
           : callFrom == CallFrom::hud      ? "gaeDailyTask_Open_GameHud"
                                            : "gaeDailyTask_Open");
    playSound("get-free-gems.mp3");
    PLOMNetworking::getInstance()->sendCustomEvent("daily_task");
    return true;
}

void DailyTaskPanel::crossCallBack(MenuItem* sender) {
    return callFrom == CallFrom::hud ? close() : StorePanel::crossCallBack(sender);
}

void DailyTaskPanel::loadScoreBar() {
    Vec2 place = toNode(stage->toWorld({0, top - countersDrop})) - scaled(counterStep, 0);
    for (const int resource : {ResourceId::coins, ResourceId::foods, ResourceId::bucks}) {
        counters[resource] = RewardBar::addTo(*this, resource, 0);
        counters[resource]->setPosition(place);
        place.x += scaled(counterStep);
    }
}

// --- days ---

void DailyTaskPanel::loadRescheduleEventInfo() {
    const int until = nowMinus(-DailyTaskData::getDailyTaskEventRescheduleRemainingTime());
    const auto over = [this] {
        close();
        DailyTaskData::restoreDailyTaskData();
    };
    showPage(DailyTaskPage::createWaiting(until, over, pageHeight()), true);
}

void DailyTaskPanel::loadAllDailyDetails() {
    const auto days = DailyTaskData::getDailyDayData();
    const int running = DailyTaskData::getCurrentRunningDayID();
    GoalWidgets::addDarkStrip(*stage, {0, top - daysPlateDrop}, daysPlateSize);
    float x = -dayStep * static_cast<float>(std::ssize(days) - 1) / 2;
    for (const DailyDBData& day : days) {
        addDayButton(day, {x, top - daysDrop}, day.dailyInfo.day_id == running);
        x += dayStep;
    }
    // If the clock was set back to before the event, no day is running; then the first day is shown with its
    // waiting time.
    if (!days.empty()) loadAllDailyTaskDetails(running != 0 ? running : days.front().dailyInfo.day_id, true);
}

void DailyTaskPanel::addDayButton(const DailyDBData& day, Vec2 at, bool isRunning) {
    const int id = day.dailyInfo.day_id;
    const ButtonLook look{.name = "day-" + std::to_string(id),
                          .picture = imagesDailyTaskPath + (isRunning ? "day-bg-selected.png" : "day-bg.png"),
                          .at = at,
                          .scale = dayScale};
    ImageItem* button = addButton(*stage, look, [this, id] {
        playTap();
        if (id != selectedDayId) loadAllDailyTaskDetails(id, true);
    });
    button->setTag(id);
    button->setSize(dayTouchArea);
    DesignCanvas& face = DesignCanvas::within(*button, button->middle(), 1);
    face.picture(DailyTaskPage::iconOfDay(id), dayIcon);
    face.text(localized("Day %@", day.dailyInfo.day_number), dayName);
    const auto addMark = [button](const char* name, const std::string& picture, const PicturePlace& place) {
        DesignCanvas& mark = DesignCanvas::within(*button, button->middle(), 1);
        mark.setName(name);
        mark.picture(picture, place);
    };
    addMark(markName, imagesDailyTaskPath + "line-day-selected-icon.png", dayMark);
    addMark(dueName, imagesResourceBarPath + "exclamatory.png", dueMark);
    dayButtons.emplace_back(button);
}

void DailyTaskPanel::setMenuDayBtnSelected(int dayId) {
    selectedDayId = dayId;
    for (const auto& button : dayButtons) {
        const bool isChosen = button->tag() == dayId;
        button->childByName(markName)->setVisible(isChosen);
        button->childByName(dueName)->setVisible(DailyTaskData::isRewardDue(button->tag()));
        button->run(scaleTo(chooseSeconds, isChosen ? chosenDayScale : dayScale));
    }
}

void DailyTaskPanel::loadAllDailyTaskDetails(int dayId, bool slideIn) {
    const auto day = DailyTaskData::getDailyData(dayId);
    if (!day) return;
    setMenuDayBtnSelected(dayId);
    const DailyTaskPage::Actions actions{
        .play = bound(this, &DailyTaskPanel::btnPlayCallBack),
        .skip = bound(this, &DailyTaskPanel::btnSkipCallBack),
        .claim = bound(this, &DailyTaskPanel::btnClaimCallBack),
        .claimDay = bound(this, &DailyTaskPanel::btnDailyRewardCollectCallBack),
        .dayOpened = [this] { loadAllDailyTaskDetails(DailyTaskData::getCurrentRunningDayID(), true); },
        .eventEnded = [this] { close(); }};
    showPage(DailyTaskPage::create(*day, actions, pageHeight()), slideIn);
}

float DailyTaskPanel::pageScale() const {
    return std::clamp((2 * top - pageDrop - pageInset) / DailyTaskPage::minHeight, minPageScale,
                      maxPageScale);
}

float DailyTaskPanel::pageHeight() const {
    return std::clamp((2 * top - pageDrop - pageInset) / pageScale(), DailyTaskPage::minHeight,
                      maxPageHeight);
}

void DailyTaskPanel::showPage(DesignCanvas* page, bool slideIn) {
    if (dayCell) dayCell->removeFromParent();
    const Vec2 pagePlace{0, (pageInset - pageDrop) / 2};
    dayCell = stage->add(page, pagePlace);
    page->setScale(pageScale());
    if (!slideIn) return;
    page->setX(offScreenX);
    page->run(moveTo(slideSeconds, pagePlace));
}

// --- tasks ---

void DailyTaskPanel::btnPlayCallBack(const DailyTaskDBData& task) {
    playTap();
    if (task.type() == DailyTaskType::watchVideo) return watchVideo();
    loadDailyTaskPlayAction(task.type());
    close();
}

void DailyTaskPanel::loadDailyTaskPlayAction(DailyTaskType type) {
    switch (type) {
        case DailyTaskType::winBattle:
            return loadStorePanel(Panel::battleHub);
        case DailyTaskType::winTournament:
            return loadStorePanel(Panel::tournaments);
        case DailyTaskType::claimJigsawPiece:
            return JigsawMainNode::open();
        case DailyTaskType::raiseDragon:
        case DailyTaskType::evolveDragon: {
            const bool evolves = type == DailyTaskType::evolveDragon;
            using enum DragonCare::Step;
            const auto dragon = suggestedDragon(evolves ? evolution : levelUp);
            return dragon ? ProductUpdate::open(dragon) : loadStorePanel(Panel::dragonMarket);
        }
        case DailyTaskType::openChest:
            return PGBoard::loadPGBoardPanel(PGBoard::CallFrom::goal);
        case DailyTaskType::watchVideo:
            return;
    }
}

void DailyTaskPanel::watchVideo() {
    report("gaeDailyTask_AdWatchClicked");
    const RewardedVideo::Offer offer{.source = "DailyTask",
                                     .event = "gaeDailyTask_AdWatched",
                                     .completedEvent = "gaeDailyTask_AdWatchCompleted"};
    RewardedVideo::show(this, offer, [this] {
        DailyTaskData::currentDailyTaskComplete(DailyTaskType::watchVideo);
        loadAllDailyTaskDetails(selectedDayId, false);
    });
}

void DailyTaskPanel::btnSkipCallBack(const DailyTaskDBData& task) {
    playTap();
    askToSkip(task.taskInfo.task_id);
    report("gaeDailyTask_SkipClicked");
}

void DailyTaskPanel::askToSkip(int taskId) {
    const int price = DailyTaskData::getDailyTaskSkipCost(taskId);
    showAlert("Skip!", localized("Do you want to skip this task for %@ Gems?", price),
              {{"NO", {}}, {"SKIP", [this, taskId] { skipDailyTask(taskId); }}}, this);
}

void DailyTaskPanel::skipDailyTask(int taskId) {
    const int price = DailyTaskData::getDailyTaskSkipCost(taskId);
    if (!Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, price, false)) {
        showAlert("Can't Skip!", "You do not have enough Gems to Skip this task.");
        return;
    }
    // "SKIP" has appeared under the finger and takes no gems yet, so the question stays.
    if (TouchDispatcher::isSurprisingTap()) return askToSkip(taskId);
    if (DailyTaskData::skipTask(taskId)) {
        report("gaeDailyTask_SkipCompleted");
        playSound("button-tab-buy.mp3");
        counters[ResourceId::bucks]->countAfter(countDelaySeconds);
    }
    loadAllDailyTaskDetails(selectedDayId, false);
}

// --- rewards ---

void DailyTaskPanel::btnClaimCallBack(const DailyTaskDBData& task) {
    playTap();
    const int id = task.taskInfo.task_id;
    if (DailyTaskData::claimTask(id)) flyReward(task.taskInfo.reward, DailyTaskPage::nameOfTaskReward(id));
    loadAllDailyTaskDetails(selectedDayId, false);
}

void DailyTaskPanel::btnDailyRewardCollectCallBack(int dayId) {
    playTap();
    const auto tasks = DailyTaskData::getDailyTaskDataForDay(dayId);
    if (DailyTaskData::claimDay(dayId)) {
        report("gaeDailyTask_Completed_Day" + std::to_string(dayId));
        flyReward(DBDailyInfo::create(dayId).reward, DailyTaskPage::dayRewardName);
        for (const DailyTaskDBData& task : tasks)
            if (task.myTask.claim_status == 0)
                flyReward(task.taskInfo.reward, DailyTaskPage::nameOfTaskReward(task.taskInfo.task_id));
    }
    loadAllDailyTaskDetails(dayId, false);
}

void DailyTaskPanel::flyReward(const std::string& list, const std::string& fromName) {
    const Node* source = dayCell->childByName(fromName);
    const Vec2 from = source ? toNode(source->toWorld({})) : middle();
    for (const auto& [resource, amount] : ResourceList(list)) {
        if (!counters.contains(resource)) continue;
        playSound("boxOpen.mp3");
        counters[resource]->receive(from);
    }
}
