#include "game/data/Trade.h"

#include "engine/input/TouchDispatcher.h"
#include "game/data/Databases.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"

namespace Trade {

bool pay(const ResourceList& price, const Report& report, const Writes& writes) {
    const int gems = Resources::getAmountResource(price, ResourceId::bucks);
    if (gems > 0 && engine::TouchDispatcher::isSurprisingTap()) return false;
    const auto held = Databases::save.lock();  // no other thread may spend between check and payment
    return Resources::sharedManager()->checkResourceAvailable(price, true) && write([&] {
               Resources::sharedManager()->addResourceForBuy(price);
               if (gems > 0 && !report.name.empty()) {
                   afterCommit([report, gems] {
                       ResourceEventsManager::getInstance()->addEvent(report.spendEvent, report.name,
                                                                      report.detail, gems);
                   });
               }
               return writes();
           });
}

bool grant(const ResourceList& reward, const Report& report, const Writes& writes) {
    return write([&] {
        Resources::sharedManager()->addResource(reward);
        if (!report.name.empty()) {
            afterCommit([report, reward] {
                Resources::sharedManager()->addResourceEvent(report.name, report.detail, reward);
            });
        }
        return writes();
    });
}

bool write(const Writes& writes) {
    Transaction transaction(Databases::save);
    return writes() && transaction.commit();
}

void onRollback(std::function<void()> restore) {
    Databases::save.onRollback(std::move(restore));
}

void afterCommit(std::function<void()> action) {
    Databases::save.afterCommit(std::move(action));
}

}  // namespace Trade
