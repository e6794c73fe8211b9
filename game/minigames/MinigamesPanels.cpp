#include "game/PanelList.h"

PanelList minigamesPanels() {
    return {
        {Panel::minigames, "PlayerSelection", PanelZ::popUp, {}},
    };
}
