// A building whose place and name are those of its row among the decorations, with one picture in its own size.
#pragma once

#include "game/data/BuildingData.h"
#include "game/park/Building.h"

class DecorBuilding : public Building {
protected:
    virtual PlacedDecor& record() const = 0;
    std::string pictureName() const { return "d" + std::to_string(record().decorInfo.decorid) + ".png"; }
    Sprite* addSprite(const std::string& folder);  // also gives the building its size
    // A beating button over the roof, the way to the building's panel.
    Node* addRoofButton(std::string name, const std::string& picture, int panel);
    virtual Vec2 placeOfButton() const;
    // The one that says that what the building has made waits for the player.
    void showReady(bool isReady, int panel);
    bool showsReady() const { return readyButton != nullptr; }

    std::string displayName() const override { return record().decorInfo.name; }
    Footprint savedFootprint() const override;
    void saveCell(Cell cell) override;

private:
    WeakPtr<Node> readyButton;
};
