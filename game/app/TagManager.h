// Remote values: one getter for each, generated from RemoteValues.inc. Nothing is cached, so values take
// effect as soon as they are fetched. Usable from any thread.
#pragma once

#include <string>
#include <vector>

class DBFighterInfo;

class TagManager {
public:
    // Returns the fallback when there is no remote value, or when it should be a number but isn't.
    static int getIntValeForKey(const char* key, int fallback);
    static std::string getStringValeForKey(const char* key, const char* fallback);

#define NUMBER(getter, key, fallback) \
    static int getter() { return getIntValeForKey(key, fallback); }
#define DECIMAL(getter, key, fallback) \
    static float getter() { return decimal(key, fallback); }
#define TEXT(getter, key, fallback) \
    static std::string getter() { return getStringValeForKey(key, fallback); }
#define CHECKED_TEXT(getter, key, fallback)                          \
    static std::string getter(bool (*isUsable)(std::string_view)) {  \
        const std::string text = getStringValeForKey(key, fallback); \
        return isUsable(text) ? text : fallback;                     \
    }
#define CODES(getter, key, fallback) \
    static std::vector<int> getter() { return codes(key, fallback); }
#define IS_ONE(getter, key, fallback) \
    static bool getter() { return getIntValeForKey(key, fallback) == 1; }
#define IS_NOT_ZERO(getter, key, fallback) \
    static bool getter() { return getIntValeForKey(key, fallback) != 0; }
#define IS_NOT_FALSE(getter, key) \
    static bool getter() { return getStringValeForKey(key, "") != "false"; }
#define FIXED(type, getter, value) \
    static constexpr type getter() { return value; }
#include "game/app/RemoteValues.inc"
#undef NUMBER
#undef DECIMAL
#undef TEXT
#undef CHECKED_TEXT
#undef CODES
#undef IS_ONE
#undef IS_NOT_ZERO
#undef IS_NOT_FALSE
#undef FIXED

    // Getters that depend on more than their remote value.
    static int getInAppEnabled();
    static bool isStoreOpen();          // whether getInAppEnabled() means that the store is open
    static int fightWinLooseAdsType();  // interstitials after a battle; none for players who have paid
    static bool getFightDragonType(int battleType);  // whether such battles are fought by hand
    static int maxFighterInTeam(int battleType);
    static int towerOblivionFightType();
    static int towerOblivionUnlockBattleLevel();  // the campaign battle that unlocks the tower
    static float levelFactorForLevel(int level);  // multiplies a fighter's elemental value
    static bool isVRNMapNewDesignShow();          // whether the battle hub shows banners instead of buttons
    static bool isInAppEventEnable(int eventId);
    static bool isChallengeAvailable(int challengeId);
    // "302,0,15,0,0": the id, the first and last day (counted from the first play), the lowest and highest
    // level. "0" when the challenge has no such rule.
    static std::string getDaysForChallenge(int challengeId);
    static std::string getTimesForChallenge(int challengeId);
    static int getAdultAgeLevelOf(const DBFighterInfo* fighter);
    static int getLegendaryAgeLevelOf(const DBFighterInfo* fighter);
    static std::string getSecondEvolvePrice();  // a price list
    static std::string getAppTrackingTransparencyPopUpText();

private:
    static float decimal(const char* key, float fallback);
    static std::vector<int> codes(const char* key, const char* fallback);
};
