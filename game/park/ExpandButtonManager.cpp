#include "game/park/ExpandButtonManager.h"

#include "engine/action/Action.h"
#include "engine/draw/Textures.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/ClipNode.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/Panels.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/PlayerState.h"
#include "game/park/GameHud.h"
#include "game/store/PiggyBankManager.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/Sounds.h"

namespace {

constexpr Size panelSize{70, 364};
constexpr float panelScale = 1.4f;  // makes its buttons large enough for a finger
constexpr float slideSeconds = 0.35f, buttonGap = 10, buttonsDrop = 25;

WeakPtr<ExpandButtonManager> manager;

void report(const char* event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 1);
}

}  // namespace

void ExpandButtonManager::prepareInterstitial() {
    if (PlayerState::hasPurchased() || PLOMFirebase::isInterstitialAdsAvailable3()) return;
    PLOMFirebase::initInterstitialAd3();
    PLOMFirebase::loadInterstitialAd3(Config::sharedManager()->admobInterstitialUnit3);
    report("gaeInterstitial_Load");
}

ExpandButtonManager* ExpandButtonManager::sharedManager() {
    return manager.get();
}

bool ExpandButtonManager::init() {
    manager = this;
    setRotation(-90);  // the picture is vertical, but the panel is shown horizontally
    return Node::init();
}

void ExpandButtonManager::onClose() {
    if (manager == this) manager = nullptr;
    Textures::dropUnused();
}

void ExpandButtonManager::showExpandPanel() {
    if (TouchDispatcher::isRepeatedTap()) return;
    if (isPanelOpen) return hideExpandPanel();
    isPanelOpen = true;
    loadContents();
    report("gaeEventBtn_GameHud_Open");
}

void ExpandButtonManager::loadContents() {
    removeAllChildren();  // including a panel that is still sliding away
    const Size size = panelSize * scaled(panelScale);
    setSize(size);
    clipNode = ClipNode::create({-size.width / 2, -size.height / 2, size.width, size.height});
    clipNode->setPosition(0, -size.height / 2);
    addChild(clipNode.get(), 1);

    panelSprite = Sprite::create(buttonExpandPanelPath + "btn-layer.png");
    panelSprite->setScale(scaled(panelScale));
    panelSprite->setPosition(0, size.height);
    panelSprite->run(easeSineIn(moveTo(slideSeconds, {0, 0})));
    clipNode->addChild(panelSprite.get());
    loadButtons();
}

void ExpandButtonManager::loadButtons() {
    struct Button {
        Shortcut which;
        const char* picture;
    };
    constexpr Button buttons[] = {{jigsaw, "btn-mini-game-jigsaw.png"},
                                  {rewardWheel, "btn-spin.png"},
                                  {ballJump, "ballJump.png"},
                                  {piggyBank, "btn-piggy-bank-hud.png"}};
    Menu* menu = Menu::create();
    for (const auto& [which, picture] : buttons) {
        if (which == piggyBank && !PiggyBankManager::isOnHud()) continue;
        ImageItem* button = PanelTexts::createButton(buttonExpandPanelPath + picture);
        button->setTag(which);
        button->setRotation(90);
        if (which == piggyBank) PiggyBankManager::addMark(*button);
        button->setCallback([this, shortcut = which](MenuItem*) { openShortcut(shortcut); });
        menu->addChild(button);
    }
    menu->alignInColumn(buttonGap);
    menu->setPosition(panelSprite->middle() - Vec2{0, buttonsDrop});
    panelSprite->addChild(menu);
}

void ExpandButtonManager::hideExpandPanel() {
    isPanelOpen = false;
    if (!panelSprite) return;
    panelSprite->stopAllActions();
    panelSprite->run(sequence(easeSineIn(moveTo(slideSeconds, {0, sizeInParent(*panelSprite).height})),
                              call([this] { removeAllChildren(); })));
}

void ExpandButtonManager::openShortcut(Shortcut which) {
    switch (which) {
        case jigsaw:
            return GameHud::jigsawButtonCallBack();
        case rewardWheel:
            report("gaeSpinBtn_GameHud");
            playSound("spin-button.mp3");
            return loadStorePanel(Panel::rewardWheel);
        case ballJump:
            return GameHud::staticButtonCallBack(GameHud::Button::ballJump);
        case piggyBank:
            playSound("piggy-bank.mp3");
            return PiggyBankManager::loadPiggyBankPanel();
    }
}
