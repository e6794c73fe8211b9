// A building that is stored as a decoration: place and name come from its row. Its picture isn't scaled to
// the cells.
#pragma once

#include "game/data/BuildingData.h"
#include "game/park/Building.h"

class DecorBuilding : public Building {
protected:
    virtual PlacedDecor& record() const = 0;
    std::string pictureName() const { return "d" + std::to_string(record().decorInfo.decorid) + ".png"; }
    Sprite* addSprite(const std::string& folder);  // also determines the building's size
    // Adds an animated button above the roof that opens the building's panel.
    Node* addRoofButton(std::string name, const std::string& picture, int panel);
    virtual Vec2 placeOfButton() const;
    // Shows or hides the button for an egg or dragon that is ready.
    void showReady(bool isReady, int panel);
    bool showsReady() const { return readyButton != nullptr; }

    std::string displayName() const override { return record().decorInfo.name; }
    Footprint savedFootprint() const override;
    void saveCell(Cell cell) override;

private:
    WeakPtr<Node> readyButton;
};
