#include "game/ads/AdTierManager.h"

#include <algorithm>
#include <bit>

#include "engine/files/Settings.h"
#include "game/ads/AdHelpers.h"
#include "game/app/Singleton.h"

namespace {

constexpr const char* seenKey = "AdSeenTotal";
constexpr int firstTierCount = 5;

}  // namespace

AdTierManager* AdTierManager::sharedManager() {
    return singleton<AdTierManager>();
}

void AdTierManager::init() {
    AdHelpers::recordClass(typeid(this));
}

int AdTierManager::getAdSeen() const {
    return engine::Settings::getInt(seenKey);
}

void AdTierManager::setAdSeen(int count) {
    engine::Settings::setInt(seenKey, count);
}

int AdTierManager::getTier() const {
    return static_cast<int>(std::bit_width(static_cast<unsigned>(std::max(getAdSeen(), 0) / firstTierCount)));
}
