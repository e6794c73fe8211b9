// The player's team for a battle mode while he is choosing it. Every change is saved at once. A place that
// becomes empty stays so until the next dragon is added.
#pragma once

#include "game/app/BattleType.h"
#include "game/data/ProductData.h"

class ChosenTeam {
public:
    static constexpr size_t minToFight = 2;

    // Loads the saved team, and removes dragons from places that no longer exist in this mode.
    explicit ChosenTeam(BattleType mode);

    const ProductData::List& places() const { return members; }  // null for empty places
    bool has(const ProductData& dragon) const;
    bool isFull() const;
    bool canFight() const;
    // Indices of the two places that form the front row: occupied ones first, then the next to be filled.
    std::vector<size_t> frontRow() const;
    // Returns the index of the dragon's place, or 0 when it isn't in the team.
    int findSlotNo(const ProductData::Pointer& dragon) const;

    // Uses the first empty place; does nothing when the team is full.
    void add(const ProductData::Pointer& dragon);
    void remove(const ProductData::Pointer& dragon);

    // Shows a message when there are too few dragons.
    bool checkCanFight() const;

    // The player's dragons for the list of cards, sorted by ProductData::sortAllProductData. `element` 0
    // includes all elements.
    static ProductData::List loadFighterInfo(int sortKind, int element = 0);

private:
    int modeNumber;  // the BattleType, as stored in the dragons' rows
    ProductData::List members;
};
