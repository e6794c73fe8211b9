// The cards of the store's lists. Each comes in the scale of the screen, is placed by its middle, and lets a list scroll
// under the finger.
#pragma once

#include <functional>

#include "game/ui/ScrollableButton.h"

class InAppUnit;

namespace StoreCards {

inline constexpr Size size{270, 400};

ScrollableButton* forUnit(InAppUnit& unit, std::function<void()> tapped);     // named by the unit's id
ScrollableButton* forAdsPack(InAppUnit& unit, std::function<void()> tapped);  // for videos, without a price
ScrollableButton* forPass(const InAppUnit& unit, std::function<void()> tapped);
ScrollableButton* forVideo(std::function<void()> tapped);

// Starts the video for free gems, or says over the panel that there is none.
bool showFreeVideo(Node& panel, const std::string& source);

}  // namespace StoreCards
