// Keys of settings that several classes share and none owns. Each is defined only once, because a misspelt
// key would silently read 0. Keys for sounds, advertisements and reports are in Constants.h; those of the
// session are private to SessionTime.cpp.
#pragma once

#include "game/app/ConstantText.h"

inline constexpr ConstantText profileNameKey = "profileName";
inline constexpr ConstantText profileAvatarKey = "profileCharacter";  // int: from 1
inline constexpr ConstantText playerAgeKey = "playerAgeKey";          // int: standardPlayerAge until entered
inline constexpr int standardPlayerAge = 3;
inline constexpr ConstantText userDomainKey = "userDomainIdKey";  // int: the player's balancing variant
inline constexpr ConstantText idleRewardStampKey = "battleClaimTimeStamp";  // int: stamp of the last claim
inline constexpr ConstantText giftDayKey = "dailyBonusCollectDayNumber";    // int: day of last gift, from 1
inline constexpr ConstantText fusedKindsKey = "createdfusionproducts";      // "2801,2802,": dragon kinds
inline constexpr ConstantText hasPurchasedKey = "isinapppurchased";         // bool: the player has ever paid
inline constexpr ConstantText vipPointsShowKey = "vipPointsShow";           // "before,gained": VIP points

// Steps of the older tutorials, int. New players start after their end.
inline constexpr ConstantText tutorialStepKey = "goalNo";
inline constexpr ConstantText collectionStepKey = "myCollectionGoalKey";
inline constexpr ConstantText dragonStepKey = "productUpdateGoalKey";
inline constexpr ConstantText calendarStepKey = "dailyBonusGoalKey";
inline constexpr ConstantText summonStepKey = "summonGoalKey";
inline constexpr ConstantText guidedBattleKey = "mapDesignGoalKey";  // the last battle with a pointing hand
