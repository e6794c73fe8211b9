// A banner that slides in at the left edge, shows the jar filling up, and slides out again. Ignores touches,
// and waits while a panel covers it.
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
