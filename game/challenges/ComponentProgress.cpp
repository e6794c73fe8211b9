#include "game/challenges/ComponentProgress.h"

#include <algorithm>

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

void report(const std::string& event, int challengeId, const std::string& parameter) {
    PLOMFirebaseManager::sendAnalyticsEvent(event + std::to_string(challengeId), parameter,
                                            std::to_string(PlayerState::currentUser->level), 0);
}

// Whether the player has the tokens for this task or has already handed them in.
bool isFulfilled(const DBChallengeUnit* unit) {
    return !unit->isOpen() || resources().amountOfResource(unit->unit_type) >= unit->value;
}

void handIn(DBChallengeUnit& unit) {
    if (!unit.isOpen() || !isFulfilled(&unit)) return;
    DBChallengeUnit collected = unit;
    collected.unit_status = DBChallengeUnit::collected;
    if (Trade::pay(unit.unit_type, unit.value, {}, [&] { return collected.updateDatabase(); }))
        unit = collected;
}

}  // namespace

int ComponentProgress::loadComponentIndex() {
    for (int index = 0; index < std::ssize(challenge.components); ++index) {
        DBChallengeComponent& stage = challenge.components[index];
        if (stage.component_status == DBChallengeComponent::open &&
            !handIn(stage, challenge.unitsOf(stage.challenge_component_id)))
            return index;
    }
    return -1;
}

bool ComponentProgress::handIn(DBChallengeComponent& stage, const std::vector<DBChallengeUnit*>& units) {
    for (DBChallengeUnit* unit : units) ::handIn(*unit);
    if (std::ranges::any_of(units, &DBChallengeUnit::isOpen)) return false;
    DBChallengeComponent finished = stage;
    finished.component_status = DBChallengeComponent::finished;
    if (!Trade::write([&] { return finished.updateDatabase(); })) return false;
    stage = finished;
    Trade::afterCommit([challenge = stage.challengeid, id = stage.challenge_component_id] {
        report("gaeChallenge_ComponentComplete_", challenge, "ComponentComplete_" + std::to_string(id));
    });
    return true;
}

bool ComponentProgress::hasDragonToClaim() const {
    for (const DBChallengeComponent& stage : challenge.components)
        if (stage.component_status != DBChallengeComponent::rewarded)
            return std::ranges::all_of(challenge.unitsOf(stage.challenge_component_id), isFulfilled);
    return false;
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
    return Trade::pay(ResourceId::bucks, price, {}, [&] { return Trade::grant(unit.unit_type, 1); });
}

bool ComponentProgress::createBuyComponent(int component) {
    const DBChallengeComponent& row = challenge.components[component];
    const DBProductInfo kind = DBProductInfo::create(engine::toInt(row.componentid));
    const bool isFree = row.component_status == DBChallengeComponent::finished;
    if (row.component_status == DBChallengeComponent::rewarded ||
        (!isFree && !resources().checkResourceAvailable(kind.price, true)))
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

// Call it in the transaction that gives the dragon.
void ComponentProgress::updateChallengeStatus(int component) {
    Trade::change(challenge.components[component]).component_status = DBChallengeComponent::rewarded;
    challenge.components[component].updateDatabase();
    for (const DBChallengeComponent& each : challenge.components)
        if (each.component_status != DBChallengeComponent::rewarded) return;
    Trade::change(challenge.challengeRow).challenge_status = DBChallenge::completed;
    challenge.challengeRow.updateDatabase();
    Trade::afterCommit(whileAlive(&challenge, [owner = &challenge] {
        report("gaeChallenge_Complete_", owner->id(), "0");
        owner->removeChallengeMyself();
    }));
}
