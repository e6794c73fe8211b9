// Values that the maker tunes from outside: a getter each, from the table RemoteValues.inc. Nothing is kept: a value
// that arrives with a later fetch counts from the next call on. Any thread.
#pragma once

#include <string>
#include <vector>

class DBFighterInfo;

class TagManager {
public:
    // The remote value of a key; the fallback when there is none, or no number where one is asked for.
    static int getIntValeForKey(const char* key, int fallback);
    static std::string getStringValeForKey(const char* key, const char* fallback);

#define NUMBER(getter, key, fallback)           \
    static int getter() {                       \
        return getIntValeForKey(key, fallback); \
    }
#define DECIMAL(getter, key, fallback) \
    static float getter() {            \
        return decimal(key, fallback); \
    }
#define TEXT(getter, key, fallback)                \
    static std::string getter() {                  \
        return getStringValeForKey(key, fallback); \
    }
#define JUDGED_TEXT(getter, key, fallback)                           \
    static std::string getter(bool (*isUsable)(std::string_view)) {  \
        const std::string text = getStringValeForKey(key, fallback); \
        return isUsable(text) ? text : fallback;                     \
    }
#define CODES(getter, key, fallback)   \
    static std::vector<int> getter() { \
        return codes(key, fallback);   \
    }
#define IS_ONE(getter, key, fallback)                \
    static bool getter() {                           \
        return getIntValeForKey(key, fallback) == 1; \
    }
#define IS_NOT_ZERO(getter, key, fallback)           \
    static bool getter() {                           \
        return getIntValeForKey(key, fallback) != 0; \
    }
#define IS_NOT_FALSE(getter, key)                       \
    static bool getter() {                              \
        return getStringValeForKey(key, "") != "false"; \
    }
#define FIXED(type, getter, value)   \
    static constexpr type getter() { \
        return value;                \
    }
#include "game/app/RemoteValues.inc"
#undef NUMBER
#undef DECIMAL
#undef TEXT
#undef JUDGED_TEXT
#undef CODES
#undef IS_ONE
#undef IS_NOT_ZERO
#undef IS_NOT_FALSE
#undef FIXED

    // Those that depend on more than their value.
    static int getInAppEnabled();
    static bool isStoreOpen();          // what that number means
    static int fightWinLooseAdsType();  // interstitials after a battle: none for players who bought something
    static bool getFightDragonType(int battleType);  // whether such battles are fought turn by turn
    static int maxFighterInTeam(int battleType);
    static int towerOblivionFightType();
    static int towerOblivionUnlockBattleLevel();  // the campaign battle from which the tower is open
    static float levelFactorForLevel(int level);
    static bool isVRNMapNewDesignShow();
    static bool isInAppEventEnable(int eventId);
    static bool isChallengeAvailable(int challengeId);
    static std::string getDaysForChallenge(int challengeId);  // "0", or five numbers that begin with the id
    static std::string getTimesForChallenge(int challengeId);
    static int getAdultAgeLevelOf(const DBFighterInfo* fighter);
    static int getLegendaryAgeLevelOf(const DBFighterInfo* fighter);
    static std::string getSecondEvolvePrice();  // a price list
    static std::string getAppTrackingTransparencyPopUpText();

private:
    static float decimal(const char* key, float fallback);
    static std::vector<int> codes(const char* key, const char* fallback);
};
