#include "game/challenges/Challenge9Summon.h"

#include <algorithm>
#include <map>

#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Texts.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/KindSlots.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Elements.h"
#include "game/data/RandomDragon.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/store/PackOffer.h"
#include "game/ui/AlertView.h"
#include "game/ui/Capitals.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ProductBody.h"
#include "game/ui/RewardQueue.h"

namespace {

constexpr const char* highestPrice = "3,500";
constexpr const char* chances = "35.0,30.0,20.0,10.0,5.0";  // in percent, for one to five stars

constexpr float stripShare = 0.375f;  // share of the panel's height; the dragons stand on the strip
constexpr float dragonStep = 620, dragonScale = 2.2f, dragonRise = 45, secondsPerDragon = 3;
constexpr Size dragonArea{640, 480};  // area above the strip; dragons are larger on tall screens
constexpr float maxGrowth = 1.3f;
constexpr int idleSequence = 1, dragonZ = 0, stripZ = 10;
constexpr uint8_t backLightOpacity = 70, frontLightOpacity = 170;
constexpr Vec2 infoInset{50, 50};
constexpr Size stripDesign{540, 342};
// Relative to the centre of the strip.
constexpr TextPlace promiseText{{0, 124}, 32, {500, 0}};
constexpr Vec2 slotsAt{0, 16}, buyAt{0, -112};
constexpr PicturePlace tray{slotsAt, 440};
constexpr float slotsMargin = 30, frameShare = 1.1f;

// Returns the candidates with this number of stars, else those with the next higher number, else all.
std::vector<int> poolOf(const std::vector<int>& candidates, int chosenStars) {
    std::vector<int> pool;
    for (int star = chosenStars; pool.empty() && star <= Elements::numberofStar(); ++star)
        for (const int kind : candidates)
            if (DBProductInfo::create(kind).star == star) pool.push_back(kind);
    return pool.empty() ? candidates : pool;
}

// Shows the resulting probabilities for these dragons.
void showChances(const std::vector<int>& candidates) {
    std::map<int, double> percentOf;
    int chosenStars = 0;
    for (const std::string& chance : componentsSeparatedByString(chances, ",")) {
        const std::vector<int> pool = poolOf(candidates, ++chosenStars);
        for (const int kind : pool)
            percentOf[DBProductInfo::create(kind).star] += toFloat(chance) / static_cast<double>(pool.size());
    }
    std::string message;
    for (const auto& [star, percent] : percentOf)
        message += localized("%@ STAR Dragon chance %@", star, NumberTexts::percentage(percent)) + "\n";
    message.pop_back();
    showAlert("Reward Chances!", message);
}

}  // namespace

bool Challenge9Summon::init(const Challenge* challenge) {
    if (!challenge || !initWithTouch()) return false;
    updateUserInfo("Challenge9Summon");
    challengeId = challenge->id();
    challengeDragons = challenge->opponentKinds();
    std::vector<DBProductInfo> kinds;
    for (const int kind : challengeDragons) kinds.push_back(DBProductInfo::create(kind));
    price = RandomDragon::fairPrice(highestPrice, kinds);
    const int element = static_cast<int>(Random::system() % Elements::count) + 1;
    loadBackground(inAppPurchaseBackgroundPath + "in-app-bg-element-id-" + std::to_string(element) + ".jpg");
    loadTopBar();
    loadCrossButton();
    loadBarTitle(inCapitals(localized("%@ SUMMON", challenge->challengeRow.challenge_name)));
    loadRewardInfo();
    if (!challengeDragons.empty()) loadAllProductView(element);
    loadHintButton();
    return true;
}

void Challenge9Summon::loadRewardInfo() {
    const Vec2 outside = Stage::safeArea().origin();
    Sprite* strip = add(Sprite::create(imagesInAppPath + "inapp-info-reward-bg.png"), -outside, stripZ);
    strip->setAnchor(0, 0);
    strip->setScale(Stage::windowSize().width / strip->size().width,
                    (panelSize.height * stripShare + outside.y) / strip->size().height);
    if (challengeDragons.empty()) return;

    DesignCanvas& canvas = DesignCanvas::within(
        DesignCanvas::fitInto(*this, stripDesign, {panelSize.width, panelSize.height * stripShare}, stripZ),
        stripDesign.middle());
    canvas.picture(imagesFusionPath + "fusion-creation-slot-bg.png", tray);
    canvas.text("You get one of these at random", promiseText);
    addPriceButton(canvas,
                   {.name = "buy", .picture = imagesInAppPath + "btn-open-pack.png", .at = buyAt, .scale = 1},
                   price, [this] { buyButtonClicked(); });
    for (Node* slot : addKindSlots(canvas, challengeDragons, slotsAt, tray.width - slotsMargin, 1,
                                   [this](int index) { showDragon(index); }))
        dragonFrames.emplace_back(DesignCanvas::within(*slot, {}).picture(
            imagesInAppPath + "legendary-pack-icon-frame.png", {{}, kindSlotWidth * frameShare}));
}

void Challenge9Summon::loadAllProductView(int element) {
    const Vec2 foot{panelSize.width / 2, panelSize.height * stripShare};
    const float growth = std::clamp(panelSize.height / 2 / scaled(dragonArea.height), 1.f, maxGrowth);
    const auto addLight = [&](int figure, uint8_t opacity) {
        Skeleton* lights = loadSkeletonAnimation(figure, "b", "1");
        addBlendModeInSkeleton(lights);
        lights->setOpacity(opacity);
        add(lights, foot, dragonZ)->setScale(scaled(growth));
    };
    addLight(Elements::InAppProductBGIdForElementId(element), backLightOpacity);
    const Size view{panelSize.width, panelSize.height / 2};
    dragonScrollView = add(ScrollView::create(view), {0, foot.y}, dragonZ);
    dragonScrollView->setDirection(ScrollView::Direction::horizontal);
    dragonScrollView->setBouncing(false);
    float x = foot.x;
    for (const int kind : challengeDragons) {
        ProductBody* body = ProductBody::create(kind, DragonAge::adult, false);
        body->setScale(scaled(dragonScale * growth));
        body->addShadow();
        body->startNewAnimation(idleSequence);
        body->showCloseUp();
        dragonScrollView->container()->add(body, {x, scaled(dragonRise)});
        dragonScrollView->setContainerSize({x + foot.x, view.height});
        x += scaled(dragonStep);
    }
    addLight(Elements::InAppProductGlowIdForElementId(element), frontLightOpacity);
    showDragon(0);
}

void Challenge9Summon::loadHintButton() {
    addButton(*this,
              {.name = "info",
               .picture = storeProductUpdatePath + "btn-info.png",
               .at = Vec2{panelSize.width, panelSize.height} - infoInset * deviceScale(),
               .z = stripZ},
              [this] { showChances(challengeDragons); });
}

void Challenge9Summon::showDragon(int index) {
    selectedDragonIndex = index;
    for (int i = 0; i < std::ssize(dragonFrames); ++i) dragonFrames[i]->setVisible(i == index);
    dragonScrollView->moveOffset({-scaled(dragonStep) * static_cast<float>(index), 0});
    scheduleOnce(&Challenge9Summon::updateScrollViewTimer, secondsPerDragon);
}

void Challenge9Summon::updateScrollViewTimer(float) {
    showDragon((selectedDragonIndex + 1) % static_cast<int>(challengeDragons.size()));
}

std::optional<int> Challenge9Summon::randomKind(const std::vector<int>& candidates) {
    const std::vector<int> pool = poolOf(candidates, RandomDragon::stars(chances));
    if (pool.empty()) return {};
    return pool[Random::system() % pool.size()];
}

void Challenge9Summon::buyButtonClicked() {
    if (!Resources::sharedManager()->checkResourceAvailable(price, false))
        return openPackOffer("Challenge9Summon");
    const std::string id = std::to_string(challengeId);
    const std::optional<int> kind = randomKind(challengeDragons);
    if (!kind ||
        !Trade::pay(price, {"Challenge9Summon", id}, [&] { return RewardQueue::give({.dragons = {*kind}}); }))
        return;
    playSound("coin.mp3");
    PLOMFirebaseManager::sendAnalyticsEvent("Challenge9Summon", "Challenge9Summon", price + "_" + id, 1);
    close();
}

void Challenge9Summon::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    loadStorePanel(Panel::fightChallenge);
}
