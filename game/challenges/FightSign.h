// The "Fight" sign on the poster of a challenge or tournament. The whole poster is a button; the sign makes
// that visible.
#pragma once

#include "game/ui/DesignCanvas.h"

void addFightSign(DesignCanvas& poster, const std::string& name, Vec2 at, const std::function<void()>& fight);
