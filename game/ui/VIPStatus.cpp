#include "game/ui/VIPStatus.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/Announcements.h"
#include "game/data/Resources.h"
#include "game/data/StoredTimer.h"
#include "game/data/Trade.h"
#include "game/ui/HudColumns.h"
#include "game/ui/Layout.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/Sounds.h"

namespace {

constexpr const char *pointsKey = "VIPPoint", *levelKey = "VIPLevel", *unannouncedKey = "VIPPointsNotShown";
constexpr StoredTimer purchasedVIP{"purchaseVIPTime", VIPStatus::purchaseVIPHours * 3600};

constexpr float buttonNumberSize = 30, buttonNumberRise = 2;
constexpr float badgeWordSize = 28, badgeWordRise = 7, badgeNumberSize = 46, badgeNumberRise = -26,
                timedBadgeScale = 1.5f;

WeakPtr<VIPStatus> instance;

int lootPercentage(int resource) {
    const int level =
        VIPStatus::isPurchaseVIPactivated() ? VIPStatus::purchaseVIPLootLevel : VIPStatus::getVIPLevel();
    const DBVIPInfo* info = level == 0 ? nullptr : VIPStatus::getVIPInfoForLevel(level);
    if (!info) return 0;
    for (const auto& [type, percent] : ResourceList(info->battle_reward))
        if (type == resource) return percent;
    return 0;
}

}  // namespace

VIPStatus* VIPStatus::sharedManager() {
    if (!instance) instance = make<VIPStatus>();
    return instance.get();
}

bool VIPStatus::init() {
    if (!Node::init()) return false;
    updateUserInfo("VIPStatus");
    loadHudButton();
    return true;
}

int VIPStatus::getVIPLevel() {
    return Settings::getInt(levelKey);
}

int VIPStatus::getVIPPoint() {
    return Settings::getInt(pointsKey);
}

void VIPStatus::setVIPPoint(int points) {
    Settings::setInt(pointsKey, getVIPPoint() + points);
    Settings::setInt(unannouncedKey, unannouncedPoints() + points);
    setVIPLevel();
    Trade::afterCommit(showResources);
}

int VIPStatus::unannouncedPoints() {
    return Settings::getInt(unannouncedKey);
}

void VIPStatus::announcePoints() {
    const int gained = unannouncedPoints();
    Settings::setText(vipPointsShowKey, ResourceList(getVIPPoint() - gained, gained).text());
    Settings::setInt(unannouncedKey, 0);
}

void VIPStatus::setVIPLevel() {
    const int level = getVIPPoint() == 0 ? 0 : vipLevelCalculate(getVIPPoint());
    if (level == getVIPLevel()) return;
    Settings::setInt(levelKey, level);
    Trade::afterCommit([] {
        if (instance) instance->loadHudButton();
    });
}

int VIPStatus::vipLevelCalculate(int points) {
    int level = 0;
    for (const DBVIPInfo& info : DBVIPInfo::loadAllVIPInfo()) {
        if (info.vip_reach_points > points) break;
        level = info.vip_id;
    }
    return level;
}

const DBVIPInfo* VIPStatus::getVIPInfoForLevel(int level) {
    const auto& levels = DBVIPInfo::loadAllVIPInfo();
    const auto found = std::ranges::find(levels, level, &DBVIPInfo::vip_id);
    return found == levels.end() ? nullptr : &*found;
}

// --- benefits ---

int VIPStatus::getVIPVideoAdsReward() {
    if (isPurchaseVIPactivated()) return purchaseVIPVideoReward;
    return getVIPLevel() == 0 ? 0 : getVIPVideoAdsRewardForVIPLevel(getVIPLevel());
}

int VIPStatus::getVIPBattleEnergy() {
    const DBVIPInfo* info = getVIPLevel() == 0 ? nullptr : getVIPInfoForLevel(getVIPLevel());
    return info ? info->battle_energy : 0;
}

int VIPStatus::getVIPCoinLootPercentage() {
    return lootPercentage(ResourceId::coins);
}

int VIPStatus::getVIPFoodLootPercentage() {
    return lootPercentage(ResourceId::foods);
}

// --- the purchased day of VIP ---

ResourceList VIPStatus::getPurchaseVIPPrice() {
    return {ResourceId::bucks, purchaseVIPGems};
}

bool VIPStatus::canPurchaseVIP() {
    return TagManager::getPurchaseVIPType() == 1 && getVIPLevel() == 0;
}

// A day that was bought continues even when VIP is no longer sold.
int VIPStatus::getPurchaseVIPactivatedRemainingTime() {
    return getVIPLevel() == 0 ? purchasedVIP.secondsLeft() : 0;
}

bool VIPStatus::activatePurchaseVIP() {
    return canPurchaseVIP() && !isPurchaseVIPactivated() &&
           Trade::pay(getPurchaseVIPPrice(), {"PurchaseVIP"}, [] { purchasedVIP.start(); });
}

// --- display ---

void VIPStatus::loadHudButton() {
    if (hudMenu) hudMenu->removeFromParent();
    ImageItem* button = PanelTexts::createButton(imagesVIPPath + "btn-vip-hud.png");
    button->setName("vip");
    button->setScale(deviceScale());
    button->setCallback([](MenuItem*) {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeVIPInfoPanel_ScoreBar", "0", "0", 1);
        playSound("click");
        loadStorePanel(Panel::profile);
    });
    PanelWidgets::addButtonLowerText(button, std::to_string(getVIPLevel() + 1), buttonNumberSize,
                                     button->middle() + Vec2{0, buttonNumberRise});
    PanelTexts::addLabelOutline(button->child<Label>("lblLowerText"));
    addNamePlate(*button, "VIP");
    hudMenu = HudColumns::add(HudPlace::vip, button);
}

Node* VIPStatus::getVIPStatusIcon() {
    const bool isTimed = isPurchaseVIPactivated();
    Sprite* badge = Sprite::create(imagesVIPPath + (isTimed ? "vip_extra_bar.png" : "vip-status-bar.png"));
    const auto write = [badge](const std::string& text, float size, float rise) {
        PanelTexts::addLabelShadow(
            badge->add(PanelTexts::createLabel(text, size), badge->middle() + Vec2{0, rise}));
    };
    write("VIP", badgeWordSize, isTimed ? 0 : badgeWordRise);
    if (isTimed)
        badge->setScale(timedBadgeScale);
    else
        write(std::to_string(getVIPLevel() + 1), badgeNumberSize, badgeNumberRise);
    return badge;
}
