// An offer's button at the island's edge, with the remaining time on a plate at its lower edge.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

struct OfferButtonLook {
    std::string name, picture;
    float width;  // in design points
    std::int64_t endTime;
};

// The button's parent is a new menu, which the caller must remove when the offer ends. `expired` is called at
// `endTime`.
ImageItem* addOfferButton(const OfferButtonLook& look, std::function<void()> tapped,
                          std::function<void()> expired);
