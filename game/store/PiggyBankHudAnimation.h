// Slides in at the left edge, shows the jar filling, and leaves by itself. It takes no touches, and waits while a panel lies
// above it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class PiggyBankHudAnimation : public Node {
public:
    static PiggyBankHudAnimation* create(int before, int gems, int capacity) {
        return make<PiggyBankHudAnimation>(before, gems, capacity);
    }
    bool init(int before, int gems, int capacity);

private:
    bool isCovered() const;
};
