// A dragon's card in the lists of the two team choices, and the cell of a list that holds such cards.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/EngineNames.h"
#include "game/campaign/ChosenTeam.h"

struct TeamCard {
    static TableViewCell* emptyCell(TableView& list);
    // The card is ticked while the dragon is in the team.
    void addTo(Node& cell, Vec2 middle, float width) const;

    ProductData& dragon;
    const ChosenTeam& team;
    std::ptrdiff_t index;  // in the list
    std::function<void()> pressed;
};
