#include "game/PanelList.h"
#include "game/reporting/DefaultQuit.h"
#include "game/reporting/OwnAdPanel.h"
#include "game/reporting/QuitPromoPanel.h"

PanelList reportingPanels() {
    using Style = StoreCard::Style;
    return {
        {Panel::ownVideo, "OwnAdPanel", PanelZ::video, [] { return OwnAdPanel::create(); }},
        {Panel::unnumbered, "OwnAdPanelBottomBar", PanelZ::video,
         [] { return OwnAdPanel::create(Style::bottomBar); }},
        {Panel::unnumbered, "OwnAdPanelPopUp", PanelZ::video,
         [] { return OwnAdPanel::create(Style::popUp); }},
        {Panel::unnumbered, "QuitPromoPanel", PanelZ::overEverything,
         [] { return QuitPromoPanel::create(); }},
        {Panel::unnumbered, "QuitPromoPanelOneGame", PanelZ::overEverything,
         [] { return QuitPromoPanel::create(QuitPromoPanel::Shows::oneGame); }},
        {Panel::unnumbered, "DefaultQuit", PanelZ::overEverything, DefaultQuit::create},
    };
}
