#include "game/PanelList.h"

PanelList campaignPanels() {
    return {
        {Panel::chooseTeam, "NewChooseTeam", PanelZ::hub, {}},
        {Panel::campaignMap, "MapDesign", PanelZ::hub, {}},
        {Panel::secondCampaign, "MapDesignCampaign2", PanelZ::hub, {}},
        {Panel::battlePreview, "EnemyInfoPanel", PanelZ::popUp, {}},
    };
}
