#include "game/app/TagManager.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/PlayerState.h"
#include "game/data/ResourceList.h"
#include "game/data/Resources.h"

namespace {

constexpr int storeOpen = 2;  // any other status closes the store

constexpr int campaign = 1;
constexpr int secondCampaign = 2;
constexpr int tower = 1094;

std::string remote(const char* key) {
    return PLOMFirebaseManager::getRemoteConfigValue(key);
}

std::vector<int> codesOf(std::string_view text) {
    std::vector<int> codes;
    for (const std::string& piece : componentsSeparatedByString(text, ","))
        if (const int code = engine::toInt(piece); code > 0) codes.push_back(code);
    return codes;
}

}  // namespace

int TagManager::getIntValeForKey(const char* key, int fallback) {
    return engine::toInt(remote(key), fallback);
}

std::string TagManager::getStringValeForKey(const char* key, const char* fallback) {
    std::string text = remote(key);
    return text.empty() ? fallback : text;
}

float TagManager::decimal(const char* key, float fallback) {
    return engine::toFloat(remote(key), fallback);
}

std::vector<int> TagManager::codes(const char* key, const char* fallback) {
    const std::vector<int> list = codesOf(remote(key));
    return list.empty() || GameApplication::isTestMode() ? codesOf(fallback) : list;
}

int TagManager::getInAppEnabled() {
    return getIntValeForKey("InAppEnableStatus", storeOpen);
}

bool TagManager::isStoreOpen() {
    return getInAppEnabled() == storeOpen;
}

int TagManager::fightWinLooseAdsType() {
    if (PlayerState::hasPurchased()) return 0;
    return GameApplication::isTestMode() ? 3 : getIntValeForKey("fightWinLooseAdsType", 3);
}

bool TagManager::getFightDragonType(int battleType) {
    if (GameApplication::isTestMode()) return false;
    switch (getIntValeForKey("fightDragonType2", 1)) {
        case 2:
            return battleType == campaign;
        case 3:
            return battleType == tower;
        default:
            return false;
    }
}

int TagManager::maxFighterInTeam(int battleType) {
    if (battleType == secondCampaign) return 5;
    return getFightDragonType(battleType) ? 3 : 6;
}

int TagManager::towerOblivionFightType() {
    return GameApplication::isTestMode() ? 1 : getIntValeForKey("towerOblivionFightType", 2);
}

int TagManager::towerOblivionUnlockBattleLevel() {
    const int early = 10, usual = 15, late = 20;
    const int hubDesign = getVRNMapDesignType(), unlockType = getTowerOblivionUnlockType();
    if (hubDesign == 2 || hubDesign == 3) return late;
    if (unlockType == 1 || GameApplication::isTestMode()) return early;
    return unlockType == 2 ? late : usual;
}

float TagManager::levelFactorForLevel(int level) {
    return std::fma(0.3f, static_cast<float>(level), 1.0f);
}

bool TagManager::isVRNMapNewDesignShow() {
    const auto& player = PlayerState::currentUser;
    const auto reached = [&](int level) { return player && player->level >= level; };
    switch (getVRNMapDesignType()) {
        case 1:
            return reached(5);
        case 2:
            return reached(10);
        case 3:
            return reached(7);
        default:
            break;
    }
    const auto map = MapData::getCurrentMapData(false);
    if (!map) return false;
    const int battle = map->currentBattleId();
    return battle >= towerOblivionUnlockBattleLevel() || battle >= battle3EnableLevel();
}

bool TagManager::isInAppEventEnable(int) {
    return true;
}

bool TagManager::isChallengeAvailable(int) {
    return true;
}

std::string TagManager::getDaysForChallenge(int challengeId) {
    switch (challengeId) {
        case 302:
            return "302,0,15,0,0";
        case 303:
            return "303,16,30,0,0";
        default:
            return "0";
    }
}

std::string TagManager::getTimesForChallenge(int) {
    return "0";
}

int TagManager::getAdultAgeLevelOf(const DBFighterInfo*) {
    return 11;
}

int TagManager::getLegendaryAgeLevelOf(const DBFighterInfo*) {
    return 26;
}

std::string TagManager::getSecondEvolvePrice() {
    return ResourceList(ResourceId::evolutionMaterial, getIntValeForKey("secondEvolvePrice", 80)).text();
}

std::string TagManager::getAppTrackingTransparencyPopUpText() {
    return getStringValeForKey("AppTrackingTransparencyPopUpText",
                               "Because of privacy regulations, we need to ask your permission to use your "
                               "data to serve personalised ads. If you don't allow tracking, we won't be "
                               "able to serve more relevant ads to you.\nThank you.");
}
