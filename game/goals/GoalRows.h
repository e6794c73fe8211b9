// Creates the rows of my_goal that are missing in the save, in the order of the goals.
#pragma once

void createMissingGoalRows();
