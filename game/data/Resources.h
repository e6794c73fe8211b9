// What the player can spend. Every grant, payment and price check of the game passes here and is saved at once.
// Paying here refuses nothing: screens pay and grant through Trade.h.
// Lists are texts of ids and amounts: "1,500;3,10" are 500 coins and 10 gems.
#pragma once

#include <string>
#include <vector>

#include "game/data/DBResourceInfo.h"
#include "game/data/ResourceList.h"

namespace ResourceId {
constexpr int experience = -1;  // in resource lists only; it goes to the player's profile
constexpr int coins = 1;
constexpr int foods = 2;
constexpr int bucks = 3;  // shown as gems
constexpr int evolutionMaterial = 4;
}  // namespace ResourceId

class Resources {
public:
    static Resources* sharedManager();

    // After the save was changed by others, by a downloaded update for example.
    void loadData();
    DBResourceInfo getResourceInfo(int id);               // a copy
    void setResourceC2(int id, const std::string& text);  // a spare column; challenges count tokens in it
    int amountOfResource(int id);
    float bucksValueForResource(int id);

    // With `log`, gems and evolution material go to the earn and spend log and the resource bar shows the change.
    void addResource(int id, int delta, bool log);
    void addResource(const ResourceList& list) { addResourceMultiplied(list, 1); }
    void addResourceDouble(const ResourceList& list) { addResourceMultiplied(list, 2); }
    void addResourceMultiplied(const ResourceList& list, int factor);
    // Pays the list. Experience in it is earned all the same.
    void addResourceForBuy(const ResourceList& list);

    // The amount of the last entry with that id; 0 when there is none.
    static int getAmountResource(const ResourceList& list, int id);

    // Whether the player can pay. With `show`, a shortage offers a way out on the screen.
    bool checkResourceAvailable(int id, int amount, bool show);
    bool checkResourceAvailable(const ResourceList& list, bool show);
    // That way out; a closed store offers no packs. Defined in game/park/Announcements.cpp.
    static void showShortage(int id);

    // Entries of the earn log under a name of their own.
    void addResourceEvent(const std::string& name, const std::string& detail, int id, int amount);
    void addResourceEvent(const std::string& name, const std::string& detail, const ResourceList& list);

private:
    DBResourceInfo* find(int id);
    void save(const DBResourceInfo& row);
    static void announce(int id, int delta);

    std::vector<DBResourceInfo> rows;  // guarded by the save
    int opening = 0;                   // of the save that the rows are from
};
