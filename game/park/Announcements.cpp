#include "game/data/Announcements.h"

#include "game/Panels.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/challenges/ChallengeData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/goals/DailyBonusProductNode.h"
#include "game/goals/Goal.h"
#include "game/park/GameHud.h"
#include "game/park/InAppLand.h"
#include "game/park/PLOMRateApp.h"
#include "game/park/PLOMScoreBar.h"
#include "game/store/PackOffer.h"
#include "game/ui/AlertView.h"

void announceLevel(int newLevel) {
    loadStorePanel(Panel::levelUp);
    PLOMFirebaseManager::sendAnalyticsEvent("userLevel_" + std::to_string(newLevel), "0", "0", 1);
    showResources();
    Goal::sharedManager()->findAllGoal();
    Goal::sharedManager()->showQuestAnimation();
    if (newLevel >= TagManager::challengeEnableLevel()) ChallengeData::restoreChallenge();
    if (newLevel >= 5 && newLevel <= 8) DailyBonusProductNode::showBonusMenu();
    InAppLand::restoreInAppIsland();
    const int playerLevel = PlayerState::currentUser ? PlayerState::currentUser->level : 0;
    if (playerLevel > 1) GameHud::loadDailyBonus();
    if (playerLevel > 3) PLOMRateApp::updateAppRatingPopUpShow(newLevel);
    if (newLevel >= TagManager::royalPassStartLevel()) RoyalPassManager::sharedManager()->startRoyalPass();
}

void showResources() {
    PLOMScoreBar::showChanges();
}

void Resources::showShortage(int id) {
    if (id == ResourceId::bucks) return loadStorePanel(Panel::freeGems);
    std::vector<AlertButton> buttons;
    if (TagManager::isStoreOpen()) buttons = {{"BUY", [] { openPackOffer("Shortage"); }}, {"LATER"}};
    showAlert("Can't Purchase!", "You do not have enough resources to buy this item.", buttons);
}
