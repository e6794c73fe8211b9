// The button "Fight" on the poster of a challenge or tournament. The poster is a button as a whole, and nothing else on it
// says so.
#pragma once

#include "game/ui/DesignCanvas.h"

void addFightSign(DesignCanvas& poster, const std::string& name, Vec2 at, const std::function<void()>& fight);
