// What the panels of goals and daily rewards draw alike.
#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "game/EngineNames.h"

class GoalData;

namespace GoalWidgets {

// A node in the middle of a panel whose children are laid out in points of the design, which fills the screen.
Node* addStage(Node& panel, int z = 1);
// White with an outline, shrunk to its room. The second begins at its place.
Label* addText(Node& parent, std::string_view text, float size, Vec2 at, float room);
Label* addLeftText(Node& parent, std::string_view text, float size, Vec2 at, float room);
Sprite* addPicture(Node& parent, std::string_view file, Vec2 at, float scale = 1);
Sprite* addTurningLight(Node& parent, std::string_view file, Vec2 at);

// Icons with amounts in a row that begins at its place, each named by its resource ("reward-3").
Node* addRewardRow(Node& parent, std::string_view list, float size, Vec2 at, float room);
std::string shownReward(const GoalData& goal);  // its coins, gems and food, as a list
std::string iconOf(const GoalData& goal);
std::string nameOfResource(int resource);  // in the player's language

// The hand that leads a new player to a button.
void addTutorialHand(Node& button);

}  // namespace GoalWidgets
