#include "game/park/Objects.h"

#include <utility>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/files/Image.h"
#include "engine/widget/Menu.h"
#include "engine/widget/ScrollView.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/SteadyNode.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float quickTapSeconds = 0.45f;  // longest time between two taps of a double tap
constexpr int tapCounterTag = 1;          // tag of the action that resets tapCount

constexpr int iconZ = 1001;
constexpr float bobHeight = 6, bobSeconds = 0.6f, videoX = 66;

constexpr int arrowZ = 1002;
constexpr float arrowScale = 1.2f, arrowAboveIcon = 42, arrowAboveBar = 16;

constexpr int selfInfoZ = 2000;  // above the icons and bars
constexpr TextPlace selfInfoName{{0, -34}, 30}, selfInfoOther{{}, 26};

constexpr Size bannerSize{260, 108};
constexpr float bannerTextWidth = 340;
constexpr Color4B outlineColor{58, 26, 16}, levelColor{190, 250, 90};

const char* pictureOf(Objects::ActionKind kind) {
    switch (kind) {
        case Objects::coinsReady:
            return "action-coins.png";
        case Objects::foodReady:
            return "action-foods.png";
        default:
            return "action-construction-complete.png";
    }
}

bool isInside(const Sprite& sprite, Vec2 point) {
    return point.x > 0 && point.y > 0 && point.x < sprite.size().width && point.y < sprite.size().height;
}

}  // namespace

bool Objects::init() {
    if (!Node::init()) return false;
    setAnchor(0.5f, 0);
    return true;
}

void Objects::removeFromParentAndCleanup(bool cleanup) {
    removeViewAdIcon();
    removeInformationLayer();
    Node::removeFromParentAndCleanup(cleanup);
}

bool Objects::checkSpriteTouch(const Sprite& sprite, Vec2 world) {
    return isInside(sprite, sprite.toNode(world));
}

bool Objects::detect_alpha(const Sprite& sprite, Vec2 world, std::string_view picture) {
    const Vec2 point = sprite.toNode(world);
    if (!isInside(sprite, point)) return false;
    const Rect& shown = sprite.textureRect();
    const float column = sprite.isFlippedX() ? shown.width - point.x : point.x;
    return Image::hitMask(picture)->isSolid(static_cast<int>(shown.x + column),
                                            static_cast<int>(shown.y + shown.height - point.y));
}

TouchListener Objects::tapListener() {
    // Doesn't swallow touches, so the island can still be scrolled.
    return {.swallows = false,
            .began = [this](Touch* touch, Event*) { return onTouchBegan(touch); },
            .moved = [this](Touch* touch, Event*) { dragTo(*touch); },
            .ended = [this](Touch* touch, Event*) { onTouchEnded(*touch); },
            .cancelled =
                [this](Touch* touch, Event*) {
                    if (!isTouchedBy(*touch)) return;
                    letGo();
                    tapCount = 0;
                },
            .hit = [this](Vec2 world) { return takesTouch(world) ? this : nullptr; },
            .aim = [this](Vec2 world) { return isHit(world) ? std::optional(world) : std::nullopt; }};
}

void Objects::listenForTaps() {
    addTouchListener(tapListener());
}

// The icon and the arrow have their own listeners, because they may cover a neighbouring object.
void Objects::listenForSignTaps(Node& sign) {
    TouchListener listener = tapListener();
    listener.began = [this](Touch* touch, Event*) {
        return checkActiontouch(touch->location()) && onTouchBegan(touch);
    };
    listener.hit = [this](Vec2 world) { return checkActiontouch(world) ? this : nullptr; };
    listener.aim = [this](Vec2 world) {
        return checkActiontouch(world) ? std::optional(world) : std::nullopt;
    };
    sign.addTouchListener(std::move(listener));
}

void Objects::countTap() {
    stopActionsByTag(tapCounterTag);
    ++tapCount;
    const ActionPtr forget = sequence(delay(quickTapSeconds), call([this] { tapCount = 0; }));
    forget->setTag(tapCounterTag);
    run(forget);
}

void Objects::trackTouch(Touch* touch, bool isExclusive) {
    trackedTouch = touch;
    isDragged = false;
    if (isExclusive) GameApplication::sharedApplication()->objectTouch = touch;
}

void Objects::letGo() {
    MovableObject::letGo();
    isDragged = false;
    if (!trackedTouch) return;
    GameApplication& application = *GameApplication::sharedApplication();
    if (application.objectTouch == trackedTouch.get()) application.objectTouch = nullptr;
    trackedTouch = nullptr;
}

void Objects::dragTo(const Touch& touch) {
    if (!isTouchedBy(touch)) return;
    const float tapRoom = ScrollView::tapRoom * Stage::windowSize().width;
    if (!isDragged && touch.location().distance(touch.startLocation()) < tapRoom) return;
    isDragged = true;
    if (isGripped) followFinger(touch.location());
}

void Objects::addAction(ActionKind kind) {
    removeProgressBar();
    if (actionHolder) actionHolder->removeFromParent();
    actionKind = kind;
    if (instantDone) return;  // will be collected immediately
    actionIcon = Sprite::create(imagesActionPath + pictureOf(kind));
    actionIcon->run(
        forever(sequence(moveBy(bobSeconds, {0, bobHeight}), moveBy(bobSeconds, {0, -bobHeight}))));
    listenForSignTaps(*actionIcon);
    actionHolder = add(SteadyNode::create(), placeOfIcon(), iconZ);
    actionHolder->addChild(actionIcon.get());
    actionHolder->setVisible(!isIconHidden);
}

void Objects::hideIcon(bool hidden) {
    isIconHidden = hidden;
    if (actionHolder) actionHolder->setVisible(!hidden);
}

void Objects::actionCallBack() {
    if (actionHolder) actionHolder->removeFromParent();
    actionKind = noAction;
    instantDone = false;
}

void Objects::placeIcons() {
    for (const WeakPtr<Node>& holder : {actionHolder, videoHolder})
        if (holder) holder->setPosition(placeOfIcon());
}

bool Objects::checkActiontouch(Vec2 world) const {
    const bool hasIcon = !isIconHidden && hasChild(actionHolder.get());
    const Node* arrow = hasChild(arrowSprite.get()) ? arrowSprite->childByName("arrowSprite") : nullptr;
    return (hasIcon && checkSpriteTouch(*actionIcon, world)) || (arrow && arrow->covers(world));
}

void Objects::showArrowSprite() {
    if (hasChild(arrowSprite.get())) return;
    GameApplication::sharedApplication()->arrowTarget = self();
    const Size cell = PLOMTiledMap::sharedManager()->cellSize();
    const Vec2 foot{cell.width * static_cast<float>(tileRect.width) / 2,
                    cell.height * static_cast<float>(tileRect.height) * 2 / 3};
    Node* stand = add(SteadyNode::create(), foot, arrowZ);
    arrowSprite = stand;
    listenForSignTaps(*addGuideArrow(*stand, {}, Pointing::down, arrowScale, 0));
    // Keeps the arrow above the action icon or the progress bar.
    const auto keepClear = [this, stand, foot](float) {
        const bool hasIcon = !isIconHidden && hasChild(actionHolder.get());
        const Node* sign = hasIcon ? actionHolder.get() : progressBar(0);
        const float room = hasIcon ? arrowAboveIcon : arrowAboveBar;
        stand->setY(sign ? std::max(foot.y, sign->y() + room * sign->scale()) : foot.y);
    };
    keepClear(0);
    stand->schedule("sign", keepClear, 0.1f);
}

void Objects::removeArrowSprite() {
    if (!hasChild(arrowSprite.get())) return;
    GameApplication::sharedApplication()->arrowTarget.reset();
    arrowSprite->removeFromParent();
}

void Objects::showViewAdIcon() {
    GameApplication::sharedApplication()->videoIconHolder = self();
    ImageItem* button = PanelTexts::createButton(imagesActionPath + "action-video-add.png");
    button->setTag(0);
    button->setCallback([this](MenuItem*) { viewAdCallBack(); });
    const float size = button->scale();
    const auto pulse = [size] { return sequence(scaleTo(0.25f, 1.25f * size), scaleTo(0.25f, size)); };
    button->run(forever(sequence(pulse(), pulse(), delay(15))));
    Menu* menu = Menu::create({button});
    menu->setPosition(videoX, 0);  // beside the action icon
    videoHolder = add(SteadyNode::create(), placeOfIcon(), iconZ);
    videoHolder->addChild(menu);
}

void Objects::viewAdCallBack() {
    playSound("get-free-gems.mp3");
    GameApplication::sharedApplication()->adSourceTag = "ProductLand";
    loadStorePanel(Panel::freeGems);
}

void Objects::adViewAdReward() {
    if (const auto& island = GameApplication::sharedApplication()->gameNode) island->restartViewAdSchedule();
}

void Objects::removeViewAdIcon() {
    GameApplication* application = GameApplication::sharedApplication();
    if (application->videoIconHolder != self()) return;
    application->videoIconHolder.reset();
    if (videoHolder) videoHolder->removeFromParent();
    if (GameHud* hud = GameHud::current()) hud->removeAdButton();
}

void Objects::showInformation(std::string_view name, std::string_view level) {
    removeInformationLayer();
    GameHud* hud = GameHud::current();
    if (!hud) return;
    const Size banner = bannerSize * deviceScale();
    ColorLayer* layer = ColorLayer::create({46, 106, 170, 0}, banner);
    layer->setPosition((Stage::safeArea().width - banner.width) / 2, banner.height);
    const auto addLine = [&](const char* nodeName, std::string_view text, float size, float height,
                             Color4B color) {
        Label* label = PanelTexts::createLabel(text, scaled(size));
        label->shrinkToFit({scaled(bannerTextWidth), 0});
        label->setPosition(banner.width / 2, banner.height / 2 + scaled(height));
        label->setTextColor(color);
        label->setOutline(outlineColor, scaled(2));
        layer->addChild(label, 0, nodeName);
    };
    Sprite* plate = Sprite::create(imagesButtonPath + "info-plate.png");
    const float plateScale = level.empty() ? 0.62f : 1;
    plate->setScale(deviceScale(), scaled(plateScale));
    layer->add(plate, banner.middle() + scaled(0, level.empty() ? 10 : -6), -1);
    addLine("lblInfoName", name, 30, 10, white);
    addLine("lblLevel", level, 22, -26, levelColor);
    infoLayer = layer;
    hud->addChild(layer);
}

void Objects::loadSelfInformationLayer(std::string_view name, std::string_view other, float rise) {
    if (selfInfoLayer) selfInfoLayer->removeFromParent();
    selfInfoLayer = add(SteadyNode::create(), placeOfIcon() + scaled(0, rise), selfInfoZ);
    DesignCanvas& lines = DesignCanvas::within(*selfInfoLayer, {});
    lines.text(name, selfInfoName)->setName("lblSelfInfoName");
    lines.text(other, selfInfoOther)->setName("lblSelInfoOther");
}

void Objects::removeInformationLayer() {
    if (selfInfoLayer) selfInfoLayer->removeFromParent();
    if (infoLayer) infoLayer->removeFromParent();
}

void Objects::resetHighLight() {
    removeInformationLayer();
    forgetInstantButtons();
}
