// The fights of a challenge as named banners in two columns. Display only; currently unused.
#pragma once

#include "game/ui/StorePanel.h"

class Challenge;

class Challenge9FightList : public StorePanel {
public:
    static Challenge9FightList* create(const Challenge* challenge) {
        return make<Challenge9FightList>(challenge);
    }
    bool init(const Challenge* challenge);
};
