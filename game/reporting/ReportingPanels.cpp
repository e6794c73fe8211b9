#include "game/PanelList.h"

PanelList reportingPanels() {
    return {
        {Panel::ownVideo, "OwnAdPanel", PanelZ::video, {}},
        {Panel::moreGames, "MoreGamesPanel", PanelZ::popUp, {}},
    };
}
