#include "game/goals/DailyCalendar.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/Times.h"
#include "game/app/ValueMapFromJSON.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"

using namespace engine;

namespace {

constexpr const char* hasBegunKey = "dailyBonus";
constexpr const char *openKey = "currentDayOfDailyBonus", *collectedKey = "collectedDailyBonusDay";
// The time of the last update, and the seconds then left until the next day. The time is stored as 0 while
// the phone has lost its date, because otherwise all days would open once the date is right again.
constexpr const char *updatedKey = "lastDailyBonusUpdateTime", *leftKey = "extraSecondsDailyBonus";
constexpr int maxDays = 30, formerCoins = 3;  // formerCoins: a type in the file that now gives gems

void store(int open, int secondsLeft) {
    Settings::setInt(updatedKey, isClockSet() ? getTime() : 0);
    Settings::setInt(openKey, open);
    Settings::setInt(leftKey, secondsLeft);
}

// Returns a random dragon with this many stars; 0 when there is none.
int getRewardProductIdForStar(int stars) {
    auto kinds = DBProductInfo::getStarLALLProducts(stars, 0);
    std::erase_if(kinds, [](const DBProductInfo& kind) { return kind.isPrize(); });
    return kinds.empty() ? 0 : kinds[Random::system() % kinds.size()].productid;
}

}  // namespace

std::vector<DailyBonusData> DailyCalendar::loadBonusDataFromJSON() {
    const Value file =
        ValueMapFromJSON::getValueMapFromJsonFile(storeDailyBonusPath + "daily-bonus-data.json");
    std::vector<DailyBonusData> list;
    for (const Value& day : file["BonusData"].asVector()) {
        const int type = day["type"].asInt();
        if (std::ssize(list) < maxDays)
            list.push_back({type == formerCoins ? int{DailyBonusData::gems} : type, day["quantity"].asInt()});
    }
    return list;
}

void DailyCalendar::begin() {
    if (Settings::getBool(hasBegunKey)) {
        // Corrects a stored time far in the future, even if the calendar isn't opened today.
        (void)startStampOrNow(updatedKey, monthAhead);
        return;
    }
    (void)Trade::write([] {
        Settings::setBool(hasBegunKey, true);
        Settings::setInt(collectedKey, 0);
        store(1, daySeconds);
    });
}

void DailyCalendar::setVariablesForUpdate() const {
    if (days.empty() || !isClockSet()) return;
    const int elapsed = -secondsUntil(startStampOrNow(updatedKey, monthAhead));
    int open = Settings::getInt(openKey) + elapsed / daySeconds;
    int left = Settings::getInt(leftKey) - elapsed % daySeconds;
    for (; left <= 0; left += daySeconds) ++open;
    (void)Trade::write([&] { store(std::min(open, dayCount()), left); });  // on failure the next call retries
}

int DailyCalendar::openDays() const {
    return std::min(Settings::getInt(openKey), dayCount());
}

int DailyCalendar::collectedDays() {
    return std::max(0, Settings::getInt(collectedKey));
}

// If the clock was set back, fewer days may be open than were collected; the difference must pass again.
int DailyCalendar::nextDayTime() const {
    return stampAfter(startStampOrNow(updatedKey, monthAhead),
                      Settings::getInt(leftKey) + (collectedDays() - openDays()) * daySeconds);
}

std::optional<int> DailyCalendar::claim() const {
    if (!isDailyBonusAvailable()) return std::nullopt;
    const int day = collectedDays() + 1;
    const DailyBonusData& reward = days[day - 1];
    const int dragon = reward.isDragon() ? getRewardProductIdForStar(reward.stars()) : 0;
    const auto mark = [&] {
        Settings::setInt(collectedKey, day % dayCount());
        if (day == dayCount()) store(0, daySeconds);
        return dragon == 0 || ProductData::createProductInDatabase(dragon, false, 1, "");
    };
    const bool isGems = reward.type == DailyBonusData::gems;
    const bool isPaid = isGems || reward.type == DailyBonusData::food
                            ? Trade::grant(isGems ? ResourceId::bucks : ResourceId::foods, reward.quantity,
                                           {"DailyBonus", "Progress : " + std::to_string(day)}, mark)
                            : Trade::write(mark);
    return isPaid ? std::optional(dragon) : std::nullopt;
}
