#include "game/park/GameHud.h"

#include <mutex>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/files/Settings.h"
#include "engine/scene/Sprite.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/MessageRewards.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/park/StorePanels.h"
#include "game/pending/Ads.h"
#include "game/pending/Campaign.h"
#include "game/pending/Goals.h"
#include "game/pending/Store.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/PLOMMenu.h"
#include "game/ui/PLOMScoreBar.h"
#include "game/ui/ProductBody.h"
#include "game/ui/StorePanel.h"

namespace {

constexpr int barZ = 1;
constexpr float packChestScale = 0.8f, packChestDrop = 200, sideInset = 15, freeGemsInset = 15;
constexpr int packChestFigure = 6505, freeGemsFigure = 7659, rewardReveal = 3, packAndChestOffer = 105,
              freeGemsPanel = 27;
constexpr float callLaterSeconds = 1;
constexpr const char* pendingReveal = "RewardDetailsGacha";

}  // namespace

GameHud* GameHud::create() {
    return make<GameHud>();
}

GameHud* GameHud::current() {
    const GameApplication* application = GameApplication::sharedApplication();
    return application ? application->hud.get() : nullptr;
}

bool GameHud::init() {
    if (!Node::init()) return false;
    GameApplication::sharedApplication()->hud = this;
    setSize(Stage::safeArea().size());
    // The island is complete by the next frame.
    run(call([this] { callAfterLoad(); }));
    return true;
}

void GameHud::callAfterLoad() {
    addChild(PLOMScoreBar::sharedManager(), barZ);
    // The player left before he had seen all of his rewards.
    if (!Settings::getText(pendingReveal).empty()) loadStorePanel(rewardReveal);
    if (!DBMyBattle::isFistTime()) scheduleOnce(&GameHud::callAfterSomeTimes, callLaterSeconds);
    loadStaticButton();
    Goal::sharedManager()->findAllGoal();
    if (Settings::getInt("numberOfSessionPlayed") > 1) PLOMApplicationWrapper::checkNotification();
}

void GameHud::callAfterSomeTimes(float) {
    if (Goal::sharedManager()->currentGoals.empty()) loadDailyBonus();
    MessageRewards::sharedManager()->onFirebaseMessagingRewardCollected();
}

void GameHud::loadDailyBonus() {
    DailyBonusProductNode::sharedManager()->showBonusMenu();
}

// --- buttons ---

ImageItem* GameHud::addButton(std::string_view picture, float scale, std::function<void()> pressed) {
    ImageItem* button = PanelTexts::createButton(picture);
    button->setScale(scaled(scale));
    button->setCallback([pressed = std::move(pressed)](MenuItem*) { pressed(); });
    return button;
}

void GameHud::loadStaticButton() {
    ImageItem* packs = addButton(imagesButtonPath + "pack-chest-offer.png", packChestScale,
                                 [this] { openPackChestOffer(); });
    const Size shown = shownSize(*packs);
    Label* caption =
        StorePanel::createLabel(LocalizationManager::sharedManager()->getLocalizedString("PACKS"), 22);
    caption->setPosition(packs->middle().x, 12);
    StorePanel::addLabelShadow(caption);
    packs->addChild(caption, 20, "lblOfferInfo");
    if (GameApplication::sharedApplication()->isLowDevice) {
        Sprite* icon = Sprite::create(imagesButtonPath + "pack-chest-offer-icon.png");
        icon->setScale(0.85f);
        icon->setPosition(packs->middle() - Vec2{0, 13});
        packs->addChild(icon);
    } else {
        ProductBody* chest = ProductBody::create(packChestFigure, 1, false, skeletalAnimationOtherPath);
        chest->setScale(0.85f);
        chest->setPosition(packs->middle().x, 0);
        chest->startNewAnimation(0);
        packs->addChild(chest, 10);
    }
    Menu* menu = Menu::create({packs});
    menu->setPosition(size().width - shown.width / 2 - scaled(sideInset),
                      size().height - shown.height / 2 - scaled(packChestDrop));
    menu->setVisible(TagManager::getInAppEnabled() == 2);
    addChild(menu);
}

void GameHud::openPackChestOffer() {
    PLOMFirebaseManager::setCurrentScreen("GameHud_PackChest", "PackChestOffer");
    Sound::playEffect(soundPath + "click.mp3");
    GameApplication::sharedApplication()->offerSourceTag = "PackChestBtn";
    loadStorePanel(packAndChestOffer);
}

void GameHud::loadAdButton() {
    removeAdButton();
    ImageItem* button = addButton(vrnMapPath + "btn-map-freegems.png", 1, [this] { openFreeGems(); });
    button->setName("btnAdShow");
    if (GameApplication::sharedApplication()->isLowDevice) {
        Sprite* icon = Sprite::create(admobPath + "btn-free-gems.png");
        icon->setPosition(button->middle() + Vec2{-5, 5});
        button->addChild(icon);
    } else {
        const std::string number = std::to_string(freeGemsFigure);
        Skeleton* television =
            Skeleton::create(skeletalAnimationRigOtherPath + number + "/" + number + "a.json");
        television->play("1", true);
        television->setScale(0.5f);
        television->setPosition(button->middle());
        button->addChild(television);
    }
    const Size shown = shownSize(*button);
    freeGemsMenu = Menu::create({button});
    freeGemsMenu->setPosition(shown.width / 2 + scaled(freeGemsInset),
                              size().height - shown.height / 2 - scaled(packChestDrop));
    addChild(freeGemsMenu.get(), 0, "menuAdShow");
}

void GameHud::removeAdButton() {
    if (freeGemsMenu) freeGemsMenu->removeFromParent();
}

void GameHud::openFreeGems() {
    PLOMFirebaseManager::setCurrentScreen("GameHud_FreeGems", "AdViewPanel");
    PLOMFirebaseManager::sendAnalyticsEvent("gaeGamehudCommonAdBtn", "0", "0", 1);
    Sound::playEffect(soundPath + "get-free-gems.mp3");
    GameApplication::sharedApplication()->adSourceTag = "GameHudButton";
    loadStorePanel(freeGemsPanel);
}

void GameHud::closeExpandMenu() {}

// --- panels ---

void GameHud::loadStorePanel(int index) {
    GameHud* hud = current();
    const PanelEntry* panel = findPanel(index);
    if (!panel || !hud) return;
    if (!panel->create) {
        logLine("Panel {}, {}, is not built yet", index, panel->name);
        AlertView* alert =
            AlertView::create(panel->name, "This part of the island is not built yet.", nullptr);
        return alert->show();
    }
    if (Node* node = panel->create())
        if (!node->parent()) hud->addChild(node, panel->z);
}

void GameHud::resetScoreBar() {
    if (PLOMMenu* menu = PLOMMenu::sharedManager()) menu->removeMenu();
    PLOMScoreBar::sharedManager()->showStaticCenterMenu();
    Goal* goals = Goal::sharedManager();
    if (goals->currentGoals.empty()) return;
    goals->guidanceStep = 0;
    goals->goalFullStep();
}

void GameHud::showGameHud() {
    GameApplication* application = GameApplication::sharedApplication();
    if (!application->hudHidden || !application->hud) return;
    application->hudHidden = false;
    application->hud->setVisible(true);
}

void GameHud::checkNotification(int, const std::string&) {}

void GameHud::updateUserInfo(const std::string& className) {
    GameApplication* application = GameApplication::sharedApplication();
    if (!application) return;
    application->lastClassName = className;
    const auto user = PlayerState::currentUser;
    const int session = getTime() - Settings::getInt("sessionStartTimeStamp") + 1;
    for (const auto& [key, value] : {std::pair<const char*, std::string>{"LastClass", className},
                                     {"SessionDuration", std::to_string(session)},
                                     {"SelectedTool", std::to_string(application->gameState)},
                                     {"SelectedBattle", std::to_string(application->battleId)},
                                     {"UserLevel", std::to_string(user ? user->level : 0)}})
        PLOMApplicationWrapper::setString(key, value);
}
