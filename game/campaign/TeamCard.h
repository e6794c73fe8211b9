// A dragon's card in both team choices, and the list cell that contains such cards.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/EngineNames.h"
#include "game/campaign/ChosenTeam.h"

struct TeamCard {
    static TableViewCell* emptyCell(TableView& list);
    // The card has a tick while the dragon is in the team.
    Node* addTo(Node& cell, Vec2 middle, float width) const;  // returns its button

    ProductData& dragon;
    const ChosenTeam& team;
    std::ptrdiff_t index;  // in the list
    std::function<void()> pressed;
};
