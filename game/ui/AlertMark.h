// The red exclamation mark in the upper left corner of the island's buttons. It shows that something can be
// collected there.
#pragma once

#include <string_view>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// Adds the mark, hidden at first.
Sprite* addAlertMark(Node& button, std::string_view name);
