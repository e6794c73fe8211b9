#include "game/challenges/ComponentProgress.h"

#include "engine/core/Numbers.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ChallengeTokens.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/park/EggPurchase.h"
#include "game/park/Nursery.h"
#include "game/ui/RewardQueue.h"

namespace {

Resources& resources() {
    return *Resources::sharedManager();
}

void report(const std::string& event, const Challenge& challenge, const std::string& parameter) {
    PLOMFirebaseManager::sendAnalyticsEvent(event + std::to_string(challenge.id()), parameter,
                                            std::to_string(PlayerState::currentUser->level), 0);
}

void handIn(DBChallengeUnit& unit) {
    if (!unit.isOpen() || !resources().checkResourceAvailable(unit.unit_type, unit.value, false)) return;
    (void)Trade::pay(unit.unit_type, unit.value, {}, [&] {
        Trade::change(unit).unit_status = DBChallengeUnit::collected;
        return unit.updateDatabase();
    });
}

bool setStatus(DBChallengeComponent& component, DBChallengeComponent::Status status) {
    return Trade::write([&] {
        Trade::change(component).component_status = status;
        return component.updateDatabase();
    });
}

}  // namespace

int ComponentProgress::loadComponentIndex() {
    for (int index = 0; index < std::ssize(challenge.components); ++index) {
        DBChallengeComponent& component = challenge.components[index];
        if (component.component_status != DBChallengeComponent::open) continue;
        const int id = component.challenge_component_id;
        for (DBChallengeUnit* unit : challenge.unitsOf(id)) handIn(*unit);
        if (challenge.numberOfChallageUnitRemains(id) > 0) return index;
        if (setStatus(component, DBChallengeComponent::finished))
            report("gaeChallenge_ComponentComplete_", challenge, "ComponentComplete_" + std::to_string(id));
    }
    return -1;
}

float ComponentProgress::percentage(const DBChallengeComponent& current) const {
    double held = 0, needed = 0;
    for (const DBChallengeUnit* unit : challenge.unitsOf(current.challenge_component_id)) {
        needed += unit->value;
        held += unit->isOpen() ? resources().amountOfResource(unit->unit_type) : unit->value;
    }
    return needed > 0 ? static_cast<float>(100 * held / needed) : 100;
}

bool ComponentProgress::buyToken(const DBChallengeUnit& unit, int card) {
    if (!unit.isOpen()) return false;
    if (ChallengeTokens::isFree(challenge.id(), card))
        return Trade::grant(unit.unit_type, 1, {},
                            [&] { ChallengeTokens::restartWait(challenge.id(), card); });
    const int price = resources().getResourceInfo(unit.unit_type).bucks_value;
    return resources().checkResourceAvailable(ResourceId::bucks, price, false) &&
           Trade::pay(ResourceId::bucks, price, {}, [&] { return Trade::grant(unit.unit_type, 1); });
}

bool ComponentProgress::createBuyComponent(int component) {
    const DBChallengeComponent& row = challenge.components[component];
    const DBProductInfo kind = DBProductInfo::create(engine::toInt(row.componentid));
    const bool isFree = row.component_status == DBChallengeComponent::finished;
    if (row.component_status == DBChallengeComponent::rewarded ||
        (!isFree && !resources().checkResourceAvailable(kind.price, false)))
        return false;

    if (Nursery::setNurseryAddEgg(kind)) {
        const auto mark = whileAlive(&challenge, [owner = &challenge, component] {
            ComponentProgress(*owner).updateChallengeStatus(component);
        });
        if (isFree)
            EggPurchase::makeFree(mark);
        else
            EggPurchase::whenPlaced(mark);
        return true;
    }
    return Trade::pay(isFree ? "" : kind.price, {}, [&] {
        updateChallengeStatus(component);
        return RewardQueue::give({.dragons = {kind.productid}});
    });
}

// Among the writes that give the dragon.
void ComponentProgress::updateChallengeStatus(int component) {
    setStatus(challenge.components[component], DBChallengeComponent::rewarded);
    for (const DBChallengeComponent& each : challenge.components)
        if (each.component_status != DBChallengeComponent::rewarded) return;
    Trade::change(challenge.challengeRow).challenge_status = DBChallenge::completed;
    challenge.challengeRow.updateDatabase();
    Trade::afterwards(whileAlive(&challenge, [owner = &challenge] {
        report("gaeChallenge_Complete_", *owner, "0");
        owner->removeChallengeMyself();
    }));
}
