// The strip below the jigsaw with the dragons of all its pictures: won, running or still locked.
#pragma once

#include <functional>

#include "game/ui/DesignCanvas.h"

class JigsawDragonList : public DesignCanvas {
public:
    // Told the place, among the hatched dragons, of a won one that the player wants to give a home.
    using Chosen = std::function<void(int dragonIndex)>;

    static JigsawDragonList* create(int running, Chosen chosen) {
        return make<JigsawDragonList>(running, std::move(chosen));
    }
    using Node::init;
    virtual bool init(int running, Chosen chosen);

private:
    void loadCard(DesignCanvas& row, int picture);
    void buttonClicked(int picture) const;

    int running = 0;
    Chosen chosen;
};
