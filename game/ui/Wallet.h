// Shows the player's amount of a resource at the top of panels where it is spent. Updated on every change.
#pragma once

#include "engine/text/Label.h"
#include "game/EngineNames.h"

class Wallet : public Node {
public:
    static Wallet* create(int resource) { return make<Wallet>(resource); }
    bool init(int resource);

private:
    void show(float);

    int resource = 0, shown = -1;
    WeakPtr<Label> amount;
};
