// The player's resources. All grants, payments and price checks use this class; changes are saved at once. It
// subtracts a price even if the player can't pay it, so screens must pay and grant through Trade.h.
#pragma once

#include <string>
#include <vector>

#include "game/data/DBResourceInfo.h"
#include "game/data/ResourceList.h"

namespace ResourceId {
constexpr int experience = -1;  // only in resource lists; added to the player's profile
constexpr int coins = 1;
constexpr int foods = 2;
constexpr int bucks = 3;  // called gems on the screen
constexpr int evolutionMaterial = 4;
}  // namespace ResourceId

class Resources {
public:
    static Resources* sharedManager();

    // Call it after the save was changed elsewhere, for example by a downloaded update.
    void loadData();
    DBResourceInfo getResourceInfo(int id);               // a copy
    void setResourceC2(int id, const std::string& text);  // a spare column, for challenge tokens
    int amountOfResource(int id);
    float bucksValueForResource(int id);  // price of one unit in gems

    // With `log`, the resource bar shows the change, and changes of gems and evolution material are logged.
    void addResource(int id, int delta, bool log);
    void addResource(const ResourceList& list) { addResourceMultiplied(list, 1); }
    void addResourceDouble(const ResourceList& list) { addResourceMultiplied(list, 2); }
    void addResourceMultiplied(const ResourceList& list, int factor);
    // Subtracts the list's amounts, but adds its experience.
    void addResourceForBuy(const ResourceList& list);

    // The amount of the last entry with that id; 0 when there is none.
    static int getAmountResource(const ResourceList& list, int id);

    // Whether the player can pay. A shortage is reported and, with `show`, opens an alert or the store.
    bool checkResourceAvailable(int id, int amount, bool show);
    bool checkResourceAvailable(const ResourceList& list, bool show);
    // Offers ways to get the resource; packs only while the store is open. Defined in
    // game/park/Announcements.cpp.
    static void showShortage(int id);

    // Adds earnings to the log of earnings under this name.
    void addResourceEvent(const std::string& name, const std::string& detail, int id, int amount);
    void addResourceEvent(const std::string& name, const std::string& detail, const ResourceList& list);

private:
    DBResourceInfo* find(int id);
    void save(const DBResourceInfo& row);
    static void logAndShowChange(int id, int delta);

    std::vector<DBResourceInfo> rows;  // guarded by the save's lock
    int timesOpened = 0;               // identifies the opened save that the rows were read from
};
