// Says that the dragon at placingProductIndex is too young to breed, and leads to its panel. Doesn't open without one.
#pragma once

#include "game/ui/PopUpWindow.h"

class CrossBreedAlert : public PopUpWindow {
public:
    static CrossBreedAlert* create() { return make<CrossBreedAlert>(); }
    bool init() override;

private:
    void buttonCallBack();
};
