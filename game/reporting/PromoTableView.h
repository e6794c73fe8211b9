// A row of cards of our other games on a board, which scrolls sideways. A tap on a card starts that game or
// opens its store page. Uses design points and is anchored at its centre.
#pragma once

#include <string>

#include "engine/widget/TableView.h"
#include "game/EngineNames.h"
#include "game/ads/PromoEntry.h"

class PromoTableView : public Node, public TableViewDataSource {
public:
    struct Style {
        std::string source = "QuitPromo";  // for reports of taps
        bool marksNewGames = true;         // those that aren't installed, if they have an animated title
    };

    static PromoTableView* create(float width);  // all games, in random order
    static PromoTableView* create(float width, PromoList games, Style style);
    bool init(float width, PromoList games, Style style);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return std::ssize(games); }
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView* table, std::ptrdiff_t index) override;

private:
    void buttonCallback(const std::string& packageId) const;

    PromoList games;
    Style style;
};
