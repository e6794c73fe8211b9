// The welcome of the battle tutorial, spoken by the guide dragon. A tap anywhere closes it and leads to the battles.
#pragma once

#include "game/ui/PopUpWindow.h"

class Messege : public PopUpWindow {
public:
    static Messege* create() { return make<Messege>(); }
    bool init() override;

    void loadOkButton();  // for a tutorial that goes on with its second step instead

private:
    void loadCharacter();
    void onTouchEnded(Touch*, Event*) override;
    void finish(int nextStep);
};
