// How the panels of goals and daily rewards show a reward.
#pragma once

#include <string>
#include <string_view>

#include "game/data/ResourceList.h"
#include "game/ui/DesignCanvas.h"

class GoalData;

namespace GoalWidgets {

void addDarkStrip(DesignCanvas& canvas, Vec2 at, Size size);  // behind a text; it fades at both ends
void addTurningLight(DesignCanvas& canvas, std::string_view file, PicturePlace place);
// Icons with amounts in a row that begins at its place and shrinks into its room. Each is named by its resource
// ("reward-3").
void addRewardRow(DesignCanvas& canvas, const ResourceList& reward, const TextPlace& place);
ResourceList shownReward(const GoalData& goal);  // its coins, gems and food
std::string iconOf(const GoalData& goal);
std::string inWords(int resource, int amount);  // "50 Gems"

}  // namespace GoalWidgets
