#include "game/goals/DBSummonInfo.h"

#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/StartStamp.h"

using namespace engine;

namespace {

constexpr int hour = 3600;
constexpr const char* chances = "32.0,32.0,31.0,2.0,1.0";

constexpr struct Kind {
    const char* name;
    int coolDown;
    const char* cardPrice;
} basic{"Basic", 8 * hour, "101,1"}, heroic{"Heroic", 48 * hour, "102,1"},
    friendship{"Friendship", 0, "103,10"};

// There is a small and a large offer for each element; ids are assigned in this order.
constexpr struct {
    int element;
    Kind kind;
} elements[] = {{1, basic}, {2, heroic}, {3, friendship}, {4, basic}, {7, heroic}, {6, friendship}};
constexpr struct {
    const char *price, *picture;
    int dragons, unlockBattle;
} sizes[] = {{"3,100", "elementalpack", 1, 1}, {"3,400", "multiplepack", 5, 5}};

std::string keyOf(int id) {
    return "LastTimeSummon-" + std::to_string(id);
}

}  // namespace

DBSummonInfo DBSummonInfo::create(int id) {
    if (id < 1 || id > offerCount) return {};
    const auto& [element, kind] = elements[(id - 1) / 2];
    const auto& size = sizes[(id - 1) % 2];
    return {.summonId = id,
            .summonName = kind.name,
            .starChances = chances,
            .cardPrice = kind.cardPrice,
            .gemPrice = size.price,
            .lastTimeSummon = getLastTimeSummon(id),
            .coolDownSeconds = kind.coolDown,
            .elementId = element,
            .packImage = size.picture + std::to_string(element),
            .summonCount = size.dragons,
            .unlockBattle = size.unlockBattle};
}

int DBSummonInfo::getLastTimeSummon(int id) {
    return startStampOrNow(keyOf(id));
}

void DBSummonInfo::setLastTimeSummon(int id) {
    Settings::setInt(keyOf(id), getTime());
}
