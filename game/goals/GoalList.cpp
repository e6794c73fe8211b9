#include "game/goals/GoalList.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalTargets.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/GameNode.h"
#include "game/park/PlacedNode.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/AlertView.h"
#include "game/ui/CardList.h"
#include "game/ui/ModernLook.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ScrollableButton.h"

using namespace GoalWidgets;

namespace {

constexpr size_t maxRows = 25;
constexpr float listTop = 100, rowHeight = 162, rowScale = 0.91f, rowWidthWithMargins = 700;
constexpr TextPlace emptyNote{{}, 34, {440, 400}};
// Relative to the middle of a row.
constexpr PicturePlace icon{{-258, 2}, 86};
constexpr TextPlace goalText{{-190, 30}, 28, {370, 66}, HAlign::left},
    rewardCaption{{-190, -32}, 24, {130, 0}, HAlign::left};
constexpr Vec2 goPlace{255, 0};
constexpr float captionGap = 12, laterButtonScale = 0.8f;

std::string reasonForEmptyList() {
    // If there are open goals, the list omits them only because their tournaments aren't running.
    if (!Goal::sharedManager()->openGoals.empty())
        return localized("More Goals come with the next tournament, in %@",
                         NumberTexts::getProgressTimeString(ColosseumFakePlayerManager::secondsToNext()));
    const bool isCampaignOver = MapData::getCurrentMapData(false)->getRunningBattleIndex() < 0;
    return isCampaignOver ? "You have reached all Goals. Well done!"
                          : "Win more battles to level up and get more Goals";
}

}  // namespace

bool GoalList::init() {
    if (!initWithTouch()) return false;
    Goal::sharedManager()->removeGoalAssistence(false);
    loadBackground(pictureForDesign(bookPath + "bg-book-index.jpg", "bg-store-panel-large.jpg"));
    loadTopBar(pictureForDesign(storePath + "bg-store-panel-large-top.png", "bg-store-panel-large-top.png"));
    loadCrossButton(pictureForDesign(crossPicture, "btn-cross-normal.png"));
    loadBarTitle("GOALS");

    const auto listRows = [this] {
        rows = reorderAllSelectedGoals(Goal::sharedManager()->openGoals, PlayerState::currentUser->level);
    };
    listRows();
    if (rows.empty() && ColosseumFakePlayerManager::checkGroupTimers()) listRows();
    addChild(TableView::create(this, {panelSize.width, panelSize.height - scaled(listTop)}));
    if (rows.empty()) DesignCanvas::addTo(*this, middle()).darkText(reasonForEmptyList(), emptyNote);

    PLOMFirebaseManager::sendAnalyticsEvent("gaeGoalList", "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen("Goal", "GoalList");
    PLOMNetworking::getInstance()->sendCustomEvent("goal_open");
    return true;
}

GoalData::List GoalList::reorderAllSelectedGoals(const GoalData::List& openGoals, int level) {
    GoalData::List chosen;
    for (const GoalData::Pointer& goal : openGoals) {
        if (chosen.size() == maxRows) break;
        if (!chosen.empty() && goal->goalInfo.goal_level > level) continue;
        if (!GoalTargets::isAvailableNow(*goal)) continue;
        const auto sameType = std::ranges::find(chosen, goal->type(), &GoalData::type);
        if (sameType == chosen.end())
            chosen.push_back(goal);
        else if (goal->goalInfo.goal_level < (*sameType)->goalInfo.goal_level)
            *sameType = goal;
    }
    return chosen;
}

Size GoalList::cellSizeForTable(TableView*) {
    return {panelSize.width, scaled(rowHeight) * CardList::growth()};
}

TableViewCell* GoalList::tableCellAtIndex(TableView* table, std::ptrdiff_t index) {
    const GoalData::Pointer goal = rows[index];
    const auto go = [this, goal](Ref*) { buttonGoClicked(goal); };
    TableViewCell* cell = TableViewCell::create();
    auto* row = ScrollableButton::create(
        pictureForDesign(goalPath + "background-goal-collect.png", "background-goal-collect.png"));
    row->setScale(std::min(scaled(rowScale) * CardList::growth(), panelSize.width / rowWidthWithMargins));
    row->setCallback(go);
    cell->add(row, cellSizeForTable(table).middle());

    DesignCanvas& face = DesignCanvas::within(*row, {});
    face.picture(iconOf(*goal), icon);
    face.text(Goal::getStringForGoal(*goal, goal->goalInfo.title), goalText);
    const float captionWidth = sizeInParent(*face.text("Reward:", rewardCaption)).width + captionGap;
    addRewardRow(face, shownReward(*goal),
                 {rewardCaption.at + Vec2{captionWidth, 0},
                  rewardCaption.size,
                  {goalText.room.width - captionWidth, 0}});
    // The next goal is highlighted.
    auto* button = row->add(
        ScrollableButton::create(goalPath + (index == 0 ? "btn-goal-go-there.png" : "btn-goal-go-later.png")),
        goPlace);
    if (index > 0) button->setScale(laterButtonScale);
    button->setName("go");
    button->setCallback(go);
    return cell;
}

void GoalList::buttonGoClicked(GoalData::Pointer goal) {
    playSound("menu-ok-tap.mp3");
    if (const auto selected = application->selectedObject)
        PlacedNode::callSubClassFunction(PlacedNode::Call::removeGoalArrow, *selected);
    const bool isBreeding = goal->type() == GoalType::breed || goal->type() == GoalType::breedPair;
    if (!isBreeding || !offerMissingParent(*goal)) leadTo(goal);
}

// Offers to buy or hatch a missing parent. Returns false if both parents have hatched.
bool GoalList::offerMissingParent(const GoalData& goal) {
    const auto isOwned = [](int kind) { return DBMyProduct::totalProductNumber(kind) > 0; };
    const auto nameOf = [](int kind) { return DBProductInfo::create(kind).name; };
    const auto leadToFirst = [&](GoalType type, int kind) {
        return [this, task = GoalTargets::prerequisite(goal, type, kind)] { leadTo(task); };
    };
    const int first = goal.keyNumber(0), second = goal.keyNumber(1);
    if (const int kind = isOwned(first) ? second : first; !isOwned(kind)) {
        showAlert("Buy Dragon", localized("You don't have %@", nameOf(kind)),
                  {{"Buy Now", leadToFirst(GoalType::buyDragon, kind)}, {"Later", {}}}, this);
        return true;
    }
    const int kind = GoalTargets::isHatched(first) ? second : first;
    if (GoalTargets::isHatched(kind)) return false;
    showAlert("Complete Hatch",
              localized("Your %@ is in the nursery. Hatch and place your Dragon first.", nameOf(kind)),
              {{"Complete", leadToFirst(GoalType::placeDragon, kind)}, {"Later", {}}}, this);
    return true;
}

void GoalList::leadTo(GoalData::Pointer goal) {
    close();
    GameNode::cancelPlacing();
    if (GoalTargets::firstTaskOf(goal)) Goal::sharedManager()->loadGoalAssistence(std::move(goal));
}
