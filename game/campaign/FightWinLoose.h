// The result screen of all battles. Opened by the fight at z 5; closing it also closes the fight.
//
// A victory is saved before it is shown (BattleResult), and its reward is paid exactly once, however the
// screen ends (UnclaimedReward). This class handles the claim and the buttons. ResultPanels creates the
// content for each mode, RewardRow the cards. Offers, roulette and chest game are children that use the
// public members below.
#pragma once

#include <map>

#include "game/campaign/BattleResult.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/StorePanel.h"

class FightScene;
class ResultOffers;
class ResultRoulette;
class RewardRow;

enum class ResultButton {
    claim,       // after a victory
    claimTwice,  // claims twice the reward for a video
    leave,       // after a defeat: returns to where the battle was started
    levelUp,     // these two are part of the offer after a defeat
    summon
};

// Values of the remote settings for advertisements on this screen. Other values enable none of these.
namespace ResultAds {
enum Type : int { interstitialsOnly = 1, interstitialWithoutOffer = 2, interstitialOnClose = 3 };
enum CampaignPrize : int { boardEverySecondLevel = 1, boardEveryFourthLevel = 2, campaignChests = 3 };
enum TournamentPrize : int { gemsForVideo = 1, tournamentChests = 2 };
}  // namespace ResultAds

class FightWinLoose : public StorePanel, public FighterAnimationHolder {
public:
    static constexpr int hudZ = 5, starsOfAVictory = 3;

    static FightWinLoose* create(FightScene* scene, bool won);
    // `scene` may be null.
    static FightWinLoose* create(BattleResult result, Node* scene) {
        return make<FightWinLoose>(std::move(result), scene);
    }
    static FightWinLoose* sharedManager() { return findOpen<FightWinLoose>(); }
    bool init(BattleResult ofBattle, Node* scene);
    void onClose() override;

    void setDragonAnimation(FighterAnimation* figure) override { figure->startNewAnimation(1); }
    bool holdsFiguresAt(int distance) const override { return distance == 1; }

    // Handles a press by the player: performs the button's action, and decides whether closing shows an
    // interstitial ad.
    void buttonCallBack(ResultButton button);
    void buttonCallForWinLoose(ResultButton button);  // performs only the action
    void crossCallBack(MenuItem*) override;
    // Pays the double reward and closes after the animation.
    void claimDoubled();
    void updateRewardResource();  // adds the gems of a video to the cards; currently not used
    bool isClaimed() const { return claimed; }
    int getTotalLiveDragon() const { return result.isWon ? starsOfAVictory : 0; }  // number of stars

    // Converts a position relative to the layout's centre, in design points, to a position on this screen.
    Vec2 place(float right, float up) const;
    // The same for the buttons, which are larger and further apart in tall windows, by the factor `growth`.
    Vec2 lowerPlace(float right, float up) const;
    float growth() const;
    // Lets a part slide in from the left, like all parts of a victory except the ribbon.
    void slideIn(Node& part) const;
    Vec2 resourceIconPosition(int resource) const;  // position of the icon that flying rewards move to
    void updateScoreBar(float = 0);
    void updateScoreBarAfterFlight();  // call it when a reward is paid and when its icons start to fly
    void showInterstitialAdAfterDelay() const;  // shows a loaded ad without any delay

    BattleResult result;
    int tournamentCounterElement = 1;  // an element that is strong against the tournament's element
    // Determined before the victory raises the level.
    int adsType = 0;  // a ResultAds::Type
    bool showsRoulette = false, playsChestGame = false, isGuided = false;

    // Set by ResultOffers.
    bool adWatchOffered = false, claimIsNoThanks = false, reportClaimPress = true;

    WeakPtr<Node> panelMenu;  // contains the buttons; hidden during the chest game
    WeakPtr<ImageItem> claimButton;
    WeakPtr<ResultRoulette> roulette;
    WeakPtr<ResultOffers> offers;  // null after a defeat

private:
    void loadAll();
    void loadScoreBar();
    void loadLootStar();  // shows the reward, or the chest game instead
    void loadRewardResource();
    void showRewardRow(const ResourceList& reward);
    void loadOffers();
    void showTournamentPrize();
    void sendReports() const;
    bool addResourceWithAnimation(int factor);
    void closeAfterDelay();
    void collectRescueProduct() const;
    void claimAndGoOn();
    void goOn() const;
    void leave();
    void summon();
    bool wantsInterstitial() const;
    void vipButtonCallBack();
    void inAppVIPBenefitsDelegateCallBack();  // called when an offer of the VIP pop-up was granted

    WeakPtr<Node> fightScene;
    std::map<int, WeakPtr<Node>> bars;  // for each resource
    WeakPtr<RewardRow> rewardRow;
    bool claimed = false, interstitialOnClose = false;
    bool hasVIPBonus = false;  // whether the reward contains it
};
