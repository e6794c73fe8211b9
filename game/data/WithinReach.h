// The one question before an arrow, and before an offer that nobody asked for: can the player have this now? What he can't
// have yet is shown with its level and its price, but nothing leads him there.
#pragma once

#include "game/data/ResourceList.h"

// Both change and report nothing.
bool isWithinReach(int level, const ResourceList& price);
int missingResource(const ResourceList& price);  // the first that he has too little of; 0 when he can pay
