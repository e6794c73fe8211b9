// The keys of settings that more than one class reads or writes, and that none of them owns. A misspelt copy of a key would
// silently read 0, so each stands once. Those of sounds, advertisements and reports are in Constants.h; the session's are
// behind the functions of SessionTime.h.
#pragma once

#include "game/app/ConstantText.h"

inline constexpr ConstantText profileNameKey = "profileName";
inline constexpr ConstantText profileAvatarKey = "profileCharacter";  // int: from 1
inline constexpr ConstantText playerAgeKey = "playerAgeKey";  // int: standardPlayerAge until he tells it
inline constexpr int standardPlayerAge = 3;
inline constexpr ConstantText userDomainKey = "userDomainIdKey";  // int: the group he was drawn into
inline constexpr ConstantText idleRewardStampKey = "battleClaimTimeStamp";  // int: its last claim
inline constexpr ConstantText giftDayKey = "dailyBonusCollectDayNumber";    // int: of his latest daily gift
inline constexpr ConstantText fusedKindsKey = "createdfusionproducts";      // "id,id,"
inline constexpr ConstantText hasPurchasedKey = "isinapppurchased";         // bool: he has paid, ever
inline constexpr ConstantText vipPointsShowKey = "vipPointsShow";  // "before,gained": the pop-up counts it up

// Steps of the older battle tutorial, int. New players start beyond it.
inline constexpr ConstantText tutorialStepKey = "goalNo";
inline constexpr ConstantText collectionStepKey = "myCollectionGoalKey";
inline constexpr ConstantText dragonStepKey = "productUpdateGoalKey";
inline constexpr ConstantText calendarStepKey = "dailyBonusGoalKey";
inline constexpr ConstantText summonStepKey = "summonGoalKey";
inline constexpr ConstantText guidedBattleKey = "mapDesignGoalKey";  // the last one with a hand
