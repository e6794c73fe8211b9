#include "game/PanelList.h"

PanelList battlePassPanels() {
    return {};
}
