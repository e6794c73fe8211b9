// The player's team for one battle mode while he chooses it: its places, and who stands in them. Every change is saved at
// once. A place that is given up stays empty until the next dragon takes it.
#pragma once

#include "game/app/BattleType.h"
#include "game/data/ProductData.h"

class ChosenTeam {
public:
    static constexpr size_t fewestToFight = 2;

    // Dragons in places that the mode no longer has leave the team.
    explicit ChosenTeam(BattleType mode);

    const ProductData::List& places() const { return members; }  // null where one is empty
    bool has(const ProductData& dragon) const;
    bool isFull() const;
    bool canFight() const;
    // The two places, from 0, whose dragons will stand in front: the first that are taken, and then the next to be.
    std::vector<size_t> frontRow() const;
    int findSlotNo(const ProductData::Pointer& dragon) const;  // its place from 0; 0 too when it has none

    // Takes the first empty place; nothing happens when there is none.
    void add(const ProductData::Pointer& dragon);
    void remove(const ProductData::Pointer& dragon);

    // Tells the player when they are too few.
    bool checkCanFight() const;

    // The player's dragons for the list of cards, in an order of ProductData::sortAllProductData. Element 0 is all.
    static ProductData::List loadFighterInfo(int sortKind, int element = 0);

private:
    int key;  // of the mode in the dragons' rows
    ProductData::List members;
};
