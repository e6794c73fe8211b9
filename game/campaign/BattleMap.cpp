#include "game/campaign/BattleMap.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/ChestGlow.h"
#include "game/campaign/StaminaBar.h"
#include "game/data/Trade.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float barOverlap = 35;         // the land continues behind the top bar's ragged edge
constexpr Vec2 staminaPlace{-126, -16};  // relative to the upper right corner, beside the title
constexpr float staminaSize = 0.62f;

// Relative to the centre of a button on the land.
constexpr float numberSize = 32, numberWidth = 54, numberRise = 3;
// The "Fight" button and the chest, relative to the battle's button.
constexpr float fightDrop = 66, fightScale = 0.85f, fightTitleSize = 35, fightTitleWidth = 150;
constexpr float chestScale = 0.75f, chestRise = 72, chestSwell = 1.25f, glowScale = 0.9f;

enum ChestState { noChest, chestOffered, chestTaken };

}  // namespace

void BattleMap::loadLand(const std::string& lowerPicture, const std::string& upperPicture) {
    land = Node::create();
    float height = 0;
    for (const std::string& file : {lowerPicture, upperPicture}) {
        Sprite* picture = Sprite::create(file);
        fitWidth(*picture, landWidth);
        picture->setAnchor(0, 0);
        land->add(picture, {0, height});
        height += sizeInParent(*picture).height;
    }
    land->setSize({landWidth, height});

    const Vec2 origin = Stage::safeArea().origin();
    const Size view{Stage::windowSize().width,
                    origin.y + panelSize.height - sizeInParent(*topBar).height + scaled(barOverlap)};
    fitWidth(*land, view.width);
    scrollView = add(ScrollView::create(view), -origin);
    scrollView->setDirection(ScrollView::Direction::vertical);
    scrollView->setBouncing(false);
    scrollView->setContainerSize(sizeInParent(*land));
    scrollView->addChild(land.get());
}

void BattleMap::loadHealthBar() {
    addStaminaBar(*this, Vec2{panelSize.width, panelSize.height} + staminaPlace * deviceScale(), staminaSize);
}

void BattleMap::scrollTo(float height, float speed) {
    const float halfView = scrollView->size().height / 2;
    const Vec2 target = scrollView->limited({0, halfView - height * land->scale()});
    scrollView->setOffset({0, -halfView});
    scrollView->moveOffset(target, std::abs(target.y - scrollView->offset().y) / scaled(speed));
}

ScrollableButton* BattleMap::addLandButton(std::string_view name, std::string_view picture, Vec2 place,
                                           std::function<void()> pressed, std::string_view pressedPicture) {
    ScrollableButton* button = pressedPicture.empty() ? ScrollableButton::create(picture)
                                                      : ScrollableButton::create(picture, pressedPicture);
    button->setName(name);
    button->setCallback([pressed = std::move(pressed)](Ref*) { pressed(); });
    return land->add(button, place, buttonZ);
}

void BattleMap::addNumber(Node& button, const std::string& text) {
    Label* number = createLabel(text, numberSize);
    addLabelOutline(number);
    number->shrinkToFit({numberWidth, 0});
    button.add(number, {0, numberRise}, 1);
}

ScrollableButton* BattleMap::addFightButton(std::string_view picture, Vec2 battlePlace,
                                            std::function<void()> pressed) {
    ScrollableButton* button =
        addLandButton("start-battle", picture, battlePlace - Vec2{0, fightDrop}, std::move(pressed));
    button->setScale(fightScale);
    button->setZ(figureZ);
    Label* title = createLabel("Fight", fightTitleSize);
    addLabelOutline(title);
    title->shrinkToFit({fightTitleWidth, 0});
    button->add(title, {0, numberRise}, 1);
    return button;
}

void BattleMap::loadChestAdsBtn(const Chest& chest, Vec2 battlePlace, bool isOffered, bool isShown) {
    if (!isOffered || TagManager::getBattleMapChestAdsType() == 0)
        return Settings::setInt(chest.stateKey, noChest);
    if (Settings::getInt(chest.stateKey) == noChest) Settings::setInt(chest.stateKey, chestOffered);
    if (Settings::getInt(chest.stateKey) != chestOffered || !isShown) return;

    ScrollableButton* button =
        addLandButton("chest", fightMapDesignPath + "chest-ads-icon.png", battlePlace + Vec2{0, chestRise},
                      [this, chest] { chestAdsCallBack(chest); });
    button->setScale(chestScale);
    button->setZ(chestZ);
    rattle(*button->getImage(), chestSwell);
    Sprite* glow = button->add(Sprite::create(fightMapDesignPath + "chest-ads-icon-glow.png"), {}, -1);
    glow->setScale(glowScale);
    turnGlow(*glow);
    chestButton = button;
    if (chest.showEvent) PLOMFirebaseManager::sendAnalyticsEvent(chest.showEvent);
}

bool BattleMap::isChestTaken(const char* stateKey) {
    return Settings::getInt(stateKey) == chestTaken;
}

void BattleMap::chestAdsCallBack(const Chest& chest) {
    const auto taken = [key = chest.stateKey, button = chestButton] {
        ChestAdsDelegateCallBack(key, button);
    };
    showOnHud(ChestAdsPopUp::create(chest.caller, taken), chest.popUpZ);
}

void BattleMap::ChestAdsDelegateCallBack(const char* stateKey, WeakPtr<Node> button) {
    Settings::setInt(stateKey, chestTaken);
    Trade::afterCommit([button] {
        if (button) button->removeFromParent();
    });
}
