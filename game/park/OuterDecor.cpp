#include "game/park/OuterDecor.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/data/WithinReach.h"
#include "game/goals/Goal.h"
#include "game/park/PLOMMenu.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/Reminders.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int firstKind = 1001, rockKind = 1001;
constexpr int removalMinutes[] = {120, 30, 60, 240, 300, 180};  // indexed by kind - firstKind
constexpr int otherMinutes = 60;
constexpr int priceInGems = 10;
constexpr float pictureWidth = 100, footInPicture = 0.1f;  // share of the picture below the foot

ResourceList removalPrice(const DBDecorInfo& kind) {
    if (PlayerState::bucksOnlyPrices) return {ResourceId::bucks, priceInGems};
    return {ResourceId::coins, kind.remove_coins};
}

int removalSeconds(int kind) {
    const int position = kind - firstKind;
    const bool isKnown = position >= 0 && position < static_cast<int>(std::size(removalMinutes));
    return 60 * (isKnown ? removalMinutes[position] : otherMinutes);
}

void saveRemovalStart(OuterDecorData& object, int stamp) {
    Trade::change(object.activeDecor).c4 = stamp;
    object.activeDecor.updateDatabase();
}

}  // namespace

bool OuterDecor::init(int index) {
    if (!Objects::init()) return false;
    objectIndex = index;
    objectType = Type::treeOrRock;
    barsShown = true;
    tileRect = savedFootprint();
    addSprite();
    finishInit();
    if (isBeingRemoved()) loadTimeProgressBar();
    return true;
}

OuterDecorData& OuterDecor::record() const {
    return *IslandRecords::outerDecors[objectIndex];
}

bool OuterDecor::isRock() const {
    return record().decorInfo.decorid == rockKind;
}

bool OuterDecor::isBeingRemoved() const {
    return record().activeDecor.c4 != 0;
}

std::string OuterDecor::displayName() const {
    return record().decorInfo.name;
}

Footprint OuterDecor::savedFootprint() const {
    const OuterDecorData& data = record();
    return {{data.activeDecor.tilex, data.activeDecor.tiley}, data.decorInfo.width, data.decorInfo.height};
}

// Size and mirroring depend on the column, so that groups of trees look natural.
void OuterDecor::addSprite() {
    const Size cell = PLOMTiledMap::sharedManager()->cellSize();
    setSize(Size{static_cast<float>(tileRect.width), static_cast<float>(tileRect.height)} * cell.width);
    const std::string folder = TagManager::getLandSkyType() != 0 ? decorOuter2Path : decorOuterPath;
    imageName = folder + "d" + std::to_string(record().decorInfo.decorid) + ".png";
    const int variety = tileRect.last.x % 10;
    Sprite* picture = Sprite::create(imageName);
    fitWidth(*picture, scaled(pictureWidth * (static_cast<float>(variety) / 10 + 1.5f)));
    picture->setFlippedX(variety % 2 == 0);
    picture->setAnchor(0.5f, footInPicture);
    picture->setPosition(size().width / 2, cell.height * static_cast<float>(tileRect.height) / 4);
    addPicture(picture, 0);
}

std::vector<PLOMButtonItem> OuterDecor::menuButtons() {
    if (GameApplication::sharedApplication()->gameState != IslandMode::normal) return {};
    const bool onlyClock = TagManager::getOuterDecorInstantType() == 1;
    const char* action = !isBeingRemoved() ? "outer-decor-remove"
                         : onlyClock       ? "outer-decor-time-left"
                                           : "outer-decor-instant";
    return {{imagesButtonPath + "btn-menu-button-blank", action}};
}

void OuterDecor::fillMenu() {
    playSound(isRock() ? "outerdecor-tap-rock.mp3" : "outerdecor-tap.mp3");
    if (GameApplication::sharedApplication()->gameState != IslandMode::normal) return;
    if (isBeingRemoved()) {
        if (TagManager::getOuterDecorInstantType() == 1) return populateProgressButtonForTimeLeft(0, 0);
        return populateProgressButton(0, 0);
    }
    const ResourceList price = removalPrice(record().decorInfo);
    const auto [resource, amount] = price.front();
    loadPLOMMenuCenterImageText(0, ResourceChip::pictureOf(resource),
                                "-" + NumberTexts::getStringFromValue(amount));
    if (!isWithinReach(record().decorInfo.level_id, price))
        PLOMMenu::sharedManager()->getButtonAtIndex(0)->setTag(PLOMMenu::tooExpensive);
}

void OuterDecor::menuPressed(const std::string& action) {
    if (action == "outer-decor-remove") removeOuterDecor();
    if (action == "outer-decor-instant") progressBarInstantCallback(0);
}

void OuterDecor::removeOuterDecor() {
    const DBDecorInfo& info = record().decorInfo;
    if (PlayerState::currentUser->level < info.level_id) {
        showAlert(localized("Level %@ required!", info.level_id),
                  localized("You cannot remove %@ before level %@. Remove other trees or rocks instead.",
                            info.name, info.level_id),
                  {{"OK", [this] { showAnotherTree(); }}}, this);
        return;
    }
    if (!Trade::pay(removalPrice(info), {}, [&] { saveRemovalStart(record(), getTime()); })) return;
    playSound(isRock() ? "outerdecor-rock-cut.mp3" : "tree-cut.mp3");
    loadTimeProgressBar();
    loadMenu();
}

void OuterDecor::loadTimeProgressBar() {
    setTimeProgreesBar(removalSeconds(record().decorInfo.decorid),
                       startStamp(record().activeDecor, &DBActiveDecor::c4), 0);
    if (secondsLeft(0) > 0)
        LocalNotificationManager::addNewNotification(NotificationId::treeOrRock, secondsLeft(0));
}

int OuterDecor::removalSecondsLeft(const OuterDecorData& object) {
    const int start = object.activeDecor.c4;
    return start == 0 ? 0 : secondsLeftOf(removalSeconds(object.decorInfo.decorid), start);
}

void OuterDecor::saveFinished(int slot) {
    saveRemovalStart(record(), nowMinus(slotDuration(slot) + 1));
    Trade::afterCommit(Reminders::remindOfRemovals);
}

void OuterDecor::callSubFunction(Call code) {
    if (code != Call::allSlotsEnded) return Building::callSubFunction(code);
    if (isBeingRemoved()) addAction(clearedAway);
}

void OuterDecor::collect() {
    if (actionKind != clearedAway) return;
    const DBDecorInfo& kind = record().decorInfo;
    (void)Trade::grant(ResourceId::experience, kind.experience, {}, [&] {
        DBActiveDecor::deleteDatabase(record().activeDecor.active_decorid);
        // Registered before the goal is checked, so that the next goal's arrow doesn't choose this object.
        Trade::afterCommit([self = RefPtr<OuterDecor>(this)] { self->totalRemove(); });
        Goal::checkGoalCompletion(GoalType::clearAway, std::to_string(kind.decorid));
    });
}

void OuterDecor::totalRemove() {
    makeGreen();
    GameApplication::sharedApplication()->gameState = IslandMode::normal;
    resetHighLightSelf();
    removeFromParentAndCleanup(true);

    // The indices of later records decrease by one, and so must those stored for the arrow and video icon.
    auto& all = IslandRecords::outerDecors;
    all.erase(all.begin() + objectIndex);
    for (int i = objectIndex; i < std::ssize(all); ++i)
        if (all[i]->node) all[i]->node->objectIndex = i;
    GameApplication* application = GameApplication::sharedApplication();
    for (auto* pointer : {&application->arrowTarget, &application->videoIconHolder})
        if (*pointer && (*pointer)->type == objectType && (*pointer)->index > objectIndex)
            --(*pointer)->index;

    playSound("xp-collect.mp3");
}

void OuterDecor::showAnotherTree() {
    resetHighLightSelf();
    Goal::sharedManager()->removeGoalAssistence(false);
    showNearestTo(tileRect.last);
}

int OuterDecor::showNearestTo(Cell cell) {
    OuterDecor* nearest = nullptr;
    float best = 10000;
    for (const auto& tree : IslandRecords::outerDecors) {
        const DBActiveDecor& row = tree->activeDecor;
        const bool isOffered = row.c4 == 0 && row.c5 == 0;
        if (!tree->node || !isOffered || PlayerState::currentUser->level < tree->decorInfo.level_id) continue;
        const float distance =
            std::hypot(static_cast<float>(row.tilex - cell.x), static_cast<float>(row.tiley - cell.y));
        if (distance >= best) continue;
        best = distance;
        nearest = tree->node.get();
    }
    if (!nearest) return -1;
    nearest->loadMenu();
    nearest->setFocus();  // last, because opening the buttons also moves the camera
    return nearest->objectIndex;
}

GuidanceStep OuterDecor::guidanceStep(const GoalData& goal) const {
    const bool isAsked = goal.type() == GoalType::clearAway && goal.keyNumber() == record().decorInfo.decorid;
    return isAsked ? GuidanceStep::treeOrRockMenu : GuidanceStep::none;
}
