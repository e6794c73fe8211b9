// The one way to pay and the one way to grant. The resources and the writes that belong to them (rows, settings, other
// trades) reach the save together or not at all; the earn and spend log hears of it afterwards. Animate on true only.
//
//     if (!Trade::pay(ResourceId::bucks, price, {"FarmInstant"}, [&] {
//             Trade::change(record().myFarm).food_id = crop;
//             record().myFarm.updateDatabase();
//         }))
//         return;  // too poor, and the player was shown a way out; or not saved, and nothing has changed
//
//     if (!Trade::grant("1,500;3,10", {"Goal"}, [&] { Settings::setBool(claimedKey, true); })) return;
//
// The writes run at once, after the resources have changed. They fail when a statement fails or when they return false.
// Resources, the player's profile and the settings are then as before, also in memory; so is whatever went through
// `change` or has an `onUndo`. They hold the save: never wait for another thread in them.
#pragma once

#include <functional>
#include <string>
#include <type_traits>
#include <utility>

#include "game/data/ResourceList.h"

namespace Trade {

// The entry of the earn and spend log; none without a name. A grant reports its food, gems and evolution material
// ("gaeFoodEarn", "gaeBuckEarn", "gaeEvoEarn"), a payment its gems.
struct Report {
    std::string name{};
    std::string detail = "0";
    std::string spendEvent = "gaeBuckSpend";  // some spenders are known to the server as "gaeBucksSpend"
};

// A lambda that returns nothing, or false to undo everything.
class Writes {
public:
    Writes() = default;
    template <class Function>
    Writes(Function function) requires std::is_invocable_v<Function&> {
        if constexpr (std::is_void_v<std::invoke_result_t<Function&>>) {
            run = [function]() mutable {
                function();
                return true;
            };
        } else {
            run = [function]() mutable { return static_cast<bool>(function()); };
        }
    }
    bool operator()() const { return !run || run(); }

private:
    std::function<bool()> run;
};

// Experience in a price or reward is earned.
[[nodiscard]] bool pay(const ResourceList& price, const Report& report = {}, const Writes& writes = {});
[[nodiscard]] bool grant(const ResourceList& reward, const Report& report = {}, const Writes& writes = {});
[[nodiscard]] inline bool pay(int resource, int amount, const Report& report = {},
                              const Writes& writes = {}) {
    return pay(ResourceList(resource, amount), report, writes);
}
[[nodiscard]] inline bool grant(int resource, int amount, const Report& report = {},
                                const Writes& writes = {}) {
    return grant(ResourceList(resource, amount), report, writes);
}
// All or nothing, without resources.
[[nodiscard]] bool write(const Writes& writes);

// Among the writes: how to put memory right if they are undone, by dropping a cache for example. Runs after the save
// is as before, the latest first. Outside a trade or Transaction it is dropped.
void onUndo(std::function<void()> restore);
// Among the writes: what must wait until they are final, such as a panel or a message. Outside it runs at once.
void afterwards(std::function<void()> action);

// Among the writes: hands back a member or record that is about to change, and restores it on undo. It must outlive the
// outermost trade, so never a local.
template <class Value>
Value& change(Value& value) {
    onUndo([&value, before = value] { value = before; });
    return value;
}

}  // namespace Trade
