// A small plate with a name or the time left, at the lower edge of a round button. As wide as the button,
// wider for long names.
#pragma once

#include <string_view>

#include "engine/text/Label.h"
#include "game/EngineNames.h"

struct PlateLook {
    std::string_view colour = "wood";  // or red, green
    // The text's size and the plate's largest width, as shares of the button's width. The defaults suit the
    // small buttons at the island's edges.
    float textShare = 0.238f, widest = 1.38f;
};
inline constexpr PlateLook panelPlate{.textShare = 0.19f, .widest = 1.16f};  // for buttons on panels

// Returns the caption.
Label* addNamePlate(Node& button, std::string_view text, PlateLook look = {});
// For captions whose text changes: uses the widest plate.
void addNamePlate(Node& button, Label* caption, PlateLook look = {});
// Returns the caption, whose parent is the plate; null when the button has none.
Label* nameOn(const Node& button);
