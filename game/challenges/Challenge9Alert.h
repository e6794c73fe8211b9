// Shows the selected fight challenge's requirements for the team. For a refused dragon, shows what it lacks,
// with a button that leads to a solution.
#pragma once

#include <memory>

#include "game/ui/PopUpWindow.h"

class ProductData;

class Challenge9Alert : public PopUpWindow {
public:
    static Challenge9Alert* create(std::shared_ptr<ProductData> refused) {
        return make<Challenge9Alert>(std::move(refused));
    }
    bool init(std::shared_ptr<ProductData> refused);

private:
    bool showGeneralAlert();
    bool showProductAlert(const std::shared_ptr<ProductData>& dragon);
    bool show(std::string_view title, const std::string& message, ButtonLook look,
              std::function<void()> pressed);
    void leaveTeamChoice();

    bool hasIcon = false;  // whether the button's picture contains an icon
};
