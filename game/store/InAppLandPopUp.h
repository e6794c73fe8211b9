// The window of the offer island: the caged dragon on the left, the content of the store unit on the right.
// Buying the unit removes the island for the day.
#pragma once

#include <string_view>

#include "game/ui/PopUpWindow.h"

class InAppUnit;

class InAppLandPopUp : public PopUpWindow {
public:
    static InAppLandPopUp* create(const InAppUnit* unit, std::string_view weekday) {
        return make<InAppLandPopUp>(unit, weekday);
    }
    bool init(const InAppUnit* offered, std::string_view weekday);

private:
    void loadProduct();
    void loadIAPInfo();
    void buttonOkClicked();

    const InAppUnit* unit = nullptr;
};
