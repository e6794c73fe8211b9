#include "game/campaign/ResultOffers.h"

#include <utility>

#include "engine/scene/ProgressBar.h"
#include "game/Panels.h"
#include "game/ads/RWINTAdsManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/campaign/AfterCelebration.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/JumpChestPopUp.h"
#include "game/campaign/ResultRoulette.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/DBUserInfo.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float offerDrop = 235, offerSpread = 152, slideSeconds = 0.5f, countdownSeconds = 5;
constexpr float captionSize = 24, captionDrop = 24, captionWidth = 290;
constexpr Vec2 twicePlace{72, 42};  // relative to the button's centre
constexpr float twiceSize = 36, twiceTurn = 12;
constexpr Color4B twiceOutline{190, 30, 40};
// The notice shown without a connection. It rises over the wheel, so that the reward stays visible.
constexpr float noVideoDrop = 270, noVideoRise = 70;

constexpr int extraGems = 12, extraGemsShownOffline = 6, gemChestFigure = 7634, extraGemsSourceKind = 1;
constexpr float gemsPaidSeconds = 3.1f;

constexpr int chestPopUpOn = 1;
constexpr float victorySeconds = 2;  // gives the player time to see the reward before the chests open

using namespace ResultAds;

int playerLevel() {
    return PlayerState::currentUser->level;
}

// The reveal pays twice the number on the button, with or without a connection.
void addTwiceMark(Node& button) {
    Label* mark = button.add(PanelTexts::createLabel("x2", twiceSize), button.middle() + twicePlace, 1);
    PanelTexts::addLabelOutline(mark, twiceOutline);
    mark->setRotation(twiceTurn);
}

}  // namespace

bool ResultOffers::init(FightWinLoose& ofScreen) {
    screen = &ofScreen;
    return Node::init();
}

// Only every second victory has an offer.
void ResultOffers::loadAdWachBtn() {
    screen->loadCrossButton();
    if (screen->result.mode() == BattleType::Tournament) {
        ColosseumFakePlayerManager* tournaments = ColosseumFakePlayerManager::sharedManager();
        screen->adWatchOffered = tournaments->getCompletedStagesOfGroup(tournaments->currentGroup) % 2 == 0;
        if (screen->adWatchOffered && screen->adsType != interstitialsOnly) loadExtraGemsButton();
        return;
    }
    screen->adWatchOffered = playerLevel() % 2 != 0;
    if (!screen->adWatchOffered || playerLevel() < TagManager::getAdStartBattleLevel()) return;
    if (TagManager::getPGBoardInCampaignBattleType() == campaignChests ||
        offerKeyChestBoard(PGBoard::CallFrom::campaign))
        return;
    if (TagManager::getChestPopupType() == chestPopUpOn)
        openAfterVictory(
            [] { JumpChestPopUp::loadJumpChestPopUp(nullptr, JumpChestPopUp::CallFrom::battle); });
}

// Opens chests above the result screen. If the player has already claimed the reward by then, they open after
// the level-up.
void ResultOffers::openAfterVictory(std::function<void()> openChests) const {
    Node* wait = hudNode()->add(Node::create(), {});  // on the HUD, because it must outlive the result screen
    wait->setName(comingChestsName);
    const auto open = [wait, openChests = std::move(openChests)] {
        wait->removeFromParent();
        openChests();
    };
    wait->run(sequence(delay(victorySeconds), call([=, result = screen] {
                           if (result && !result->isClaimed()) return open();
                           afterCelebration(*wait, open);
                       })));
}

void ResultOffers::loadAdWatchBtn2() {
    screen->loadCrossButton();
    const int battle = screen->result.mapData->currentBattleId(),
              adStart = TagManager::getAdStartBattleLevel();
    screen->adWatchOffered = battle % 2 != 0;
    if (screen->adsType == interstitialsOnly) return;
    if (screen->adWatchOffered && battle >= adStart) loadExtraGemsButton();
    if (!screen->adWatchOffered && playerLevel() >= adStart)
        offerKeyChestBoard(PGBoard::CallFrom::secondCampaign);
}

void ResultOffers::loadAdsStatus() {
    if (screen->adsType == interstitialsOnly ||
        (screen->adsType == interstitialWithoutOffer && !screen->adWatchOffered))
        screen->showInterstitialAdAfterDelay();
}

bool ResultOffers::offerKeyChestBoard(PGBoard::CallFrom callFrom) {
    const int type = TagManager::getPGBoardInCampaignBattleType();
    if (!(type == boardEverySecondLevel && playerLevel() % 2 == 1) &&
        !(type == boardEveryFourthLevel && playerLevel() % 4 == 1))
        return false;
    openAfterVictory([callFrom] {
        if (PGBoard::getUnlockedKeysAmount() < PGBoard::maxKeys)
            PGBoard::setUnlockedKeysAmount(PGBoard::maxKeys);
        PGBoard::loadPGBoardPanel(callFrom);
    });
    return true;
}

// --- videos ---

void ResultOffers::showVideoAds() {
    if (!screen->result.isWon || !RewardedVideo::isReady()) return;
    GameApplication::sharedApplication()->adSourceKind = extraGemsSourceKind;
    RewardedVideo::show(screen.get(), {.source = "FightWinLoose-AutoShow"}, [this] { payAwaitedReward(); });
}

void ResultOffers::provideContentForRWInt(const std::string&) {
    if (RWINTAdsManager::sharedManager()->getIsRewarded()) payAwaitedReward();
}

std::function<void()> ResultOffers::awaitReward(std::function<void()> reward) {
    awaitedReward = std::move(reward);
    return [this] { payAwaitedReward(); };
}

void ResultOffers::payAwaitedReward() {
    if (const auto reward = std::exchange(awaitedReward, nullptr)) reward();
}

// --- extra gems ---

// Replaces the claim button; to claim without the video the player uses the cross.
void ResultOffers::loadExtraGemsButton() {
    const bool isOnline = RewardedVideo::isOnline();
    ImageItem* button = PanelWidgets::createButtonForAds(isOnline ? extraGems : extraGemsShownOffline);
    button->setName("BtnClaimAd");
    button->setCallback([this](MenuItem*) { adButtonCallBack(); });
    pulse(*button);
    addTwiceMark(*button);
    const Vec2 captionPlace{button->middle().x, -captionDrop};
    if (isOnline) {
        Label* caption =
            button->add(PanelTexts::createLabel("Extra by Watching ads", captionSize), captionPlace);
        PanelTexts::addLabelOutline(caption);
        caption->shrinkToFit({captionWidth, 0});
    } else {
        button->add(Sprite::create(admobPath + "offline-ads-fight-win-text.png"), captionPlace);
    }
    adMenu = add(Node::create(), screen->lowerPlace(0, -offerDrop));
    adMenu->setScale(deviceScale() * screen->growth());
    adMenu->add(Menu::create({button}), {});
    screen->slideIn(*adMenu);
    screen->panelMenu->setVisible(false);
    if (TagManager::getAdViewBtnWithProgressBarEnable()) loadCountdownRing();
}

void ResultOffers::loadCountdownRing() {
    ProgressBar* ring =
        adMenu->add(ProgressBar::create(Sprite::create(admobPath + "btn-ads-fight-win-progress.png")), {});
    ring->setRadial(true);
    ring->run(
        sequence(progressFromTo(countdownSeconds, 100, 0), call([this] { offerNoThanks(); }), removeSelf()));
}

void ResultOffers::offerNoThanks() {
    if (screen->isClaimed() || !adMenu->visible()) return;
    ImageItem& claim = *screen->claimButton;
    claim.stopAllActions();
    claim.setColor(white);
    claim.setNormalPicture(Sprite::create(buttonPath + "btn-fight-win-no-thanks.png"));
    screen->claimIsNoThanks = true;
    screen->panelMenu->setVisible(true);
    // Two buttons side by side only fit at their normal size.
    screen->panelMenu->run(
        together(moveTo(slideSeconds, screen->place(-offerSpread, -offerDrop)), scaleTo(slideSeconds, 1)));
    adMenu->run(together(moveTo(slideSeconds, screen->place(offerSpread, -offerDrop)),
                         scaleTo(slideSeconds, deviceScale())));
}

void ResultOffers::adButtonCallBack() {
    const bool isTournament = screen->result.mode() == BattleType::Tournament;
    if (RewardedVideo::isReady()) playSound("habitat-build-finish");
    GameApplication::sharedApplication()->adSourceKind = extraGemsSourceKind;
    adMenu->setVisible(false);
    screen->panelMenu->setVisible(false);
    const auto shown = RewardedVideo::show(
        screen.get(),
        {.source = isTournament ? "FightWinLooseTournament" : "GetGemsDodoRaroFightWinLoose",
         .event = isTournament ? "" : "gaeAdViewPanel_GetGemsDodoRaroFightWinLoose",
         .skipped = [this] { screen->buttonCallForWinLoose(ResultButton::claim); },
         .otherwise = RewardedVideo::Otherwise::ownVideo,
         .ownSource = "FightWinLoose",
         .ownReward = [this] { payExtraGems(false); },
         .ownGems = extraGems},
        awaitReward([this, isTournament] { payExtraGems(!isTournament); }));
    if (shown == RewardedVideo::Shown::nothing) adMenu->setVisible(true);
}

void ResultOffers::payExtraGems(bool claimsToo) {
    awaitedReward = nullptr;
    if (claimsToo) screen->buttonCallForWinLoose(ResultButton::claim);
    if (!screen->isClaimed()) {
        screen->claimButton->setNormalPicture(Sprite::create(buttonPath + "btn-fight-win-collect.png"));
        screen->claimIsNoThanks = false;
        screen->panelMenu->stopAllActions();
        screen->panelMenu->setPosition(screen->lowerPlace(0, -offerDrop));
        screen->panelMenu->setScale(screen->growth());
        screen->panelMenu->setVisible(true);
    }
    RewardedVideo::revealGems(extraGems, gemChestFigure);
    run(sequence(delay(gemsPaidSeconds), call([this] { screen->updateScoreBar(); })));
}

// --- the doubled reward ---

void ResultOffers::showVideoAdsBattleCampaign() {
    showDoubleVideo("FightWinLoose", "gaeAdViewPanel_FightWinLoose");
}

void ResultOffers::showVideoAdsBattleCampaign2() {
    showDoubleVideo("DodoRaroFightWinLoose", "gaeAdViewPanel_DodoRaroFightSinLoose");
}

void ResultOffers::showDoubleVideo(const char* source, const char* event) {
    const float start = (screen->lowerPlace(0, -noVideoDrop) - screen->middle()).y / deviceScale();
    const auto shown =
        RewardedVideo::show(screen.get(),
                            {.source = source,
                             .event = event,
                             .rewardTiming = RewardedVideo::RewardTiming::onEveryClose,
                             .notice = {{white, 30, start, noVideoRise}, "Connect to internet"}},
                            awaitReward([this] { screen->claimDoubled(); }));
    if (shown == RewardedVideo::Shown::video && screen->roulette) screen->roulette->setVisible(false);
}
