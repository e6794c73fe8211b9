// Panel 7, the map of the first campaign. Its battles cost stamina and lead straight to the team choice. Bosses stand at
// their gates, or caged dragons where the rescue missions are switched on.
#pragma once

#include "game/campaign/BattleStamina.h"
#include "game/campaign/CampaignMap.h"

class MapDesign : public CampaignMap, public BattleStamina {
public:
    enum class Opening {
        followGoal,  // goes on to the team choice at once while the player's first goal is a battle
        stay         // for a player who has just turned back from there
    };
    static MapDesign* create(Opening opening = Opening::followGoal) { return make<MapDesign>(opening); }
    static MapDesign* sharedManager() { return findOpen<MapDesign>(); }
    bool init(Opening opening);

    void crossCallBack(MenuItem* sender) override;

    // Every tenth battle frees a caged dragon, where the remote switch for it is on.
    static constexpr int getRescueLevel() { return 10; }  // battles from one cage to the next
    static constexpr bool canShowRescueProductInMap(int battleId) { return battleId % getRescueLevel() == 0; }
    static constexpr int getRescueStageNumber(int battleId) {
        return (battleId + getRescueLevel() - 1) / getRescueLevel();
    }
    static int getRescueProduct(int battleId);  // the kind in the cage of that battle

    // Parts that the map does without at present.
    void loadTipsLabel();  // another tip with each call
    void loadOblivion();   // leads to the tower, or says from which battle on it will
    void loadAutoRewardPanel();

private:
    void startBattle() override;
    void startAnyBattle(int index) override;
    std::string numberOf(const DBBattleInfo& battle) const override;
    void decorateCurrent(int index, Node& fightButton) override;

    void loadFigures();
    void addCage(int battleId, Vec2 foot);
    Node* addDragon(int kind, int ageLevel, float scale, Vec2 foot);
    void rescueCallBack(int battleId);
    void rescueDelegateCallBack() { startBattle(); }  // the pop-up's Fight button

    WeakPtr<Label> tipsLabel;
};
