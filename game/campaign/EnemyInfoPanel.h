// Panel 112, the look ahead at a battle of the second campaign: who waits there, what it pays, and the way on to the team
// choice. The map has prepared the battle before it opens this.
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
