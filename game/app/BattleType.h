// The kinds of battle. The numbers go to the server and into reports.
#pragma once

enum class BattleType { Campaign = 1, Campaign2 = 2, Tower = 1094, FightChallenge = 1095, Tournament = 1099 };
