// Adds the goals that are missing in the save.
#pragma once

// Creates missing rows in my_goal, in the order of the goals.
void createMissingGoalRows();
