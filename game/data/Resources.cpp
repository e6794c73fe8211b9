#include "game/data/Resources.h"

#include <algorithm>
#include <cstdint>
#include <limits>

#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Announcements.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Trade.h"
#include "game/data/WithinReach.h"

namespace {

int clampedToInt(std::int64_t amount) {
    return static_cast<int>(
        std::clamp<std::int64_t>(amount, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

void addExperience(int amount) {
    DBUserInfo* user = PlayerState::currentUser.get();
    if (!user) return;
    user->experience = clampedToInt(std::int64_t(user->experience) + amount);
    user->updateDatabase(true);
}

void reportShortage(int id) {
    const char* const events[] = {"gaeShortage_Coin", "gaeShortage_Food", "gaeShortage_Bucks",
                                  "gaeShortage_Evo"};
    if (id >= ResourceId::coins && id <= ResourceId::evolutionMaterial)
        PLOMFirebaseManager::sendAnalyticsEvent(events[id - ResourceId::coins], "0", "0", 1);
}

}  // namespace

Resources* Resources::sharedManager() {
    static Resources manager;
    return &manager;
}

void Resources::loadData() {
    const auto held = Databases::save.lock();
    timesOpened = Databases::save.timesOpened();
    rows = DBResourceInfo::select("ORDER BY resid");
}

DBResourceInfo* Resources::find(int id) {
    if (rows.empty() || timesOpened != Databases::save.timesOpened()) loadData();
    const auto row =
        std::find_if(rows.begin(), rows.end(), [id](const auto& each) { return each.resid == id; });
    return row == rows.end() ? nullptr : &*row;
}

DBResourceInfo Resources::getResourceInfo(int id) {
    const auto held = Databases::save.lock();
    const DBResourceInfo* row = find(id);
    return row ? *row : DBResourceInfo::create(id);
}

int Resources::amountOfResource(int id) {
    const auto held = Databases::save.lock();
    const DBResourceInfo* row = find(id);
    return row ? row->amount : 0;
}

float Resources::bucksValueForResource(int id) {
    const auto held = Databases::save.lock();
    const DBResourceInfo* row = find(id);
    return row ? row->bucks_value / 100.f : 0;
}

void Resources::addResource(int id, int delta, bool log) {
    {
        const auto held = Databases::save.lock();
        if (DBResourceInfo* row = find(id)) {
            row->amount = clampedToInt(std::int64_t(row->amount) + delta);
            save(*row);
        }
    }
    if (log) Databases::save.afterCommit([id, delta] { logAndShowChange(id, delta); });
}

void Resources::setResourceC2(int id, const std::string& text) {
    const auto held = Databases::save.lock();
    if (DBResourceInfo* row = find(id)) {
        row->c2 = text;
        save(*row);
    }
}

// If saving fails, the amounts are read from the save again.
void Resources::save(const DBResourceInfo& row) {
    Databases::save.onRollback([this] { rows.clear(); });
    if (!row.updateDatabase()) rows.clear();
}

void Resources::logAndShowChange(int id, int delta) {
    const char* direction = delta > 0 ? "TotalEarn" : "TotalSpend";
    auto* events = ResourceEventsManager::getInstance();
    if (delta != 0 && id == ResourceId::evolutionMaterial)
        events->addGeneralEvoEvent("Evo", direction, "0", delta);
    if (delta != 0 && id == ResourceId::bucks) events->addGeneralBuckEvent("Bucks", direction, "0", delta);
    showResources();
}

void Resources::addResourceMultiplied(const ResourceList& list, int factor) {
    // If this fails, an enclosing trade is rolled back too and reports the failure to its caller.
    (void)Trade::write([&] {
        for (const auto& [id, amount] : list) {
            const int total = clampedToInt(std::int64_t(amount) * factor);
            if (id == ResourceId::experience)
                addExperience(total);
            else
                addResource(id, total, true);
        }
    });
}

void Resources::addResourceForBuy(const ResourceList& list) {
    (void)Trade::write([&] {
        for (const auto& [id, amount] : list) {
            if (id == ResourceId::experience)
                addExperience(amount);
            else
                addResource(id, clampedToInt(-std::int64_t(amount)), true);
        }
    });
}

int Resources::getAmountResource(const ResourceList& list, int id) {
    int result = 0;
    for (const auto& [entry, amount] : list)
        if (entry == id) result = amount;
    return result;
}

bool Resources::checkResourceAvailable(int id, int amount, bool show) {
    if (amountOfResource(id) >= amount) return true;
    if (show) showShortage(id);
    reportShortage(id);
    return false;
}

bool Resources::checkResourceAvailable(const ResourceList& list, bool show) {
    const int missing = missingResource(list);
    if (missing != 0) reportShortage(missing);
    if (missing != 0 && show) showShortage(missing);
    return missing == 0;
}

void Resources::addResourceEvent(const std::string& name, const std::string& detail, int id, int amount) {
    auto* events = ResourceEventsManager::getInstance();
    if (id == ResourceId::foods) events->addEventForFood("gaeFoodEarn", name, detail, amount);
    if (id == ResourceId::evolutionMaterial) events->addEventForEvo("gaeEvoEarn", name, detail, amount);
    if (id == ResourceId::bucks) events->addEvent("gaeBuckEarn", name, detail, amount);
}

void Resources::addResourceEvent(const std::string& name, const std::string& detail,
                                 const ResourceList& list) {
    for (const auto& [id, amount] : list)
        if (amount > 0) addResourceEvent(name, detail, id, amount);
}
