#include "game/PanelList.h"

PanelList challengesPanels() {
    return {
        {Panel::fightChallenge, "ChooseChallenge9Fight", PanelZ::popUp, {}},
        {Panel::tournaments, "ColosseumTournamentPanel", PanelZ::popUp, {}},
    };
}
