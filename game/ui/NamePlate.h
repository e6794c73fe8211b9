// The small plate with a name on the lower edge of a round button.
#pragma once

#include <string_view>

#include "engine/text/Label.h"
#include "game/EngineNames.h"

// As wide as the button. The colour is wood, red or green. Returns the caption.
Label* addNamePlate(Node& button, std::string_view text, std::string_view colour = "wood");
