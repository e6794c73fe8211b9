// The log of earnings: what the player earns and spends, in three small tables in the settings, for gems,
// evolution material and food. The tables are sent to the server after a battle and emptied after
// successful delivery, or at once when they can't be sent. Engine thread only.
#pragma once

#include <array>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

class ResourceEventsManager {
public:
    static ResourceEventsManager* getInstance();
    void init();

    // "gaeBuckEarn", "gaeEvoEarn" and "gaeFoodEarn" count as earned, all other names as spent. Amounts are
    // summed up under name plus sub-name; the detail isn't stored.
    void addEvent(const std::string& name, const std::string& subName, const std::string& detail, int amount);
    void addEventForEvo(const std::string& name, const std::string& subName, const std::string& detail,
                        int amount);
    void addEventForFood(const std::string& name, const std::string& subName, const std::string& detail,
                         int amount);
    // Called by Resources for every change that it logs. These entries aren't included in the totals.
    void addGeneralBuckEvent(const std::string& name, const std::string& subName, const std::string& detail,
                             int amount);
    void addGeneralEvoEvent(const std::string& name, const std::string& subName, const std::string& detail,
                            int amount);

    void sendDataToFireBase();  // sends the tables to our own server
    // Reads an entry of a stored table; empty when there is none.
    static std::string valueForKey(const std::string& stored, const std::string& key);

private:
    enum Kind { gems, evolutionMaterial, food };
    using Table = std::map<std::string, std::string>;
    struct Entry {
        std::string name, subName;
        int amount;
        bool general = false;  // a change logged by Resources, which the totals don't include
    };
    // The part of a table's state that isn't stored. It is empty at each start.
    struct Tally {
        int earned = 0, spent = 0;
        std::optional<int> openingBalance;  // the balance at the last sending
        bool sending = false;
        std::vector<Entry> sinceSending;
    };

    void add(Kind kind, const Entry& entry);
    void record(Kind kind, const Entry& entry, Table& table);
    // False, without a callback, when nothing can be sent. Defined in game/reporting/PLOMNetworking.cpp.
    static bool send(const std::string& storeKey, const Table& table, std::function<void(bool)> answered);
    void onAnswer(Kind kind, bool delivered, int balanceAtSending);

    std::array<Tally, 3> tallies;  // indexed by Kind
};
