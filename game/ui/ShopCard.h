// A card in a shop's list: pictures, a name below them, and at the bottom the price or the required level.
// Everything is centred horizontally; heights are measured from the card's lower edge, before scaling.
#pragma once

#include <string_view>

#include "engine/text/Label.h"
#include "game/data/ResourceList.h"
#include "game/ui/ScrollableButton.h"

class ShopCard : public ScrollableButton {
public:
    static ShopCard* create(std::string_view background);  // scaled to the screen

    // Scaled down when it exceeds `room`.
    Sprite* addPicture(std::string_view file, float height, Size room = {});
    Label* addText(std::string_view text, float height, float size, Color4B color = white);
    Label* addDarkText(std::string_view text, float height, float size);  // for parchment
    void addFlag(int element);
    void addStars(int count);
    void addPrice(const ResourceList& price);  // dimmed while the player can't afford it
    // Turns everything grey except the flag, and adds a padlock and the required level.
    void lock(int level);

    std::string_view textWhenFree = "FREE";  // shown instead of a price of 0
    // Position of the padlock: x from the card's centre, y from its lower edge. Choose a place where it hides
    // nothing important.
    Vec2 lockPlace{0, 185};
    float lockWidth = 110;

private:
    float atHeight(float height) const { return height - size().height / 2; }
    void greyOut(Node& node);
};
