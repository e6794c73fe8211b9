#include "game/campaign/FightWinLoose.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/draw/Textures.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/battle/FightScene.h"
#include "game/campaign/BattleScreens.h"
#include "game/campaign/BoxRewardGame.h"
#include "game/campaign/ResultOffers.h"
#include "game/campaign/ResultPanels.h"
#include "game/campaign/ResultRoulette.h"
#include "game/campaign/RewardRow.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/data/UnclaimedReward.h"
#include "game/goals/Goal.h"
#include "game/park/GameNode.h"
#include "game/store/VIPBenefitsPopUp.h"
#include "game/ui/ResourceFlyAnimation.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr float barInset = 10, barDrop = 16;
constexpr float rouletteDepth = 525;  // space needed by the roulette and its buttons below the middle
constexpr float buttonsDrop = 150, plannedHeight = 960, largestGrowth = 1.3f;
constexpr float sinking = 0.2f;  // the layout moves down by this share of a tall window's extra height
// The reward's window, relative to the centre of the layout.
constexpr float rewardTitleRise = 82, rewardTitleSize = 30, rowDrop = 22, rewardWidth = 500;
constexpr Vec2 tokenPlace{225, 250};  // where a challenge's token rises, beside the winner
constexpr int barZ = 20, flightZ = 1000, vipPopUpZ = 10, iconsInFlight = 10;
constexpr float slideSeconds = 0.5f;
constexpr float rewardDelay = 0.25f, closeDelay = 1;

const ResourceList videoGems{ResourceId::bucks, 12};
constexpr int lastBattleWithoutMap = 2;  // until then the tutorial continues on the island
constexpr int levelWithoutInterstitial = 2;

struct ModeNames {
    const char *screen, *adSource;
};

ModeNames namesOf(BattleType mode) {
    switch (mode) {
        case BattleType::Campaign:
            return {"Battle_Campaign", "fight"};
        case BattleType::Campaign2:
            return {"Battle", "WaveWarFight"};
        case BattleType::Tower:
            return {"Battle_Oblivion", "towerOblivion"};
        case BattleType::FightChallenge:
            return {"Battle_Challenge9", "challenge9"};
        case BattleType::Tournament:
            return {"Battle_Colosseum", "tournament"};
    }
    return {"Battle", "fight"};
}

int playerLevel() {
    return PlayerState::currentUser->level;
}

}  // namespace

FightWinLoose* FightWinLoose::create(FightScene* scene, bool won) {
    return create(
        {.mapData = scene->mapData,
         .isWon = won,
         .isTimeUp = scene->isTimeUp(),
         .reward = won ? scene->resourcesRewardAmount() : ResourceList(),
         .storeBossResult = whileAlive(scene, [scene](bool isWon) { scene->updateChallenge9Data(isWon); })},
        scene);
}

bool FightWinLoose::init(BattleResult ofBattle, Node* scene) {
    if (!initWithTouch()) return false;
    setName("FightWinLoose");
    result = std::move(ofBattle);
    fightScene = scene;
    adsType = TagManager::fightWinLooseAdsType();
    isGuided = !Goal::sharedManager()->guidedCandidates.empty();
    if (result.mode() == BattleType::Tournament)
        tournamentCounterElement = ColosseumFakePlayerManager::suggestedElement(
            ColosseumFakePlayerManager::sharedManager()->currentGroup);
    sendReports();
    if (result.isWon) {
        playsChestGame = BoxRewardGame::isOffered(*this);
        // The chest game replaces the reward, so there would be nothing to double.
        showsRoulette = result.mode() == BattleType::Campaign && playerLevel() % 2 == 0 && !playsChestGame;
        result.storeVictory([this] {
            if (result.mode() == BattleType::Campaign)
                Challenge::addRewardValueIndex(Challenge::battleWon, this, place(tokenPlace.x, tokenPlace.y));
        });
    } else if (result.mode() == BattleType::FightChallenge) {
        result.updateChallenge9Data();
    }
    loadAll();
    return true;
}

void FightWinLoose::sendReports() const {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFightWinLoose", std::to_string(playerLevel()));
    PLOMFirebaseManager::setCurrentScreen(namesOf(result.mode()).screen, "FightWinLoose");
    ResultPanels::reportResult(result);
}

void FightWinLoose::loadAll() {
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadScoreBar();
    playSound(result.isWon ? "Fight/victory" : "Fight/failure");
    if (result.winsTournament) return run(call([this] { showTournamentPrize(); }));
    ResultPanels(*this).loadPanel();
    if (!result.isWon) return;

    offers = ResultOffers::create(*this);
    addChild(offers.get(), barZ);
    // Delayed by a frame, because the offers open other panels, which must find this one on the HUD.
    run(call([this] { loadOffers(); }));
    run(sequence(delay(rewardDelay), call([this] { loadLootStar(); })));
}

void FightWinLoose::showTournamentPrize() {
    close();
    loadStorePanel(Panel::rewardReveal);
}

void FightWinLoose::loadOffers() {
    const BattleType mode = result.mode();
    if (mode == BattleType::Campaign) {
        // This victory may have raised the player to the level at which advertisements start.
        if (!application->adsStarted && application->firstAdPassAllowed && application->gameNode)
            application->gameNode->loadFirstAd(0);
        offers->loadAdWachBtn();
        offers->loadAdsStatus();
    } else if (mode == BattleType::Campaign2 && TagManager::getIsWarEndRewardEnabled()) {
        offers->loadAdWatchBtn2();
        offers->loadAdsStatus();
    } else if (mode == BattleType::Tournament &&
               TagManager::getColosseumBattleFreeGemsType() == ResultAds::gemsForVideo) {
        offers->loadAdWachBtn();
    }
}

Vec2 FightWinLoose::place(float right, float up) const {
    const float height = panelSize.height, more = std::max(0.f, height - scaled(plannedHeight));
    const float depth = scaled(buttonsDrop) + scaled(rouletteDepth - buttonsDrop) * growth();
    const float middle = std::max(height / 2 - sinking * more, showsRoulette ? depth : 0);
    return Vec2{panelSize.width / 2, middle} + scaled(right, up);
}

Vec2 FightWinLoose::lowerPlace(float right, float up) const {
    return place(0, -buttonsDrop) + scaled(right, up + buttonsDrop) * growth();
}

float FightWinLoose::growth() const {
    return std::clamp(panelSize.height / scaled(plannedHeight), 1.f, largestGrowth);
}

void FightWinLoose::slideIn(Node& part) const {
    const Vec2 place = part.position();
    part.setX(place.x - size().width);
    part.run(easeCubicOut(moveTo(slideSeconds, place)));
}

// --- the resource bars ---

void FightWinLoose::loadScoreBar() {
    float right = panelSize.width;
    for (const int resource : {ResourceId::bucks, ResourceId::foods, ResourceId::coins}) {
        Node* bar = loadResourceScorBar(resource);
        bars[resource] =
            add(bar, Vec2{right, panelSize.height} - bar->middle() - scaled(barInset, barDrop), barZ);
        right -= bar->size().width + scaled(barInset);
    }
    bars[ResourceId::coins]->setVisible(!PlayerState::bucksOnlyPrices);
    updateScoreBarAfterFlight();
}

void FightWinLoose::updateScoreBarAfterFlight() {
    unschedule(&FightWinLoose::updateScoreBar);
    // Repeats, because chests that open above this screen also pay.
    schedule(&FightWinLoose::updateScoreBar, ResourceFlyAnimation::flightDuration);
}

void FightWinLoose::updateScoreBar(float) {
    for (const auto& [resource, bar] : bars) {
        const int amount = Resources::sharedManager()->amountOfResource(resource);
        bar->child<Label>("lblResourceAmount")
            ->setText(resource == ResourceId::bucks ? std::to_string(amount) : getStringFromValue(amount));
    }
}

Vec2 FightWinLoose::resourceIconPosition(int resource) const {
    const Node& bar = *bars.at(bars.contains(resource) ? resource : ResourceId::foods);
    return bar.position() + bar.childByName("imgResource")->position();
}

// --- the reward ---

void FightWinLoose::loadLootStar() {
    if (playsChestGame)
        addChild(BoxRewardGame::create(*this), barZ);
    else
        loadRewardResource();
}

void FightWinLoose::loadRewardResource() {
    hasVIPBonus = result.paysVIPBonus() && RewardRow::hasVIP();
    Label* title =
        createLabel(hasVIPBonus ? "Your Reward + VIP Rewards" : "Your Reward", scaled(rewardTitleSize));
    title->setTextColor(parchmentInk);
    add(title, place(0, rewardTitleRise), barZ)->shrinkToFit({scaled(rewardWidth), 0});
    showRewardRow(result.reward);
}

void FightWinLoose::updateRewardResource() {
    showRewardRow(ResourceList(result.reward) += videoGems);
}

void FightWinLoose::showRewardRow(const ResourceList& reward) {
    if (rewardRow) rewardRow->removeFromParent();
    std::function<void()> offerVIP;  // stays empty where VIP pays no bonus
    if (result.paysVIPBonus()) offerVIP = [this] { vipButtonCallBack(); };
    rewardRow =
        add(RewardRow::create(reward, hasVIPBonus, result.rescuedKind, offerVIP), place(0, -rowDrop), 1);
    rewardRow->setScale(deviceScale());
    if (sizeInParent(*rewardRow).width > scaled(rewardWidth)) fitWidth(*rewardRow, scaled(rewardWidth));
}

bool FightWinLoose::addResourceWithAnimation(int factor) {
    if (claimed || !UnclaimedReward::claim(factor)) return false;
    claimed = true;
    playSound("auto-reward-collect");
    panelMenu->setVisible(false);
    if (crossButton) crossButton->setVisible(false);
    if (roulette) roulette->setVisible(false);
    if (offers) offers->setVisible(false);
    if (rewardRow) {
        for (const RewardRow::Card& card : rewardRow->resourceCards()) {
            const Vec2 from = toNode(card.node->toWorld(card.node->middle()));
            addChild(ResourceFlyAnimation::create(card.resource, iconsInFlight, from,
                                                  resourceIconPosition(card.resource)),
                     flightZ);
        }
    }
    closeAfterDelay();
    collectRescueProduct();
    return true;
}

// Closes the screen after the rewards have reached their bars.
void FightWinLoose::closeAfterDelay() {
    if (rewardRow) updateScoreBarAfterFlight();
    run(sequence(delay(closeDelay + (rewardRow ? ResourceFlyAnimation::flightDuration : 0)), removeSelf()));
}

void FightWinLoose::collectRescueProduct() const {
    if (result.rescuedKind != 0) loadStorePanel(Panel::rewardReveal);
}

void FightWinLoose::claimDoubled() {
    if (!addResourceWithAnimation(2)) return;
    if (rewardRow) rewardRow->showDoubled();
    goOn();
}

void FightWinLoose::claimAndGoOn() {
    if (result.mode() == BattleType::Campaign) {
        if (reportClaimPress)
            PLOMFirebaseManager::sendAnalyticsEvent(claimIsNoThanks ? "gaeFightWinLoose_NoThanks"
                                                                    : "gaeFightWinLoose_Collect");
        ResourceEventsManager::getInstance()->sendDataToFireBase();
    }
    if (addResourceWithAnimation(1)) goOn();
}

// Opens the next screen below this one, which stays until its rewards have reached their bars.
void FightWinLoose::goOn() const {
    const bool staysOnIsland = !Goal::sharedManager()->guidedCandidates.empty() || result.rescuedKind != 0 ||
                               result.mapData->currentBattleId() <= lastBattleWithoutMap;
    if (result.mode() != BattleType::Campaign || !staysOnIsland) openScreenOfMode(result.mode());
}

void FightWinLoose::vipButtonCallBack() {
    if (claimed) return;
    if (RewardRow::hasVIP() || !TagManager::isStoreOpen())
        return showRewardRow(result.reward);  // without the VIP card, which is outdated
    showOnHud(VIPBenefitsPopUp::create(whileAlive(this, [this] { inAppVIPBenefitsDelegateCallBack(); })),
              vipPopUpZ);
}

void FightWinLoose::inAppVIPBenefitsDelegateCallBack() {
    showRewardRow(result.reward);  // without the VIP card
}

// --- the buttons ---

void FightWinLoose::buttonCallBack(ResultButton button) {
    if (claimed || isClosed()) return;
    buttonCallForWinLoose(button);
    if (button == ResultButton::claim) interstitialOnClose = wantsInterstitial();
}

void FightWinLoose::buttonCallForWinLoose(ResultButton button) {
    if (claimed || isClosed()) return;
    switch (button) {
        case ResultButton::claim:
            return claimAndGoOn();
        case ResultButton::claimTwice:
            return result.mode() == BattleType::Campaign ? offers->showVideoAdsBattleCampaign()
                                                         : offers->showVideoAdsBattleCampaign2();
        case ResultButton::leave:
            return leave();
        case ResultButton::levelUp:
            close();
            return loadStorePanel(Panel::collection);
        case ResultButton::summon:
            return summon();
    }
}

// Called by the cross that ResultOffers adds: claims the reward and declines the offer.
void FightWinLoose::crossCallBack(MenuItem*) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFightWinLoose_CrossBtn");
    reportClaimPress = false;
    buttonCallBack(ResultButton::claim);
}

void FightWinLoose::leave() {
    if (result.mode() != BattleType::FightChallenge) playSound("click");
    close();
    openScreenOfMode(result.mode());
}

void FightWinLoose::summon() {
    close();
    if (result.mode() != BattleType::Tournament) return loadStorePanel(Panel::dragonMarket);
    application->marketElement = tournamentCounterElement;
    loadStorePanel(Panel::dragonMarketPopUp);
}

// --- closing ---

// Outside the second campaign, players who were offered a video get no interstitial.
bool FightWinLoose::wantsInterstitial() const {
    if (adsType != ResultAds::interstitialOnClose) return false;
    if (result.mode() == BattleType::Campaign2) return result.mapData->currentBattleId() % 2 != 0;
    return !adWatchOffered &&
           !(result.mode() == BattleType::Campaign && playerLevel() == levelWithoutInterstitial);
}

void FightWinLoose::showInterstitialAdAfterDelay() const {
    if (!InterStitialAdsManager::sharedManager()->showAds(namesOf(result.mode()).adSource)) return;
    if (result.mode() == BattleType::Campaign2)
        PLOMFirebaseManager::sendAnalyticsEvent("gaeWaveWarFight_showInterstitial");
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Show");
}

void FightWinLoose::onClose() {
    UnclaimedReward::claim();
    if (interstitialOnClose) showInterstitialAdAfterDelay();
    if (fightScene) fightScene->removeFromParent();
    Textures::dropUnused();
}
