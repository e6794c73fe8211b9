#include "game/campaign/BoxRewardGame.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/sound/Sound.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/ChestGlow.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/ResultOffers.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/data/UnclaimedReward.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/ResourceFlyAnimation.h"

namespace {

constexpr int chestCount = 3;
// Relative to the centre of the result screen's layout.
constexpr float chestDistance = 205, chestDrop = 30;
constexpr TextPlace titleText{{0, -165}, 32, {600, 0}}, hintText{{0, -250}, 28, {580, 80}};
constexpr Vec2 openAllPlace{0, -250};
constexpr float openAllScale = 1.25f;
constexpr Color4B hintColor{250, 160, 10}, missedColor{255, 90, 80}, greenOutline{7, 81, 1};
constexpr RisingNotice::Look noVideoLook{{255, 255, 0}, 30, -60, 250};

// Relative to the centre of a pedestal.
constexpr Vec2 lidPlace{0, 5};
constexpr PicturePlace glowPlace{lidPlace, 250}, prizePlace{{0, 22}, 84}, markPlace{{58, 50}, 44};
constexpr TextPlace openText{{48, -62}, 28, {110, 0}}, amountText{{0, -50}, 36, {150, 0}},
    missedText{{0, -104}, 28, {180, 0}};
constexpr float openTextTurn = -20, waveStep = 0.08f, waveSeconds = 0.4f, waveScale = 1.1f, wavePause = 2;
constexpr float blinkSeconds = 0.5f;
constexpr uint8_t blinkOpacity = 128;

constexpr float openingSeconds = 0.5f;
constexpr int iconsInFlight = 10, flightZ = 100;
constexpr int levelsBetweenGames = 4;

// Names of the game's analytics events, and of the sources of its videos and gems.
struct Names {
    const char *chestOpened, *videoAsked, *videoShown, *videoSource, *gemsEarned;
};

Names namesOf(const FightWinLoose& screen) {
    switch (screen.result.mode()) {
        case BattleType::Campaign:
            return {"gaeFightWinCampaign_Box_ItemClicked", "gaeFightWinCampaign_Box_AdsWatchClicked",
                    "gaeFightWinCampaign_Box_AdsWatched", "FightWinCampBox", "FightWinCampaignBox"};
        case BattleType::Tournament:
            return {"gaeFightWinTournament_Box_ItemClicked", "gaeFightWinTournament_Box_AdsWatchClicked",
                    "gaeFightWinTournament_Box_AdsWatched", "FightWinTourBox", "FightWinTournamentBox"};
        default:
            return {nullptr, "gaeFightWinLooseBR_AdsWatchClicked", "gaeFightWinLooseBR_AdsWatched",
                    "FightWinLooseBR", ""};
    }
}

Vec2 getItemPosition(int chest) {
    return {static_cast<float>(1 - chest) * chestDistance, -chestDrop};
}

void playPuzzleSound(std::string_view file) {
    Sound::playEffect(imagesMinigamePuzzleGamePath + file);
}

}  // namespace

bool BoxRewardGame::isOffered(const FightWinLoose& screen) {
    if (screen.result.mode() == BattleType::Tournament)
        return TagManager::getColosseumBattleFreeGemsType() == ResultAds::tournamentChests;
    return screen.result.mode() == BattleType::Campaign && canShowCampaignBattleBoxReward(screen);
}

bool BoxRewardGame::canShowCampaignBattleBoxReward(const FightWinLoose& screen) {
    const int reached = PlayerState::currentUser->level + 1;
    return screen.adsType != ResultAds::interstitialsOnly &&
           TagManager::getPGBoardInCampaignBattleType() == ResultAds::campaignChests &&
           reached >= TagManager::getAdStartBattleLevel() && reached % levelsBetweenGames == 1;
}

bool BoxRewardGame::init(FightWinLoose& ofScreen) {
    if (!Node::init()) return false;
    setName("BoxRewardGame");
    screen = &ofScreen;
    boxPrizes = BoxPrize::randomPrizes(screen->result.reward, PlayerState::currentUser->level);
    loadBoxRewardBestPrize();
    return true;
}

void BoxRewardGame::loadBoxRewardBestPrize() {
    canvas = &DesignCanvas::addTo(*this, screen->place(0, 0));
    chests = &DesignCanvas::within(*canvas, {});
    invitation = &DesignCanvas::within(*canvas, {});
    invitation->text("Tap to open a Chest", titleText)
        ->run(forever(sequence(fadeTo(blinkSeconds, blinkOpacity), fadeIn(blinkSeconds))));
    loadBoxRewardWatchAdsButton();
    loadAllBoxRewardItems();
}

void BoxRewardGame::loadBoxRewardWatchAdsButton() {
    if (!RewardedVideo::isReady())
        return invitation->text("Enable internet connection to open all Chests.", hintText)
            ->setTextColor(hintColor);
    MenuAdsLoading* button =
        RewardedVideo::createButton("Open All", [this] { boxRewardWatchAds(); },
                                    {.picture = admobPath + "btn-buy.png",
                                     .titleSize = 30,
                                     .icon = buttonAdsLoadingPath + "icon-ads-video.png"});
    button->setName("open-all");
    button->setScale(openAllScale);
    PanelTexts::addLabelOutline(button->titleLabel.get(), greenOutline);
    openAllMenu = invitation->add(Menu::create({button}), openAllPlace);
}

void BoxRewardGame::loadAllBoxRewardItems() {
    chests->removeAllChildren();
    for (int chest = 0; chest < chestCount; ++chest) isPaid ? loadOpenedChest(chest) : loadClosedChest(chest);
}

void BoxRewardGame::loadClosedChest(int chest) {
    DesignCanvas& slot = DesignCanvas::within(*chests, getItemPosition(chest));
    slot.button(
        {.name = "chest-" + std::to_string(chest), .picture = fightWinLoosePath + "chest-box-slot-empty.png"},
        [this, chest] { boxRewardItemsCallback(chest); });
    turnGlow(*slot.picture(imagesMinigameBallJumpPath + "jump-box-reward-bar-glow.png", glowPlace));
    lids[chest] = slot.picture(fightWinLoosePath + "chest-box-locked-icon.png", {lidPlace});
    lids[chest]->run(sequence(
        delay(static_cast<float>(chest + 1) * waveStep),
        forever(sequence(scaleTo(waveSeconds, waveScale), scaleTo(waveSeconds, 1), delay(wavePause)))));
    slot.text("OPEN", openText)->setRotation(openTextTurn);
}

void BoxRewardGame::loadOpenedChest(int chest) {
    const BoxPrize& prize = boxSlots[chest];
    DesignCanvas& slot = DesignCanvas::within(*chests, getItemPosition(chest));
    Sprite* pedestal = slot.picture(fightWinLoosePath + "chest-box-slot-collected.png");
    slot.picture(ResourceChip::pictureOf(prize.type), prizePlace);
    slot.text(NumberTexts::getStringFromValue(prize.amount), amountText);
    if (prize.state == BoxPrize::State::missed) {
        PanelWidgets::addShader(pedestal);
        slot.text("MISSED", missedText)->setTextColor(missedColor);
    } else {
        slot.picture(imagesMinigameBallJumpPath + "jump-box-open-marked.png", markPlace);
    }
}

// The chosen chest always contains the first prize.
void BoxRewardGame::boxRewardItemsCallback(int chest) {
    BoxPrize::Three chestPrizes = boxPrizes;
    std::rotate(chestPrizes.begin(), chestPrizes.begin() + 1, chestPrizes.begin() + chest + 1);
    for (BoxPrize& prize : chestPrizes) prize.state = BoxPrize::State::missed;
    chestPrizes[chest].state = BoxPrize::State::collected;
    boxRewardItemsClaimed(chestPrizes);
}

void BoxRewardGame::boxRewardWatchAds() {
    if (isPaid || screen->isClaimed()) return;
    const Names names = namesOf(*screen);
    PLOMFirebaseManager::sendAnalyticsEvent(names.videoAsked);
    const auto shown = RewardedVideo::show(
        screen.get(), {.source = names.videoSource, .event = names.videoShown, .notice = {noVideoLook}},
        screen->offers->awaitReward([this] {
            BoxPrize::Three chestPrizes = boxPrizes;
            for (BoxPrize& prize : chestPrizes) prize.state = BoxPrize::State::collected;
            boxRewardItemsClaimed(chestPrizes);
        }));
    if (shown == RewardedVideo::Shown::video) openAllMenu->setVisible(false);
}

void BoxRewardGame::boxRewardItemsClaimed(const BoxPrize::Three& chestPrizes) {
    if (isPaid || screen->isClaimed()) return;
    isPaid = Trade::write([&] {
        UnclaimedReward::discard();
        return std::ranges::all_of(chestPrizes, [this](const BoxPrize& prize) {
            const std::string earnedAs = prize.type == ResourceId::bucks ? namesOf(*screen).gemsEarned : "";
            return prize.state != BoxPrize::State::collected ||
                   Trade::grant(prize.type, prize.amount, {earnedAs});
        });
    });
    if (!isPaid) return;
    boxSlots = chestPrizes;
    if (openAllMenu) openAllMenu->setVisible(false);
    playPuzzleSound("tap-reward.mp3");
    playPuzzleSound("box-open.mp3");
    for (int chest = 0; chest < chestCount; ++chest)
        if (boxSlots[chest].state == BoxPrize::State::collected) showOpening(chest);
    screen->updateScoreBarAfterFlight();
    run(sequence(delay(openingSeconds), call([this] { showPrizes(); })));
}

void BoxRewardGame::showOpening(int chest) {
    if (const char* event = namesOf(*screen).chestOpened) PLOMFirebaseManager::sendAnalyticsEvent(event);
    lids[chest]->setVisible(false);
    const Vec2 place = getItemPosition(chest) + lidPlace;
    chests->picture(fightWinLoosePath + "chest-box-open-box-icon.png", {place});
    addStarBurst(*chests, place);
}

void BoxRewardGame::showPrizes() {
    loadAllBoxRewardItems();
    invitation->setVisible(false);
    screen->panelMenu->setVisible(!screen->isClaimed());
    playSound("boxOpen");
    screen->updateScoreBarAfterFlight();
    for (int chest = 0; chest < chestCount; ++chest) {
        const BoxPrize& prize = boxSlots[chest];
        const Vec2 place = getItemPosition(chest);
        if (prize.state == BoxPrize::State::collected)
            addChild(ResourceFlyAnimation::create(prize.type, iconsInFlight, screen->place(place.x, place.y),
                                                  screen->resourceIconPosition(prize.type)),
                     flightZ);
    }
}
