// The types of battle. The numbers are used in reports to the server.
#pragma once

enum class BattleType { Campaign = 1, Campaign2 = 2, Tower = 1094, FightChallenge = 1095, Tournament = 1099 };
