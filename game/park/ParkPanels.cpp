#include "game/PanelList.h"
#include "game/park/LevelUpShow.h"
#include "game/park/Messege.h"
#include "game/park/PlayerAgePanel.h"
#include "game/park/PrivacyPolicyPanel.h"
#include "game/park/SoundPanel.h"

PanelList parkPanels() {
    return {
        {Panel::levelUp, "LevelUpShow", PanelZ::levelUp, LevelUpShow::create},
        {Panel::soundSettings, "SoundPanel", PanelZ::popUp, SoundPanel::create},
        {Panel::ageGate, "PlayerAgePanel", PanelZ::gate, PlayerAgePanel::create},
        {Panel::terms, "PrivacyPolicyPanel", PanelZ::gate, PrivacyPolicyPanel::create},
        {Panel::unnumbered, "Messege", PanelZ::popUp, Messege::create},
    };
}
