// A card of a shop's list: pictures above, a name below them, and at the foot the price or the level that it needs.
// Everything on it stands in the middle, in points of the card's picture, heights counted from its lower edge.
#pragma once

#include <string_view>

#include "engine/text/Label.h"
#include "game/data/ResourceList.h"
#include "game/ui/ScrollableButton.h"

class ShopCard : public ScrollableButton {
public:
    static ShopCard* create(std::string_view background);  // in the size of the screen

    // Made smaller where it leaves the room.
    Sprite* addPicture(std::string_view file, float height, Size room = {});
    Label* addText(std::string_view text, float height, float size, Color4B color = white);
    Label* addDarkText(std::string_view text, float height, float size);  // for parchment
    void addFlag(int element);
    void addStars(int count);
    void addPrice(const ResourceList& price);  // dimmer while the player can't pay it
    // All that stands on the card turns grey, except its flag; a padlock and the level explain why.
    void lock(int level);

    std::string_view whenFree = "FREE";  // instead of a price
    Vec2 lockPlace{0, 185};              // where the padlock hides nothing of interest; x from the middle
    float lockWidth = 110;

private:
    float atHeight(float height) const { return height - size().height / 2; }
    void greyOut(Node& node);
};
