#include "game/activities/LuckyGifts.h"

#include "engine/files/Settings.h"
#include "game/ui/RewardQueue.h"

using namespace engine;

namespace {

constexpr const char* gemSpinsKey = "LuckyGifts_SpinByGems";  // spins for gems since the last free spin
constexpr int firstPrice = 10, priceStep = 2, maxGemSpins = 1'000'000;

int getSpinByGems() {
    return std::clamp(Settings::getInt(gemSpinsKey), 0, maxGemSpins);
}

bool payFor(LuckyGifts::Spin kind) {
    if (kind == LuckyGifts::Spin::gems)
        return Trade::pay(ResourceId::bucks, LuckyGifts::getSpinOpenByGemsAmount(),
                          {"LuckyGiftSpin", "0", "gaeBucksSpend"},
                          [] { Settings::setInt(gemSpinsKey, getSpinByGems() + 1); });
    if (kind == LuckyGifts::Spin::free) {
        if (!LuckyGifts::freeSpin.isOver()) return false;
        LuckyGifts::freeSpin.start();
        Settings::setInt(gemSpinsKey, 0);
    }
    return true;
}

}  // namespace

int LuckyGifts::getSpinOpenByGemsAmount() {
    return firstPrice + priceStep * getSpinByGems();
}

std::optional<int> LuckyGifts::spin(Spin kind) {
    const int chosen = randomIndexByWeight(prizes);
    const ResourceList won(prizes[chosen].resource, prizes[chosen].amount);
    if (!Trade::write(
            [&] { return payFor(kind) && RewardQueue::give({.resources = won, .isShownLater = true}); }))
        return {};
    return chosen;
}
