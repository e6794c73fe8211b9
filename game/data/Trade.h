// All payments and grants go through these functions. The resources and the related writes (rows, settings,
// other trades) are saved in one transaction; the log of earnings is updated afterwards. Animate only when
// the result is true.
//
//     if (!Trade::pay(ResourceId::bucks, price, {"FarmInstant"}, [&] {
//             Trade::change(record().myFarm).food_id = crop;
//             record().myFarm.updateDatabase();
//         }))
//         return;  // the player can't pay and was shown how to get more, or saving failed
//
//     if (!Trade::grant("1,500;3,10", {"Goal"}, [&] { Settings::setBool(claimedKey, true); })) return;
//
// The writes run immediately, after the resources have changed. They fail when a statement fails or when they
// return false. Then the resources, the player's profile and the settings are restored, also in memory, and
// so is everything that went through `change` or has an `onRollback`. The writes hold the save's lock: never
// wait for another thread in them.
#pragma once

#include <functional>
#include <string>
#include <type_traits>
#include <utility>

#include "game/data/ResourceList.h"

namespace Trade {

// The entry in the log of earnings (ResourceEventsManager); none without a name. Grants report food, gems and
// evolution material ("gaeFoodEarn", "gaeBuckEarn", "gaeEvoEarn"), payments only gems.
struct Report {
    std::string name{};
    std::string detail = "0";
    std::string spendEvent = "gaeBuckSpend";  // the server expects "gaeBucksSpend" for some purchases
};

// A lambda that returns nothing, or false to roll everything back.
class Writes {
public:
    Writes() = default;
    template <class Function>
    Writes(Function function)
        requires std::is_invocable_v<Function&>
    {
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

// Experience in a price is added, not subtracted. Takes no gems when the player taps twice and the second tap hits a
// button that has appeared since the first one.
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
// A transaction without resources.
[[nodiscard]] bool write(const Writes& writes);

// Call it in the writes: registers a function that restores in-memory state after a rollback, for example by
// dropping a cache. The last one registered runs first. Ignored outside a trade or transaction.
void onRollback(std::function<void()> restore);
// Call it in the writes: postpones a function, such as opening a panel, until they are committed. Outside a
// trade the function is called at once.
void afterCommit(std::function<void()> action);

// Call it in the writes: returns a member or record that is about to change and restores it after a rollback.
// The value must outlive the outermost trade, so never pass a local variable.
template <class Value>
Value& change(Value& value) {
    onRollback([&value, before = value] { value = before; });
    return value;
}

}  // namespace Trade
