#include "game/data/Trade.h"

#include "game/data/Databases.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"

namespace Trade {
namespace {

bool payChecked(std::string_view price, const Report& report, const Writes& writes) {
    return write([&] {
        Resources::sharedManager()->addResourceForBuy(price);
        const int gems = Resources::getAmountResource(price, ResourceId::bucks);
        if (gems > 0 && !report.name.empty()) {
            afterwards([report, gems] {
                ResourceEventsManager::getInstance()->addEvent(report.spendEvent, report.name, report.detail,
                                                               gems);
            });
        }
        return writes();
    });
}

}  // namespace

bool pay(std::string_view price, const Report& report, const Writes& writes) {
    const auto held = Databases::save.hold();  // no worker spends between the check and the payment
    return Resources::sharedManager()->checkResourceAvailable(price, true) &&
           payChecked(price, report, writes);
}

bool pay(int resource, int amount, const Report& report, const Writes& writes) {
    const auto held = Databases::save.hold();
    return Resources::sharedManager()->checkResourceAvailable(resource, amount, true) &&
           payChecked(RewardData::resourceList(resource, amount), report, writes);
}

bool grant(std::string_view reward, const Report& report, const Writes& writes) {
    return write([&] {
        Resources::sharedManager()->addResource(reward);
        if (!report.name.empty()) {
            afterwards([report, list = std::string(reward)] {
                Resources::sharedManager()->addResourceEvent(report.name, report.detail, list);
            });
        }
        return writes();
    });
}

bool grant(int resource, int amount, const Report& report, const Writes& writes) {
    return grant(RewardData::resourceList(resource, amount), report, writes);
}

bool write(const Writes& writes) {
    Transaction transaction(Databases::save);
    return writes() && transaction.commit();
}

void onUndo(std::function<void()> restore) {
    Databases::save.onUndo(std::move(restore));
}

void afterwards(std::function<void()> action) {
    Databases::save.afterCommit(std::move(action));
}

}  // namespace Trade
