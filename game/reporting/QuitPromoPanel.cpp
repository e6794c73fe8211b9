#include "game/reporting/QuitPromoPanel.h"

#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/sound/Sound.h"
#include "game/ads/AdsManager.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PromoHelpers.h"
#include "game/reporting/PromoTableView.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr const char* panelName = "QuitPromoPanel";

// Relative to the centre of the page.
constexpr Size pageSize{640, 960};
constexpr PicturePlace storeBadge{{-230, 425}, 160};
constexpr TextPlace heading{{85, 425}, 44, {430, 0}}, question{{0, -325}, 32, {600, 0}};
constexpr Vec2 upperRow{0, 212}, lowerRow{0, -120}, quitPlace{-145, -410}, stayPlace{145, -410};
constexpr float answerScale = 0.85f, answerSize = 46;

// The page with a single game.
constexpr Color3B paper{255, 254, 253};
constexpr Size logoWindow{600, 400};
constexpr Vec2 logoPlace{0, 170}, installPlace{0, -220};
constexpr PicturePlace freeBadge{{-225, 295}, 150}, gameIcon{{-220, -110}, 120}, storeLogo{{200, -110}, 180};
constexpr TextPlace gameName{{-145, -110}, 36, {240, 0}, HAlign::left};
constexpr float installScale = 1.4f, installSize = 28;

void report(const std::string& event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 0);
}

}  // namespace

bool QuitPromoPanel::init(Shows shows) {
    AdsManager::sharedManager();  // created first, so that this panel is recorded as the last class
    if (!initWithTouch()) return false;
    setName(panelName);
    isMultiple = shows == Shows::allGames;
    DesignCanvas& sheet = DesignCanvas::fitInto(*this, pageSize, panelSize);
    DesignCanvas& page = DesignCanvas::within(sheet, pageSize.middle());
    if (isMultiple)
        loadMoreGameType(page, panelSize.width / sheet.scale());
    else
        loadDefault(page);
    page.picture(storeQuitPanelPath + (isMultiple ? "google-play2.png" : "google-play.png"), storeBadge);
    addText(page, "Try A New Game", heading);
    loadOtherButtons(page);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeQuitPromo_Open");
    PromoHelpers::reportOpening(panelName, panelName);
    return true;
}

// Pauses the open panels, so that the player doesn't lose a minigame meanwhile.
void QuitPromoPanel::onEnter() {
    for (Node* sibling : parent()->children())
        if (sibling->z() < z() && dynamic_cast<StorePanel*>(sibling)) Stage::pauseWhileOpen(*sibling, *this);
    Sound::pauseAllEffects();
}

void QuitPromoPanel::onClose() {
    Sound::resumeAllEffects();
}

void QuitPromoPanel::addText(DesignCanvas& page, std::string_view words, const TextPlace& place) const {
    isMultiple ? page.text(words, place) : page.darkText(words, place);
}

void QuitPromoPanel::loadMoreGameType(DesignCanvas& page, float width) {
    report("gaeExitCrossPromoMultiple");
    loadBackground(storePath + "bg-quit-promo.png");
    page.add(PromoTableView::create(width, AdsManager::sharedManager()->adsList, {}), upperRow);
    page.add(PromoTableView::create(width), lowerRow);
}

void QuitPromoPanel::loadDefault(DesignCanvas& page) {
    report("gaeExitCrossPromo");
    add(ColorLayer::create({paper, 255}, Stage::windowSize()), -Stage::safeArea().origin(), -1);
    // Only a game with an animated title can fill the page.
    PromoList games = AdsManager::sharedManager()->rewardAdsList;
    std::erase_if(games, [](const PromoEntry& game) { return !CrossPromoUnit::create(game).hasLogo(); });
    if (games.empty()) return;
    const CrossPromoUnit unit = CrossPromoUnit::create(games[Random::system() % games.size()]);
    page.add(PromoHelpers::createLogoWindow(unit, logoWindow), logoPlace);
    page.picture(storeQuitPanelPath + "free.png", freeBadge);
    page.picture(imagesAdsCrossPromoPath + unit.logoImage, gameIcon);
    page.darkText(unit.title, gameName);
    page.picture(storeQuitPanelPath + "play-store-logo.png", storeLogo);
    addButton(page,
              {.name = "install",
               .picture = storeQuitPanelPath + "downlod-btn.png",
               .title = PromoHelpers::invitation(unit.packageId),
               .titleSize = installSize,
               .at = installPlace,
               .scale = installScale},
              [package = unit.packageId] {
                  AdsManager::openURLAds(package, "QuitPromoExit");
                  report("gaeExitDownload");
              });
}

void QuitPromoPanel::loadOtherButtons(DesignCanvas& page) {
    addText(page, "DO YOU WANT TO QUIT THIS GAME?", question);
    for (const bool quit : {true, false})
        addButton(page,
                  {.name = quit ? "quit" : "close",
                   .picture = storeQuitPanelPath + "yes-no-btn.png",
                   .title = quit ? "Yes" : "No",
                   .titleSize = answerSize,
                   .at = quit ? quitPlace : stayPlace,
                   .scale = answerScale},
                  [this, quit] { ExitCallBack(quit); });
}

void QuitPromoPanel::ExitCallBack(bool quit) {
    report(std::string(quit ? "gaeExitYes" : "gaeExitNo") + (isMultiple ? "Multiple" : ""));
    close();
    if (!quit) return;
    pauseSession();
    Stage::end();
}
