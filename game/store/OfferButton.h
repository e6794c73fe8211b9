// The button of an offer at the island's edge, with the time that is left on a plate at its foot.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

struct OfferButtonLook {
    std::string name, picture;
    float width;  // in points of the design
    std::int64_t endTime;
};

// Its parent is a menu of its own. The owner removes that when the offer is over.
ImageItem* addOfferButton(const OfferButtonLook& look, std::function<void()> tapped,
                          std::function<void()> over);
