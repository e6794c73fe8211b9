// The cards in the store's lists. They are scaled to the screen and anchored at their centre. A finger that
// moves on them scrolls the list.
#pragma once

#include <functional>

#include "game/ui/ScrollableButton.h"

class InAppUnit;

namespace StoreCards {

inline constexpr Size size{270, 400};

ScrollableButton* forUnit(InAppUnit& unit, std::function<void()> tapped);     // named by the unit's id
ScrollableButton* forAdsPack(InAppUnit& unit, std::function<void()> tapped);  // earned with videos, no price
ScrollableButton* forPass(const InAppUnit& unit, std::function<void()> tapped);
ScrollableButton* forVideo(std::function<void()> tapped);

// Starts the video for free gems; if there is none, shows a notice on the panel and returns false.
bool showFreeVideo(Node& panel, const std::string& source);

}  // namespace StoreCards
