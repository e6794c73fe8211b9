#include "game/PanelList.h"
#include "game/park/LevelUpShow.h"
#include "game/park/SoundPanel.h"

PanelList parkPanels() {
    return {
        {Panel::levelUp, "LevelUpShow", PanelZ::levelUp, LevelUpShow::create},
        {Panel::soundSettings, "SoundPanel", PanelZ::popUp, SoundPanel::create},
        {Panel::ageGate, "PlayerAgePanel", PanelZ::gate, {}},
        {Panel::terms, "PrivacyPolicyPanel", PanelZ::gate, {}},
    };
}
