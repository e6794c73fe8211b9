#include "game/ui/StorePanel.h"

#include <algorithm>
#include <typeinfo>

#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/ui/Layout.h"
#include "game/ui/Scenery.h"
#include "game/ui/Sounds.h"
#include "game/ui/Wallet.h"

namespace {

constexpr int dimZ = -1, backgroundZ = 0, barZ = 1, titleZ = 2, closeZ = 2;
constexpr uint8_t dimOpacity = 127;
constexpr float titleSize = 36, titleBoxHeight = 100, titleDrop = 35, smallTitleDrop = 40, closeInset = 5;
constexpr float barTitleSize = 40, ribbonRoom = 315, walletInset = 5;
constexpr float windowRibbonShare = 0.59f;  // share of a small window's width
constexpr Color4B ribbonOutline{100, 18, 25};
constexpr ConstantText packOfferOnlyKey = "PackChestOffer-Pack";

std::vector<WeakPtr<StorePanel>> madePanels;  // the oldest first

// Crash reports name most panels by a pointer's type name, "P10SoundPanel", and these by their plain name.
constexpr std::string_view plainNames[] = {"BuyProduct",        "BuyProductLand", "InAppEventPanel",
                                           "MapDesign",         "ProductUpdate",  "MapDesignCampaign2",
                                           "TowerOblivionPanel"};

std::string reportedName(const StorePanel& panel) {
    const std::string type = typeid(panel).name(), plain = type.substr(type.find_first_not_of("0123456789"));
    return std::ranges::count(plainNames, plain) ? plain : "P" + type;
}

}  // namespace

bool StorePanel::init() {
    if (!Node::init()) return false;
    application = GameApplication::sharedApplication();
    panelSize = Stage::safeArea().size();
    setSize(panelSize);
    std::erase_if(madePanels, [](const auto& panel) { return !panel; });
    madePanels.emplace_back(this);
    updateUserInfo(reportedName(*this));
    return true;
}

bool StorePanel::initWithTouch() {
    if (!StorePanel::init()) return false;
    setTouchEnable();
    return true;
}

bool StorePanel::initWithSmallWindow() {
    isSmallWindow = true;
    return initWithTouch();
}

void StorePanel::setTouchEnable() {
    addTouchListener({.began = [this](Touch* touch, Event* event) { return onTouchBegan(touch, event); },
                      .moved = [this](Touch* touch, Event* event) { onTouchMoved(touch, event); },
                      .ended = [this](Touch* touch, Event* event) { onTouchEnded(touch, event); }});
}

StorePanel* StorePanel::findOpen(bool (*isWanted)(StorePanel*)) {
    for (auto panel = madePanels.rbegin(); panel != madePanels.rend(); ++panel)
        if (*panel && !(*panel)->isClosed() && isWanted(panel->get())) return panel->get();
    return nullptr;
}

template <class T>
void StorePanel::replace(WeakPtr<T>& part, T* by, int z) {
    if (has(part)) removeChild(part.get());
    part = by;
    addChild(by, z);
}

void StorePanel::loadBackgroundColor() {
    replace(backgroundColorLayer, ColorLayer::create({black, dimOpacity}, Stage::windowSize()), dimZ);
    backgroundColorLayer->setPosition(-Stage::safeArea().origin());
}

void StorePanel::loadBackground(std::string_view picture) {
    Sprite* sprite = Sprite::find(picture);
    if (!sprite || sprite->size().width == 0) {
        if (has(background)) removeChild(background.get());
        return;
    }
    const Size window = Stage::windowSize();
    replace(background, sprite, backgroundZ);
    fillRoom(*sprite, window);
    sprite->setPosition(window.middle() - Stage::safeArea().origin());
}

void StorePanel::loadSmallBackground(std::string_view picture) {
    replace(background, Sprite::create(picture), backgroundZ);
    background->setScale(windowScale);
    background->setPosition(panelSize.middle());
}

Sprite* StorePanel::makeBar(std::string_view picture) const {
    Sprite* bar = Sprite::create(picture);
    const float width = Stage::windowSize().width;
    bar->setScale(width / bar->size().width, deviceScale());
    bar->setX(width / 2 - Stage::safeArea().x);
    return bar;
}

// Stretches the outermost pixels of a bar to the edge of the window, beyond the safe area.
void StorePanel::extendBar(Sprite& bar, bool upwards) const {
    const Rect safe = Stage::safeArea();
    const float missing = (upwards ? Stage::windowSize().height - safe.top() : safe.y) / bar.scaleY();
    if (missing <= 0) return;
    const Size size = bar.size();
    Sprite* edge = Sprite::create(bar.texture(), {0, upwards ? 0 : size.height - 1, size.width, 1});
    edge->setScale(1, missing);
    bar.add(edge, {size.width / 2, upwards ? size.height + missing / 2 : -missing / 2});
}

void StorePanel::loadTopBar(std::string_view picture) {
    replace(topBar, makeBar(picture), barZ);
    topBar->setY(panelSize.height - sizeInParent(*topBar).height / 2);
    extendBar(*topBar, true);
}

void StorePanel::loadBottomBar(std::string_view picture) {
    replace(bottomBar, makeBar(picture), barZ);
    bottomBar->setY(sizeInParent(*bottomBar).height / 2);
    extendBar(*bottomBar, false);
}

void StorePanel::loadTitle(std::string_view text) {
    const bool onWindow = isSmallWindow && has(background);
    replace(titleLabel, createLabel(text, titleSize * windowScale), titleZ);
    titleLabel->setBox(
        {panelSize.width, has(topBar) ? sizeInParent(*topBar).height : scaled(titleBoxHeight)});
    titleLabel->setPosition(panelSize.width / 2, onWindow ? smallWindow().top() - smallTitleDrop * windowScale
                                                          : panelSize.height - scaled(titleDrop));
    titleLabel->setTextColor(black);
    if (onWindow) titleLabel->shrinkToFit({windowRibbonShare * smallWindow().width, 0});
}

void StorePanel::loadBarTitle(std::string_view text) {
    loadTitle(text);
    titleLabel->setFontSize(barTitleSize * windowScale);
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get(), ribbonOutline);
    titleLabel->shrinkToFit({ribbonRoom * windowScale, 0});
}

void StorePanel::loadWallet(int resource) {
    replace<Node>(wallet, Wallet::create(resource), titleZ);
    wallet->setScale(deviceScale());
    wallet->setPosition(panelSize.width - sizeInParent(*wallet).width - scaled(walletInset),
                        panelSize.height - scaled(titleDrop) - sizeInParent(*wallet).height / 2);
}

Rect StorePanel::smallWindow() const {
    const Size shown = sizeInParent(*background);
    return {background->x() - shown.width / 2, background->y() - shown.height / 2, shown.width, shown.height};
}

ImageItem* StorePanel::makeCloseButton(std::string_view picture) {
    ImageItem* button = createButton(picture);
    button->setName("close");
    button->setScale(windowScale);
    button->setTag(0);
    button->setCallback([this](MenuItem* sender) { crossCallBack(sender); });
    return button;
}

Menu* StorePanel::addAtCorner(ImageItem* button, Rect window) {
    Menu* menu = Menu::create({button});
    const Vec2 inset = button->size().middle() * button->scale() + scaled(closeInset, closeInset);
    menu->setPosition(window.x + inset.x, window.top() - inset.y);
    addChild(menu, closeZ);
    return menu;
}

void StorePanel::loadCrossButton(std::string_view picture) {
    const bool onWindow = isSmallWindow && has(background);
    if (crossMenu) crossMenu->removeFromParent();
    crossButton = makeCloseButton(picture);
    crossMenu = addAtCorner(crossButton.get(),
                            onWindow ? smallWindow() : Rect{0, 0, panelSize.width, panelSize.height});
}

void StorePanel::loadBackButton(std::string_view picture) {
    addAtCorner(makeCloseButton(picture), {0, 0, panelSize.width, panelSize.height});
}

void StorePanel::crossCallBack(MenuItem*) {
    playSound("market-cross.mp3");
    removeFromParentAndCleanup(true);
}

void StorePanel::backCallBack(MenuItem*) {
    removeFromParentAndCleanup(true);
}

void StorePanel::onTouchEnded(Touch* touch, Event*) {
    if (!touch || !isSmallWindow || !has(background)) return;
    if (!smallWindow().contains(toNode(touch->location()))) removeFromParentAndCleanup(true);
}

bool StorePanel::getPackOfferOnly() {
    return Settings::getBool(packOfferOnlyKey);
}

void StorePanel::setPackOfferOnly(bool only) {
    Settings::setBool(packOfferOnlyKey, only);
}
