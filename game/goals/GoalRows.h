// Keeps the save's goals in step with those of the game's data.
#pragma once

// Gives the player a row in my_goal for every goal of the game that has none yet, in the order of the goals.
void createMissingGoalRows();
