#include "game/store/PiggyBankManager.h"

#include <algorithm>
#include <utility>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/campaign/AfterCelebration.h"
#include "game/data/Announcements.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/StoredTimer.h"
#include "game/data/Trade.h"
#include "game/store/PiggyBankHudAnimation.h"
#include "game/store/PiggyBankPanel.h"
#include "game/ui/AlertMark.h"
#include "game/ui/AlertView.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/HudColumns.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/RewardQueue.h"

namespace {

struct JarSize {
    int capacity, price;
};
constexpr JarSize sizes[] = {
    {50, 40}, {100, 80}, {200, 175}, {300, 250}, {PiggyBankManager::maximumGems, 400}};
constexpr int lastSizeIndex = static_cast<int>(std::size(sizes)) - 1;
constexpr StoredTimer period{"PiggyBankStartTime", 15 * daySeconds};
constexpr int shownZ = 12;             // above a battle's result and the end of a minigame
constexpr float evolutionSeconds = 3;  // until the evolved dragon is visible
constexpr float topBannerDrop = 52, lowBannerDrop = 262;
constexpr const char* bannerName = "piggy-bank-banner";
constexpr Vec2 buttonPigAt{0, 12}, buttonWordsAt{0, -32};

constexpr const char *gemsKey = "PiggyBankGems", *claimedKey = "PiggyBankIsClaim",
                     *countKey = "PiggyBankClaimCount";

WeakPtr<PiggyBankManager> instance;

void beginPeriod() {
    period.start();
    Settings::setInt(countKey, 0);
}

void announceFullJar(int capacity) {
    showAlert("Piggy Bank",
              localized("You have %@ gems in your piggy bank.\nYou can break the piggy bank.", capacity),
              {{"OK", PiggyBankManager::loadPiggyBankPanel}});
}

void showFilling(int before, const PiggyBankManager::Jar& jar, PiggyBankRewardType source) {
    if (!PiggyBankManager::isOnHud()) return;
    // A victory and the resulting level-up share one banner. Its tag stores the jar's gems before both.
    if (Node* earlier = hudNode()->childByName(bannerName)) {
        before = std::min(before, earlier->tag());
        earlier->removeFromParent();
    }
    Node* banner = PiggyBankHudAnimation::create(before, jar.gems, jar.capacity);
    banner->setName(bannerName);
    banner->setTag(before);
    // After a minigame the banner must not cover the end panel's title and the chest's close button.
    // Otherwise it is below the banners of daily tasks and the battle pass, and behind open panels, so that
    // it doesn't hide their names and tabs.
    const bool isMinigame = source == PiggyBankRewardType::minigameWin;
    banner->setY(Stage::safeArea().height - scaled(isMinigame ? topBannerDrop : lowBannerDrop));
    hudNode()->addChild(banner, isMinigame ? shownZ : PanelZ::overHub);
    if (!jar.isFull()) return;
    afterCelebration(
        *hudNode(), [jar, wait = source == PiggyBankRewardType::evolution ? evolutionSeconds : 0] {
            hudNode()->run(sequence(delay(wait), call([jar] { announceFullJar(jar.capacity); })));
        });
}

}  // namespace

PiggyBankManager* PiggyBankManager::sharedManager() {
    if (!instance) instance = make<PiggyBankManager>();
    return instance.get();
}

bool PiggyBankManager::isOnHud() {
    return instance && instance->parent();
}

bool PiggyBankManager::init() {
    loadPiggyBankGems();
    return Node::init();
}

PiggyBankManager::Jar PiggyBankManager::loadPiggyBankGems() {
    if (period.startTime() == 0) period.start();
    const int count = std::clamp(Settings::getInt(countKey), 0, lastSizeIndex);
    return {.gems = std::clamp(Settings::getInt(gemsKey), 0, sizes[count].capacity),
            .capacity = sizes[count].capacity,
            .price = sizes[count].price,
            .claimCount = count,
            .timeLeft = period.secondsLeft(),
            .isClaimed = Settings::getBool(claimedKey)};
}

void PiggyBankManager::addGemsInPiggyBankGems(int gems, PiggyBankRewardType source) {
    if (!PlayerState::currentUser || PlayerState::currentUser->level < TagManager::miniGameEnableLevel())
        return;
    Jar jar = loadPiggyBankGems();
    if (jar.isFull()) return;
    const int before = std::exchange(jar.gems, std::min(jar.gems + gems, jar.capacity));
    Settings::setInt(gemsKey, jar.gems);
    Trade::afterCommit([before, jar, source] { showFilling(before, jar, source); });
}

void addPiggyBankGemForLevel() {
    PiggyBankManager::addGemsInPiggyBankGems(1, PiggyBankRewardType::levelUp);
}

bool PiggyBankManager::breakJar() {
    const Jar jar = loadPiggyBankGems();
    return jar.isFull() && Trade::write([&] {
               Resources* resources = Resources::sharedManager();
               if (!resources->checkResourceAvailable(ResourceId::bucks, jar.price, false)) return false;
               resources->addResource(ResourceId::bucks, -jar.price, true);
               if (!RewardQueue::give({.resources = {ResourceId::bucks, jar.gems}, .isShownLater = true}))
                   return false;
               Settings::setInt(gemsKey, 0);
               Settings::setBool(claimedKey, false);
               Settings::setInt(countKey, jar.claimCount + 1);
               if (jar.claimCount == lastSizeIndex || period.isOver()) beginPeriod();
               return true;
           });
}

void PiggyBankManager::addMark(Node& button) {
    const auto update = [mark = addAlertMark(button, "pigMark")](float) {
        const Jar jar = loadPiggyBankGems();
        mark->setVisible(isOnHud() && jar.isFull() &&
                         Resources::sharedManager()->amountOfResource(ResourceId::bucks) >= jar.price);
    };
    update(0);
    button.schedule("mark", update, 1);
}

void PiggyBankManager::loadPiggyBankPanel() {
    // The panel shows the same as a waiting banner and may empty the jar, so the banner is removed.
    const Node* hud = hudNode();
    if (Node* banner = hud ? hud->childByName(bannerName) : nullptr) banner->removeFromParent();
    showOnHud(PiggyBankPanel::create(), shownZ);
}

Node* PiggyBankManager::loadHudButton() {
    ImageItem* button = PanelTexts::createButton(storePiggyBankPath + "hud-btn-back.png");
    button->setName("piggy-bank");
    button->setScale(deviceScale());
    button->setVisible(false);
    button->setCallback([](MenuItem*) { loadPiggyBankPanel(); });
    DesignCanvas& face = DesignCanvas::within(*button, button->middle(), 1);
    face.picture(storePiggyBankPath + "btn-piggy-bank-hud.png", {buttonPigAt})
        ->run(forever(sequence(rotateTo(0.2f, 30), rotateTo(0.2f, 0), delay(0.5f), scaleTo(0.2f, 1.2f),
                               scaleTo(0.2f, 1), delay(0.5f))));
    face.picture(storePiggyBankPath + "hud-btn-text.png", {buttonWordsAt});
    HudColumns::add(HudPlace::piggyBank, button);
    return button;
}
