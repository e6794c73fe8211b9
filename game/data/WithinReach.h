// The one question before an arrow, and before an offer that nobody asked for: can the player have this now? What he can't
// have yet is shown with its level and its price, but nothing leads him there.
#pragma once

#include <string_view>

// Both change and report nothing. The price is a resource list.
bool isWithinReach(int level, std::string_view price);
int missingResource(std::string_view price);  // the first that he has too little of; 0 when he can pay
