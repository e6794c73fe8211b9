// Asks for the player's age. Can only be closed with its OK button.
#pragma once

#include "game/ui/PopUpWindow.h"

class PlayerAgePanel : public PopUpWindow {
public:
    static PlayerAgePanel* create() { return make<PlayerAgePanel>(); }
    bool init() override;

    static int getUDPlayerAge();
    static void setUDPlayerAge(int years);

private:
    void loadAgeSlider();
    void actionAgeSlider(float value);
    void btnCallBack();

    int age = 0;
    bool isMoved = false;
    WeakPtr<Label> ageLabel;
    WeakPtr<ImageItem> okButton;
};
