// The log of what the player earns and spends: a small table in the settings each for gems, evolution material and food.
// The tables go to the server after a battle, and a table is emptied only of what has arrived there. Engine thread only.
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

    // "gaeBuckEarn", "gaeEvoEarn" and "gaeFoodEarn" count as earned, every other name as spent. Amounts add up under the
    // name followed by the sub-name; the detail isn't kept.
    void addEvent(const std::string& name, const std::string& subName, const std::string& detail, int amount);
    void addEventForEvo(const std::string& name, const std::string& subName, const std::string& detail,
                        int amount);
    void addEventForFood(const std::string& name, const std::string& subName, const std::string& detail,
                         int amount);
    // For Resources, which logs every change. They count in no total.
    void addGeneralBuckEvent(const std::string& name, const std::string& subName, const std::string& detail,
                             int amount);
    void addGeneralEvoEvent(const std::string& name, const std::string& subName, const std::string& detail,
                            int amount);

    void sendDataToFireBase();
    // From a table as it is stored; empty when it has no such entry.
    static std::string valueForKey(const std::string& stored, const std::string& key);

private:
    enum Kind { gems, evolutionMaterial, food };
    using Table = std::map<std::string, std::string>;
    struct Entry {
        std::string name, subName;
        int amount;
        bool general = false;
    };
    // What is known of a table beside its stored text. It starts anew with every run.
    struct Tally {
        int earned = 0, spent = 0;
        std::optional<int> openingBalance;
        bool sending = false;
        std::vector<Entry> sinceSending;
    };

    void add(Kind kind, const Entry& entry);
    void record(Kind kind, const Entry& entry, Table& table);
    // False, and no answer, when nothing can be sent. Defined in game/reporting/PLOMNetworking.cpp.
    static bool send(const std::string& storeKey, const Table& table, std::function<void(bool)> answered);
    void batchAnswered(Kind kind, bool delivered, int heldAtSending);

    std::array<Tally, 3> tallies;
};
