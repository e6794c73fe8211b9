#include "game/app/NotificationTable.h"

#include "game/app/LocalizationManager.h"

namespace {

struct Entry {
    int firstId, lastId;
    const char* name;
    const char* opening;
    const char* firstLine;  // translated, like secondLine; the other parts aren't
    const char* between;
    const char* secondLine;
    const char* ending;
};

// clang-format off
constexpr Entry entries[] = {
    {684625, 684625, "BreedNotification", "", "A new egg is waiting in the Love Temple", ". ", "Come back and put it into the nursery", ". 😃"},
    {684626, 684626, "CollectCoinNotification", "", "Your habitat is flooded with a HUGE amount of coins", " 💰. ", "Come back to collect it", " 😃"},
    {684627, 684627, "FightNotification", "", "Your stamina has been fully refilled", " ❤. ", "Come back soon to pick a fight", "! 👊"},
    {684630, 684630, "FusionNotification", "", "Your Fusion has been completed", " 🐉. ", "Come back to put the egg into the nursery", ". 😃"},
    {684631, 684631, "ClaimRewardNotification", "", "You forgot to claim your Daily Reward", " 🎁. ", "Come back and claim it before it is wasted", "! 😃"},
    {684632, 684632, "24HourNotification", "😍 ", "25 free gems for you", " 😍 <br>", "Tap here to collect. Hurry!", ""},
    {684633, 684633, "72HourNotification", "", "New Dragons are available in the market now", " 🐉. ", "Come back and check it out", "!! 😃"},
    {684634, 684634, "JigSawNotification", "", "New pieces are ready to claim in Jigsaw", ". ", "Come and claim the pieces to get rare Dragons", "!!! 😃"},
    {684635, 684635, "EvolutionBattleNotification", "", "Cave of Evolution has started", ". ", "Get back into the action", "!! 👊"},
    {684636, 684636, "OuterDecorNotification", "", "Trees/stones have been removed", " 🌲. ", "Now you have enough space on your island", "!! 😃"},
    {684637, 684637, "48HourNotification", "😍 ", "Your free Egg is waiting for you!", " 😍 <br>", "Tap here to collect. Hurry!", ""},
    {700006, 700006, "FridayNotification", "", "It’s Friday Evening", " 😄. ", "Come back and play for some Extra Rewards", "! 😃"},
    {700007, 700007, "SatdayNotification", "", "This Saturday seems lazy", " 😴. ", "Come back and play for some new Dragons, events and extra rewards", " 😃."},
    {700201, 700201, "DailyRewardAvailavle", "", "Your Daily Bonus is ready to claim", " 🎁. ", "Come Back and collect your Daily REWARD", "! 🎁"},
    {700301, 700301, "SpecialInAppAvailavle", "", "SPECIAL OFFER is running out", " !! 💰 ", "To enjoy the deal, come to your island now", "! 😄"},
    {10000, 19999, "HatchNotification", "", "A new EGG is ready to hatch", ". ", "Come back to find him a new home", ". 😃"},
    {20000, 20999, "CollectFoodNotification", "", "Your Dragons are hungry", " 😟. ", "Grow some food to feed them now", "! 🍓 🍅"},
    {50000, 51999, "50000 ... 50000+1999", "", "It's time to beat the BOSS", " 👊. ", "Defeat him to collect mysterious rewards", ". 😃"},
};
// clang-format on

const Entry* entryOf(int id) {
    for (const Entry& entry : entries) {
        if (id >= entry.firstId && id <= entry.lastId) return &entry;
    }
    return nullptr;
}

std::string translated(const char* line) {
    return LocalizationManager::sharedManager()->getLocalizedString(line);
}

}  // namespace

std::string notificationName(int id) {
    const Entry* entry = entryOf(id);
    return entry ? entry->name : "Default";
}

std::string notificationText(int id) {
    const Entry* entry = entryOf(id);
    return withGameKind(entry ? entry->opening + translated(entry->firstLine) + entry->between +
                                    translated(entry->secondLine) + entry->ending
                              : translated("Come back to your Dragons"));
}
