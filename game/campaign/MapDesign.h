// Panel 7, the map of the first campaign. Battles cost stamina and lead directly to the team choice. Bosses
// are shown at their battles, or caged dragons if rescue missions are switched on.
#pragma once

#include "game/campaign/BattleStamina.h"
#include "game/campaign/CampaignMap.h"

class MapDesign : public CampaignMap, public BattleStamina {
public:
    enum class Opening {
        followGoal,  // opens the team choice immediately if the player's current goal is a battle
        stay         // for players who have just returned from the team choice
    };
    static MapDesign* create(Opening opening = Opening::followGoal) { return make<MapDesign>(opening); }
    static MapDesign* sharedManager() { return findOpen<MapDesign>(); }
    bool init(Opening opening);

    void crossCallBack(MenuItem* sender) override;

    // Every tenth battle rescues a caged dragon if the remote value is set.
    static constexpr int getRescueLevel() { return 10; }  // battles from one cage to the next
    static constexpr bool canShowRescueProductInMap(int battleId) { return battleId % getRescueLevel() == 0; }
    static constexpr int getRescueStageNumber(int battleId) {
        return (battleId + getRescueLevel() - 1) / getRescueLevel();
    }
    static int getRescueProduct(int battleId);  // the kind of dragon in that battle's cage

    // Parts that are currently not shown.
    void loadTipsLabel();  // shows a random tip
    void loadOblivion();   // opens the tower, or shows which battle unlocks it
    void loadAutoRewardPanel();

private:
    void startBattle() override;
    void startAnyBattle(int index) override;
    std::string buttonTextOf(const DBBattleInfo& battle) const override;
    void decorateCurrent(int index, Node& fightButton) override;

    void loadFigures();
    void addCage(int battleId, Vec2 foot);
    Node* addDragon(int kind, int ageLevel, float scale, Vec2 foot);
    void rescueCallBack(int battleId);
    void rescueDelegateCallBack() { startBattle(); }  // the pop-up's Fight button

    WeakPtr<Label> tipsLabel;
};
