// Tells the player that a dragon is too young to breed. Its button opens the dragon's panel.
#pragma once

#include <memory>

#include "game/ui/PopUpWindow.h"

class ProductData;

class CrossBreedAlert : public PopUpWindow {
public:
    static CrossBreedAlert* create(const std::shared_ptr<ProductData>& dragon) {
        return make<CrossBreedAlert>(dragon);
    }
    bool init(const std::shared_ptr<ProductData>& dragon);

private:
    void buttonCallBack(const std::shared_ptr<ProductData>& dragon);
};
