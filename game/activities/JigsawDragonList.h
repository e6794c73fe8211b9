// The strip below the jigsaw with the dragons of all its pictures: won, current and locked.
#pragma once

#include <functional>
#include <memory>

#include "game/ui/DesignCanvas.h"

class ProductData;

class JigsawDragonList : public DesignCanvas {
public:
    // Called with the won dragon that the player wants to place.
    using Chosen = std::function<void(const std::shared_ptr<ProductData>& dragon)>;

    static constexpr float minHeight = 236;
    // The cards grow with the height.
    static JigsawDragonList* create(int currentPicture, float height, Chosen chosen) {
        return make<JigsawDragonList>(currentPicture, height, std::move(chosen));
    }
    bool init(int currentPicture, float height, Chosen chosen);

private:
    void loadCard(DesignCanvas& row, int index);
    void buttonClicked(int index) const;

    int currentPicture = 0;
    Chosen chosen;
};
