// Panel 112, the preview of a battle in the second campaign: its opponents, its reward, and a button to the
// team choice. The map must have prepared the battle.
#pragma once

#include "game/ui/StorePanel.h"

class EnemyInfoPanel : public StorePanel {
public:
    static EnemyInfoPanel* create() { return make<EnemyInfoPanel>(); }
    bool init() override;

private:
    void loadContents(const std::string& reward);
    void startButtonCallback();
};
