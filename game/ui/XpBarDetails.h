// Panel 21: the player's name, level and experience towards the next level. A tap on the name opens its
// editor.
#pragma once

#include "game/ui/PopUpWindow.h"

class XpBarDetails : public PopUpWindow {
public:
    static XpBarDetails* create() { return make<XpBarDetails>(); }
    bool init() override;

private:
    void loadSxpBar();
    void loadVillageName();
    void editProfileNameCallBack();
};
