// Creates a button in one call:
//
//     addButton(*this, {.name = "claim", .picture = file, .title = "Claim", .at = place},
//               [this] { claim(); });
//
// The button can be moved, hidden, disabled and removed like any node. Buttons in scrolling lists are
// ScrollableButtons.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/widget/ImageItem.h"
#include "game/data/ResourceList.h"
#include "game/ui/Layout.h"

struct ButtonLook {
    std::string name;  // for scripts and guidance; must not depend on the language
    std::string picture;
    std::string title;            // translated, shrunk to fit; its label is named "lblTitle"
    float titleSize = 30;         // font size, before the button is scaled
    Vec2 at;                      // the button's centre, in the parent's space
    float scale = deviceScale();  // use 1 when the parent is already scaled
    int z = 2;
};

// Largest width of a title, as a share of the picture's width, so that it doesn't touch the border.
inline constexpr float buttonTitleShare = 0.78f;

ImageItem* addButton(Node& parent, const ButtonLook& look, std::function<void()> pressed);
// Creates a button with a price and its icon. Without `look.picture`, it looks like a price plate. When the
// price is empty, the button shows the title instead. The caller must take the payment.
ImageItem* addPriceButton(Node& parent, ButtonLook look, const ResourceList& price,
                          std::function<void()> pressed);
