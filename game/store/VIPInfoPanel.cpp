#include "game/store/VIPInfoPanel.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/Resources.h"
#include "game/store/VIPCards.h"
#include "game/ui/AlertView.h"
#include "game/ui/CardList.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/EditNamePanel.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr const char* askedKey = "vipPanelEditNameCount";
constexpr const char* standardName = "Player1";
constexpr int avatarCount = 12;
constexpr const char* cheatReward = "1,9000000;2,9000000;4,1000000;3,1000000";

constexpr uint8_t dimOpacity = 204;
constexpr float headerHeight = 330;
constexpr CardList::Grid grid{.rowHeight = 408, .columnDistance = 312, .enlargesCards = true};

// Relative to the middle of the upper edge.
constexpr Vec2 avatarAt{-225, -178}, pencilAt{-112, -135}, nameFieldAt{65, -135};
constexpr float avatarWidth = 130;
constexpr TextPlace nameText{{-75, -135}, 26, {280, 0}, HAlign::left};
constexpr PicturePlace levelStar{{-112, -208}, 66};
constexpr TextPlace playerLevel{{-112, -210}, 24, {40, 0}}, experienceText{{-112, -250}, 18, {150, 0}};
constexpr Vec2 pointsBarAt{160, -208}, shieldAt{20, -212}, stripAt{0, -292}, getVipAt{210, -292};
constexpr float shieldScale = 0.7f, getVipScale = 0.85f;
constexpr TextPlace pointsText{{170, -208}, 20, {190, 0}},
    stillNeeded{{-295, -292}, 22, {410, 0}, HAlign::left};
// Relative to the shield's centre.
constexpr TextPlace shieldWord{{0, 5}, 24}, shieldNumber{{0, -27}, 44};

void report(const char* event, const char* parameter = "0") {
    PLOMFirebaseManager::sendAnalyticsEvent(event, parameter, "0", 1);
}

std::string vipName(int level) {
    return "VIP " + std::to_string(level + 1);
}

int avatarNumber() {
    const int stored = Settings::getInt(profileAvatarKey);
    if (stored < 1 || stored > avatarCount) Settings::setInt(profileAvatarKey, 1);
    return Settings::getInt(profileAvatarKey);
}

void loadSxpBar(DesignCanvas& header) {
    const DBUserInfo& player = *PlayerState::currentUser;
    if (!PlayerState::levelsFollowCampaign) {
        header.bar(imagesResourceBarPath + "xp-bar-frame.png", imagesResourceBarPath + "xp-bar-progress.png",
                   experienceText.at, percentageOf(player.levelExperience, player.levelExperienceSpan));
        header.text(NumberTexts::getStringFromValue(std::max(0, player.levelExperience)) + "/" +
                        NumberTexts::getStringFromValue(player.levelExperienceSpan),
                    experienceText);
    }
    header.picture(imagesResourceBarPath + "xpr.png", levelStar);
    header.text(std::to_string(player.level), playerLevel);
}

// For testers: certain player names, set in the build's configuration, grant resources or complete battles.
void applyTesterName() {
    if (GameApplication::isCheatProfile()) Resources::sharedManager()->addResource(cheatReward);
    const std::string& code = Config::sharedManager()->campaignJumpProfile;
    const auto pieces = componentsSeparatedByWord(toLowerString(Settings::getText(profileNameKey)), "-");
    if (!code.empty() && pieces.size() == 2 && pieces[0] == code && toInt(pieces[1], -1) >= 0)
        MapData::setCompleteMapDataToBattle(toInt(pieces[1]), true);
}

}  // namespace

bool VIPInfoPanel::init() {
    if (!initWithTouch()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadBackground(imagesVIPPath + "bg-vip-panel.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Player Profile");
    const bool isOffered = TagManager::getPurchaseVIPType() == 1;
    if (isOffered) report("gaePurchaseVIP_Show", "PurchaseVIP");
    if (isOffered || VIPStatus::isPurchaseVIPactivated()) offerCards = 1;
    loadTableView();
    DesignCanvas& header = addHeader();
    loadLevelInfo(header);
    loadSxpBar(header);
    loadProfile();
    loadProfileEdit();
    report("gaeVIPInfoPanel");
    PLOMFirebaseManager::setCurrentScreen("PlayerProfile", "VIPInfoPanel");
    return true;
}

DesignCanvas& VIPInfoPanel::addHeader() {
    DesignCanvas& header = DesignCanvas::addTo(*this, {panelSize.width / 2, panelSize.height});
    header.setScale(scaled(CardList::growth()));
    return header;
}

// --- the VIP levels ---

void VIPInfoPanel::loadTableView() {
    const Size view{panelSize.width, panelSize.height - scaled(headerHeight * CardList::growth())};
    list = add(CardList::create(view, grid, [this](int position) { return makeCard(position); }), {}, 1);
    list->showCards(offerCards + static_cast<int>(DBVIPInfo::loadAllVIPInfo().size()));
}

Node* VIPInfoPanel::makeCard(int position) {
    const int index = position - offerCards;
    if (index < 0) return VIPCards::makeOfferCard([this] { offerPurchaseVIP(); }, [this] { list->reload(); });
    const DBVIPInfo& level = DBVIPInfo::loadAllVIPInfo()[index];
    return VIPCards::makeLevelCard(level, index, [this, &level] { explainLevel(level); });
}

void VIPInfoPanel::loadLevelInfo(DesignCanvas& header) {
    const int points = VIPStatus::getVIPPoint();
    const DBVIPInfo* next = VIPStatus::nextLevel();
    header.bar(imagesVIPPath + "vip-progress-bar-back.png", imagesVIPPath + "vip-progress-bar.png",
               pointsBarAt, next ? percentageOf(points, next->vip_reach_points) : 0);
    header.text(std::to_string(points) + (next ? "/" + std::to_string(next->vip_reach_points) : ""),
                pointsText);

    ImageItem* shield =
        header.button({.name = "vip-status", .picture = imagesVIPPath + "vip-status-bar.png", .at = shieldAt},
                      [this] { showOwnLevel(); });
    shield->setScale(shieldScale);
    DesignCanvas& face = DesignCanvas::within(*shield, shield->middle(), 1);
    face.text("VIP", shieldWord);
    face.text(std::to_string(VIPStatus::getVIPLevel() + 1), shieldNumber);
    if (!next) return;

    header.picture(imagesVIPPath + "middle-bar-vip.png", {stripAt});
    header.text(localized("Buy %@ more Gems to reach the next VIP", next->vip_reach_points - points),
                stillNeeded);
    if (!TagManager::isStoreOpen()) return;
    const ButtonLook getVip{.name = "get-vip",
                            .picture = storeProductUpdatePath + "btn-update.png",
                            .title = "Get VIP",
                            .at = getVipAt};
    header
        .button(getVip,
                [this] {
                    goToMarket();
                    report("gaeVIPInfoPanel_GetVIP");
                })
        ->setScale(getVipScale);
}

void VIPInfoPanel::showOwnLevel() {
    const int level = VIPStatus::getVIPLevel();
    const auto& levels = DBVIPInfo::loadAllVIPInfo();
    const auto own = std::ranges::find(levels, level, &DBVIPInfo::vip_id);
    if (level > 0 && own != levels.end())
        return list->scrollToCard(offerCards + static_cast<int>(own - levels.begin()));
    playSound("click");
    showAlert(vipName(level), "Increase your VIP level to get exciting VIP benefits.");
}

void VIPInfoPanel::explainLevel(const DBVIPInfo& level) {
    playSound("click");
    const int missing = level.vip_reach_points - VIPStatus::getVIPPoint();
    std::vector<AlertButton> buttons;
    if (TagManager::isStoreOpen()) buttons = {{"Go To Market", [this] { goToMarket(); }}};
    showAlert(vipName(level.vip_id),
              localized("Buy at least %@ Gems to reach VIP %@", missing, level.vip_id + 1), buttons, this);
}

void VIPInfoPanel::goToMarket() {
    close();
    loadStorePanel(Panel::resourceMarket);
}

// --- the purchased day of VIP ---

static bool canPayPurchaseVIP() {
    if (Resources::sharedManager()->checkResourceAvailable(VIPStatus::getPurchaseVIPPrice(), false))
        return true;
    showAlert("Activate VIP!", "You do not have enough resources to activate this VIP.");
    return false;
}

void VIPInfoPanel::offerPurchaseVIP() {
    if (!canPayPurchaseVIP()) return;
    report("gaePurchaseVIP_Clicked");
    showAlert("VIP always gets extra!",
              localized("Get +%@ extra Gems after watching videos \n & \n also get extra battle rewards.\n "
                        "Activate this VIP for %@ Gems.",
                        VIPStatus::purchaseVIPVideoReward, VIPStatus::purchaseVIPGems),
              {{"ACTIVATE", [this] { activePurchaseVIP(); }}}, this);
}

void VIPInfoPanel::activePurchaseVIP() {
    if (!canPayPurchaseVIP() || !VIPStatus::activatePurchaseVIP()) return;
    playSound("coin");
    report("gaePurchaseVIP_Activated");
    list->reload();
}

// --- name and avatar ---

void VIPInfoPanel::loadProfile() {
    if (profile) profile->removeFromParent();
    DesignCanvas& canvas = addHeader();
    profile = &canvas;
    const auto edit = [this] {
        playSound("click");
        editProfile();
    };
    const std::string face =
        imagesCardGameAvatarPath + "player-profile-" + std::to_string(avatarNumber()) + ".png";
    fitWidth(*canvas.button({.name = "avatar", .picture = face, .at = avatarAt}, edit), avatarWidth);
    canvas.button(
        {.name = "edit-name", .picture = imagesStorePath + "btn-edit-profile-name.png", .at = pencilAt},
        edit);
    canvas.button(
        {.name = "name", .picture = imagesStorePath + "edit-player-name-transperant.png", .at = nameFieldAt},
        edit);
    canvas.text(localized("Name:") + " " + Settings::getText(profileNameKey, standardName), nameText);
}

// Opens the name editor automatically, once, if the player hasn't chosen a name yet.
void VIPInfoPanel::loadProfileEdit() {
    if (Settings::getText(profileNameKey, standardName) != standardName || Settings::getInt(askedKey) >= 1)
        return;
    Settings::setInt(askedKey, 1);
    editProfile();
}

void VIPInfoPanel::textFieldEvent(engine::TextField* field, engine::TextField::Event event) {
    using Typing = engine::TextField::Event;
    if (event == Typing::inserted || event == Typing::deleted) typedName = field->text();
    if (event == Typing::detached && !typedName.empty()) Settings::setText(profileNameKey, typedName);
}

void VIPInfoPanel::editProfile() {
    EditNamePanel::loadPanel(whileAlive(this, [this] {
        loadProfile();
        applyTesterName();
    }));
}
