// The fights of one challenge as named banners, two in a row. Only to look at; nothing in the game leads here yet.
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
