// The result screen of every battle. The fight shows it at z 5; when it closes it takes the fight with it.
//
// A victory is in the save before anything of it is shown (BattleResult), and its reward is paid once however the screen
// ends (UnclaimedReward). This class has the flow: the claim, and where each button leads. What a mode shows is built by
// ResultPanels, the cards by RewardRow. Offers, roulette and chest game are children that use the public members below.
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
    claim,       // of every won battle
    claimTwice,  // for a video
    leave,       // of every lost battle: back to where it began
    levelUp,     // these two belong to the offer after a defeat
    summon
};

// The remote choices of how the screen advertises. Other numbers switch none of these on.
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
    bool holdsFiguresAt(int level) const override { return level == 1; }

    // A press by the player: the button's action, and then the decision on an interstitial at the close.
    void buttonCallBack(ResultButton button);
    void buttonCallForWinLoose(ResultButton button);  // the action alone
    void crossCallBack(MenuItem*) override;
    // Pays the reward twice over, and closes after the flight.
    void claimDoubled();
    void updateRewardResource();  // shows the cards anew, with the gems of a video among them
    bool isClaimed() const { return claimed; }
    int getTotalLiveDragon() const { return result.isWon ? starsOfAVictory : 0; }

    // A point so far from the middle of the layout, in points of the design.
    Vec2 place(float right, float up) const;
    // The same for what belongs to the buttons. On a tall window they are larger by `growth`, and so are the ways between
    // them.
    Vec2 lowerPlace(float right, float up) const;
    float growth() const;
    // Moves a part to its place from the left, as all of a victory but the ribbon comes.
    void slideIn(Node& part) const;
    Vec2 barOf(int resource) const;  // where flying rewards land
    void updateScoreBar(float = 0);
    void showInterstitialAdAfterDelay() const;  // at once, if one is loaded

    BattleResult result;
    int tournamentCounterElement = 1;  // beats the element of the running tournament
    // Decided before the victory raises the level.
    int adsType = 0;  // a ResultAds::Type
    bool showsRoulette = false, playsChestGame = false, isGuided = false;

    // Set by the offers.
    bool adWatchOffered = false, claimIsNoThanks = false, reportClaimPress = true;

    WeakPtr<Node> panelMenu;  // holds the buttons; hidden while the chest game is on
    WeakPtr<ImageItem> claimButton;
    WeakPtr<ResultRoulette> roulette;
    WeakPtr<ResultOffers> offers;  // of a victory

private:
    void loadAll();
    void loadScoreBar();
    void loadLootStar();
    void loadRewardResource();
    void showRewardRow(const ResourceList& reward);
    void loadOffers();
    void showTournamentPrize();
    void sendReports() const;
    bool addResourceWithAnimation(int factor);
    void closeAfterDelay();
    void collectRescueProduct() const;
    void claimAndGoOn();
    void leave();
    void summon();
    bool wantsInterstitial() const;
    void vipButtonCallBack();
    void inAppVIPBenefitsDelegateCallBack();  // an offer of the VIP pop-up was granted

    WeakPtr<Node> fightScene;
    std::map<int, WeakPtr<Node>> bars;  // by resource
    WeakPtr<RewardRow> rewardRow;
    bool claimed = false, interstitialOnClose = false;
};
