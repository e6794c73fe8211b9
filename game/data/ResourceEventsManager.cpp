#include "game/data/ResourceEventsManager.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/SessionTime.h"
#include "game/app/Singleton.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"

namespace Settings = engine::Settings;

namespace {

constexpr struct {
    int resource;
    const char *storeKey, *earnEvent, *spendTotalKey, *earnTotalKey, *balanceKey, *openingKey;
} kinds[] = {{ResourceId::bucks, "allBuckSpendEvents", "gaeBuckEarn", "totalBucksSpend", "totalBucksEarn",
              "userLatestBucks", "userInitialBucks"},
             {ResourceId::evolutionMaterial, "allEvoSpendEvents", "gaeEvoEarn", "totalEvoSpend",
              "totalEvoEarn", "userLatestEvoMaterial", "userInitialEvoMaterial"},
             {ResourceId::foods, "allFoodSpendEvents", "gaeFoodEarn", "totalFoodSpend", "totalFoodEarn",
              "userLatestFood", "userInitialFood"}};

constexpr std::size_t minEntriesToSend = 2;  // a table with only an opening balance isn't sent

int balanceOf(int resource) {
    return Resources::sharedManager()->amountOfResource(resource);
}

int sum(int a, int b) {
    using Limits = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<std::int64_t>(std::int64_t{a} + b, Limits::min(), Limits::max()));
}

// A stored sum with anything but digits counts as 0, even a negative number, because the server expects it.
int sumSoFar(const std::string& value) {
    return value.find_first_not_of("0123456789") == std::string::npos ? engine::toInt(value) : 0;
}

// A table is stored as "key$value#key$value#".
std::map<std::string, std::string> parse(const std::string& stored) {
    std::map<std::string, std::string> table;
    for (const std::string& entry : componentsSeparatedByString(stored, "#")) {
        std::vector<std::string> parts = componentsSeparatedByString(entry, "$");
        std::erase(parts, "");
        if (parts.size() >= 2) table.emplace(parts[0], parts[1]);
    }
    return table;
}

std::map<std::string, std::string> load(const char* storeKey) {
    return parse(Settings::getText(storeKey));
}

void save(const char* storeKey, const std::map<std::string, std::string>& table) {
    std::string text;
    for (const auto& [key, value] : table) text += key + "$" + value + "#";
    Settings::setText(storeKey, text);
}

}  // namespace

ResourceEventsManager* ResourceEventsManager::getInstance() {
    return singleton<ResourceEventsManager>();
}

void ResourceEventsManager::init() {
    updateUserInfo(typeid(this).name());
}

std::string ResourceEventsManager::valueForKey(const std::string& stored, const std::string& key) {
    return parse(stored)[key];
}

void ResourceEventsManager::addEvent(const std::string& name, const std::string& subName, const std::string&,
                                     int amount) {
    add(gems, {name, subName, amount});
}

void ResourceEventsManager::addEventForEvo(const std::string& name, const std::string& subName,
                                           const std::string&, int amount) {
    add(evolutionMaterial, {name, subName, amount});
}

void ResourceEventsManager::addEventForFood(const std::string& name, const std::string& subName,
                                            const std::string&, int amount) {
    add(food, {name, subName, amount});
}

void ResourceEventsManager::addGeneralBuckEvent(const std::string& name, const std::string& subName,
                                                const std::string&, int amount) {
    add(gems, {name, subName, amount, true});
}

void ResourceEventsManager::addGeneralEvoEvent(const std::string& name, const std::string& subName,
                                               const std::string&, int amount) {
    add(evolutionMaterial, {name, subName, amount, true});
}

// Reads the table again each time, so that entries rolled back with a transaction don't return.
void ResourceEventsManager::add(Kind kind, const Entry& entry) {
    Trade::change(tallies[kind]);
    Table table = load(kinds[kind].storeKey);
    record(kind, entry, table);
    save(kinds[kind].storeKey, table);
    if (tallies[kind].sending) tallies[kind].sinceSending.push_back(entry);
}

void ResourceEventsManager::record(Kind kind, const Entry& entry, Table& table) {
    const auto& keys = kinds[kind];
    Tally& tally = tallies[kind];
    const auto put = [&table](const std::string& key, int number) { table[key] = std::to_string(number); };
    if (!entry.general) {
        int& total = entry.name == keys.earnEvent ? tally.earned : tally.spent;
        total = sum(total, entry.amount);
    }
    put(keys.spendTotalKey, tally.spent);
    put(keys.earnTotalKey, tally.earned);
    const std::string key = entry.name + entry.subName;
    put(key, sum(sumSoFar(table[key]), entry.amount));

    if (tally.openingBalance) put(keys.openingKey, *tally.openingBalance);
    put(kinds[gems].balanceKey, balanceOf(ResourceId::bucks));
    put(keys.balanceKey, balanceOf(keys.resource));
    put("userLevel", PlayerState::currentUser ? PlayerState::currentUser->level : 0);
    put("numberOfSessionPlayed", sessionNumber());
    if (const GameApplication* application = GameApplication::sharedApplication())
        table["currentAppVersion"] = application->appVersion;
    if (kind != gems || entry.general) put("totalLeagueCompleted", MapData::getLastCompleteBattleNumber());
}

void ResourceEventsManager::sendDataToFireBase() {
    for (const Kind kind : {gems, evolutionMaterial, food}) {
        const Table table = load(kinds[kind].storeKey);
        if (table.size() < minEntriesToSend || tallies[kind].sending) continue;
        const int balance = balanceOf(kinds[kind].resource);
        tallies[kind].sending = send(kinds[kind].storeKey, table, [kind, balance](bool delivered) {
            getInstance()->onAnswer(kind, delivered, balance);
        });
        if (!tallies[kind].sending) onAnswer(kind, true, balance);  // can't be sent, so empties the table
    }
}

// After delivery, the table starts again with the entries logged since sending.
void ResourceEventsManager::onAnswer(Kind kind, bool delivered, int balanceAtSending) {
    Tally& tally = tallies[kind];
    tally.sending = false;
    const std::vector<Entry> later = std::exchange(tally.sinceSending, {});
    if (!delivered) return;
    tally = {.openingBalance = balanceAtSending};
    Table table;
    for (const Entry& entry : later) record(kind, entry, table);
    save(kinds[kind].storeKey, table);
}
