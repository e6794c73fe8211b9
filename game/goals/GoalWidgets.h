// Rewards as shown in the panels of goals and daily rewards.
#pragma once

#include <string>
#include <string_view>

#include "game/data/ResourceList.h"
#include "game/ui/DesignCanvas.h"

class GoalData;

namespace GoalWidgets {

void addDarkStrip(DesignCanvas& canvas, Vec2 at, Size size);  // a background for texts; both ends fade out
void addTurningLight(DesignCanvas& canvas, std::string_view file, PicturePlace place);
// Adds a row of icons with amounts, which starts at `place` and shrinks to fit. Each icon is named after its
// resource ("reward-3").
void addRewardRow(DesignCanvas& canvas, const ResourceList& reward, const TextPlace& place);
ResourceList shownReward(const GoalData& goal);  // only its coins, gems and food
std::string iconOf(const GoalData& goal);
std::string inWords(int resource, int amount);  // "50 Gems"

}  // namespace GoalWidgets
