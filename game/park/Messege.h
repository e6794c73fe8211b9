// The guide dragon's welcome to the battle tutorial. A tap anywhere closes it and opens the battles.
#pragma once

#include "game/ui/PopUpWindow.h"

class Messege : public PopUpWindow {
public:
    static Messege* create() { return make<Messege>(); }
    bool init() override;

    void loadOkButton();  // continues the tutorial at its second step; currently not used

private:
    void loadCharacter();
    void onTouchEnded(Touch*, Event*) override;
    void finish(int nextStep);
};
