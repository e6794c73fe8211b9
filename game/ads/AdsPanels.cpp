#include "game/PanelList.h"

PanelList adsPanels() {
    return {
        {Panel::freeGems, "AdViewPanel", PanelZ::video, {}},
    };
}
