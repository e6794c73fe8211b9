// A button in one call:
//
//     addButton(*this, {.name = "claim", .picture = buttonPath + "btn-rect-green.png", .title = "Claim", .at = place},
//               [this] { claim(); });
//
// The button can be moved, hidden, disabled and removed like any node. Buttons in scrolling lists are ScrollableButtons.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/widget/ImageItem.h"
#include "game/data/ResourceList.h"
#include "game/ui/Layout.h"

struct ButtonLook {
    std::string name;  // for scripts and guidance; the same in every language
    std::string picture;
    std::string title;            // "lblTitle": white with an outline, translated, shrunk to fit
    float titleSize = 30;         // in the points of the picture
    Vec2 at;                      // of its middle, in the parent
    float scale = deviceScale();  // 1 on a parent that is scaled itself
    int z = 2;
};

inline constexpr float buttonTitleShare =
    0.78f;  // of the picture's width, so that a long title stays off the rim

ImageItem* addButton(Node& parent, const ButtonLook& look, std::function<void()> pressed);
// Shows a price such as "3,25" with its icon, on the price plate when the look has no picture; the title stands for
// a price of nothing. Paying is the caller's affair.
ImageItem* addPriceButton(Node& parent, ButtonLook look, const ResourceList& price,
                          std::function<void()> pressed);
