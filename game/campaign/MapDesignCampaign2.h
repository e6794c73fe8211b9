// Panel 41, the map of the second campaign. Battles cost no stamina and start with the EnemyInfoPanel.
#pragma once

#include "game/campaign/CampaignMap.h"

class MapDesignCampaign2 : public CampaignMap {
public:
    static MapDesignCampaign2* create() { return make<MapDesignCampaign2>(); }
    bool init() override;

private:
    void startBattle() override;
    void startAnyBattle(int index) override;
    void battleCallBack(int index) override;
    std::string buttonTextOf(const DBBattleInfo& battle) const override { return battle.button_text; }
    void decorateCurrent(int index, Node& fightButton) override;
};
