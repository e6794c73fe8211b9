// The game's local notifications by id: their names in reports and the texts that they show.
#pragma once

#include <string>

namespace NotificationId {
constexpr int breeding = 684625;
constexpr int stamina = 684627;
constexpr int fusion = 684630;
constexpr int idleReward = 684631;
constexpr int afterOneDay = 684632;
constexpr int afterThreeDays = 684633;
constexpr int jigsaw = 684634;
constexpr int evolutionBattle = 684635;
constexpr int treeOrRock = 684636;
constexpr int afterTwoDays = 684637;
constexpr int friday = 700006;
constexpr int saturday = 700007;
constexpr int firstHatching = 10000;  // plus the egg's my_productid
}  // namespace NotificationId

std::string notificationName(int id);
std::string notificationText(int id);  // in the player's language
