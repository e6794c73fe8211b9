#include "game/activities/MiniGamePanel.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/draw/Textures.h"
#include "engine/skeleton/Skeleton.h"
#include "game/activities/JigsawMainNode.h"
#include "game/activities/LuckyGiftsPanel.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/DailyBonusProductNode.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/DailyTaskPanel.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/AdsIsland.h"
#include "game/park/ExpandButtonManager.h"
#include "game/ui/BallProperties.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Scenery.h"
#include "game/ui/ScrollableButton.h"

namespace {

enum class Feature {
    jigsaw,
    fusion,
    dailyBonus,
    summon,
    ballJump,
    freeGems,
    dailyTasks,
    luckyGifts,
    dice,
    gacha
};

constexpr float buttonScale = 0.78f, readyScale = 0.87f, stripWidth = 1704, glideSeconds = 1;
constexpr float normalHeight = 1100, widestSpread = 1.4f;
// On a button, relative to its centre.
constexpr Vec2 figureFoot{-62, -108}, ballPlace{-25, -25}, badgePlace{-52, 104}, platePlace{0, -134};
constexpr float figureScale = 0.7f, raysWidth = 430;
constexpr Size plateSize{230, 48};
constexpr TextPlace captionText{{0, -132}, 28, {204, 0}};

constexpr Vec2 noticePlace{0, 128};  // also relative to the centre, above the button
constexpr float noticeScale = 1.28f;
constexpr TextPlace noticeText{{0, 10}, 20, {190, 64}};
constexpr float noticeSeconds = 3;

bool hasFreeGems() {
    return AdsIsland::first() && AdsIsland::first()->isAdsLoaded();
}

bool hasDailyBonus() {
    return DailyBonusProductNode::isDailyBonusProductCycleActive()
               ? !DailyBonusProductNode::isTodaysProductCollected()
               : !DailyBonusNode::isCollectedToday();
}

// Whether the button is highlighted, because something is free. Only these three features are checked.
bool isReady(Feature feature) {
    return (feature == Feature::jigsaw && JigsawRules::getJigsawFreeClaimNumber() > 0) ||
           (feature == Feature::dailyBonus && hasDailyBonus()) ||
           (feature == Feature::freeGems && hasFreeGems());
}

// Returns the file of a button's badge; null when it has none.
const char* badgeOf(Feature feature) {
    constexpr const char* newBadge = "tag-btn-fight.png";
    switch (feature) {
        case Feature::jigsaw:
            return isReady(feature) ? "claim-tag-bar.png" : nullptr;
        case Feature::dailyBonus:
            return isReady(feature) ? "collect-tag-bar.png" : nullptr;
        case Feature::summon:
            return TagManager::getSummonFreePackType() == 1 ? newBadge : nullptr;
        case Feature::freeGems:
            return isReady(feature) ? "free-tag-bar.png" : nullptr;
        case Feature::dailyTasks:
            if (DailyTaskData::getDailyTaskEventRescheduleRemainingTime() > 0) return nullptr;  // no event
            // Rewards of earlier days can be claimed until the event ends.
            if (std::ranges::any_of(DailyTaskData::getDailyDayData(), [](const DailyDBData& day) {
                    return DailyTaskData::isRewardDue(day.dailyInfo.day_id);
                }))
                return "claim-tag-bar.png";
            return DailyTaskData::isDailyRewardClaimed(DailyTaskData::getCurrentRunningDayID())
                       ? nullptr  // nothing is left to do until the next day
                       : "ongoing-tag-bar.png";
        case Feature::luckyGifts:
        case Feature::dice:
        case Feature::gacha:
            return newBadge;
        default:
            return nullptr;
    }
}

}  // namespace

struct MiniGamePanel::Activity {
    Feature feature;
    const char *name, *pictureName, *caption;
    int figure;                  // number of the animated figure; 0 for none
    std::optional<Vec2> garden;  // in the fixed layout, relative to its centre; empty: only in the strip
    Vec2 strip;                  // position in the strip, relative to the middle of its left end

    std::string picture() const { return themePath + "btn-main-layer-" + pictureName + ".png"; }
};

std::vector<MiniGamePanel::Activity> MiniGamePanel::activities() {
    // clang-format off
    std::vector<Activity> all = {
        {Feature::jigsaw,     "jigsaw",      "quest",       "Jigsaw",      7606, Vec2{0, 285},     {718, 175}},
        {Feature::fusion,     "fusion",      "fusion",      "Fusion",      7612, Vec2{202, -230},  {1531, 175}},
        {Feature::dailyBonus, "daily-bonus", "daily-bonus", "Daily Bonus", 7613, Vec2{-202, -230}, {183, -175}},
        {Feature::summon,     "summon",      "summon",      "Summon",      7602, Vec2{115, 10},    {1531, -175}},
        {Feature::ballJump,   "ball-jump",   "ballJump",    "Ball Jump",   0,    Vec2{202, 245},   {1251, 175}},
        {Feature::freeGems,   "free-gems",   "freegems",    "Free Gems",   0,    Vec2{0, -285},    {718, -175}},
        {Feature::dailyTasks, "daily-tasks", "daily-task",  "Daily Tasks", 0,    Vec2{-202, 245},  {183, 175}},
        {Feature::luckyGifts, "lucky-gifts", "lucky-gift",  "Lucky Gifts", 0,    Vec2{-115, 10},   {450, 0}},
        {Feature::dice,       "dice-board",  "dice-board",  "Dice Board",  0,    std::nullopt,     {1251, -175}},
        {Feature::gacha,      "gacha-box",   "gacha-box",   "Gift Card",   0,    std::nullopt,     {985, 0}},
    };
    // clang-format on
    if (TagManager::getBallJumpEnable() == 0)
        std::erase_if(all, [](const Activity& activity) { return activity.feature == Feature::ballJump; });
    return all;
}

MiniGamePanel* MiniGamePanel::createChosenLayout() {
    return TagManager::getMiniGamePanelType() == 1 ? MiniGamePanel_New::create() : create();
}

bool MiniGamePanel::canCollectGifts() {
    return isReady(Feature::freeGems) || isReady(Feature::jigsaw) || isReady(Feature::dailyBonus);
}

bool MiniGamePanel::init() {
    if (!initBoard()) return false;
    loadBackground(themePath + "bg-main-layer.png");
    loadCrossButton();
    for (const Activity& activity : activities()) {
        if (!activity.garden) continue;
        const Vec2 place = spreadOut(*activity.garden);
        const float scale = isReady(activity.feature) ? readyScale : buttonScale;
        const auto pressed = [this, activity] { mainMenuCallBack(activity); };
        // Makes the name below the picture react to taps, too.
        Node* nameArea = Node::create();
        nameArea->setSize(plateSize * scale);
        ImageItem* nameButton =
            ImageItem::create(nameArea, nullptr, nullptr, [pressed](MenuItem*) { pressed(); });
        nameButton->setName(std::string(activity.name) + "-name");
        canvas->add(Menu::create({nameButton}), place + platePlace * scale);
        ImageItem* button =
            canvas->button({.name = activity.name, .picture = activity.picture(), .at = place}, pressed);
        button->setScale(scale);
        decorateButton(*button, button->middle(), activity);
    }
    reportOpening("MiniGamePanel");
    return true;
}

ScrollView* MiniGamePanel::loadScrollView() {
    const Size window = Stage::windowSize();
    ScrollView* strip = add(ScrollView::create(window), -Stage::safeArea().origin());
    strip->setDirection(ScrollView::Direction::horizontal);
    strip->setContainerSize({scaled(stripWidth), window.height});

    // Every second garden is mirrored, so that their edges match.
    float left = 0;
    for (bool mirrored = false; left < scaled(stripWidth); mirrored = !mirrored) {
        Sprite* garden = Sprite::create(themePath + "bg-main-layer.png");
        fillRoom(*garden, window);
        garden->setFlippedX(mirrored);
        const float width = sizeInParent(*garden).width;
        strip->add(garden, {left + width / 2, window.height / 2});
        left += width;
    }
    return strip;
}

bool MiniGamePanel_New::init() {
    if (!initBoard()) return false;
    loadCrossButton();
    ScrollView* strip = loadScrollView();
    strip->setBouncing(false);
    DesignCanvas& row = DesignCanvas::addTo(*strip, {0, Stage::windowSize().height / 2});
    for (const Activity& activity : activities()) {
        ScrollableButton* button = row.listButton(
            {.name = activity.name, .picture = activity.picture(), .at = spreadOut(activity.strip)},
            [this, activity] { mainMenuCallBack(activity); });
        decorateButton(*button, {}, activity);
    }
    strip->setOffset({-panelSize.width / 2, 0});
    strip->moveOffset({0, 0}, glideSeconds);
    reportOpening("MiniGamePanel_New");
    return true;
}

// On tall windows the rows are further apart.
Vec2 MiniGamePanel::spreadOut(Vec2 place) const {
    return {place.x, place.y * std::clamp(panelSize.height / scaled(normalHeight), 1.f, widestSpread)};
}

void MiniGamePanel::reportOpening(const std::string& className) {
    sendEvent("gae" + className);
    PLOMFirebaseManager::setCurrentScreen("MiniGame", className);
}

void MiniGamePanel::onClose() {
    Textures::dropUnused();
}

void MiniGamePanel::decorateButton(Node& button, Vec2 middle, const Activity& activity) {
    if (isReady(activity.feature))
        GoalWidgets::addTurningLight(DesignCanvas::within(button, middle, -1), fightPath + "aura.png",
                                     {{}, raysWidth});
    DesignCanvas& face = DesignCanvas::within(button, middle, 1);
    if (activity.feature == Feature::freeGems) freeGemsFace = &face;
    if (activity.figure != 0) {
        ProductBody* body =
            face.add(ProductBody::create(activity.figure, 1, false, skeletalAnimationOtherPath), figureFoot);
        body->setScale(figureScale);
        body->startNewAnimation(0);
    }
    if (activity.feature == Feature::ballJump) face.add(BallProperties::selected().getAnimation(), ballPlace);
    face.add(createPlate(imagesMinigamePuzzleGamePath + "puzzle-game-unlocked-bg.png", plateSize),
             platePlace);
    face.text(activity.caption, captionText);
    if (const char* badge = badgeOf(activity.feature))
        face.picture(imagesResourceBarPath + badge, {badgePlace});
}

void MiniGamePanel::mainMenuCallBack(const Activity& activity) {
    switch (activity.feature) {
        case Feature::jigsaw:
            sendEvent("gaeJigsawMainNode_MiniGame");
            JigsawMainNode::open();
            break;
        case Feature::fusion:
            loadStorePanel(Panel::fusion);
            break;
        case Feature::dailyBonus:
            DailyBonusNode::loadBonusNode();
            break;
        case Feature::summon:
            loadStorePanel(Panel::summon);
            break;
        case Feature::ballJump:
            ExpandButtonManager::prepareInterstitial();
            sendEvent("gaeBallJump");
            loadStorePanel(Panel::ballJump);
            break;
        case Feature::freeGems:
            return offerFreeGems();
        case Feature::dailyTasks:
            DailyTaskPanel::loadDailyTaskPanel(DailyTaskPanel::CallFrom::activities);
            break;
        case Feature::luckyGifts:
            LuckyGiftsPanel::loadLuckyGiftsPanel(LuckyGiftsPanel::CallFrom::activities);
            break;
        case Feature::dice:
            loadStorePanel(Panel::diceBoard);
            break;
        case Feature::gacha:
            loadStorePanel(Panel::gachaBox);
            break;
    }
    close();
}

void MiniGamePanel::offerFreeGems() {
    if (AdsIsland::first() && AdsIsland::first()->loadAds(AdsIsland::ADS_FROM::minigames)) return;
    if (videoInfoIcon) videoInfoIcon->removeFromParent();
    DesignCanvas& bubble = DesignCanvas::within(*freeGemsFace, noticePlace, 1);
    bubble.setScale(noticeScale);
    bubble.picture(admobAdsIslandPath + "ads-island-info-icon.png");
    bubble.darkText("Video is not available.", noticeText);
    bubble.run(sequence(delay(noticeSeconds), removeSelf()));
    videoInfoIcon = &bubble;
}
