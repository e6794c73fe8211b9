#include "game/activities/GachaBox.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "game/activities/StoredPairs.h"

using namespace engine;

namespace {

using namespace ResourceId;
constexpr Prize prizes[GachaBox::boxCount] = {{coins, 300}, {foods, 20},   {bucks, 5},   {coins, 500},
                                              {foods, 30},  {coins, 1000}, {foods, 50},  {bucks, 5},
                                              {bucks, 3},   {bucks, 8},    {coins, 500}, {foods, 30},
                                              {bucks, 20},  {bucks, 5},    {foods, 20}};
// For each position: the prize's index, and the box's status.
constexpr StoredPairs boxes{"GachaBox_Reward_Claim"};
constexpr const char* startedKey = "GachaBox_Reward_Claim_Start";

// Returns the prize's index and the box's status. Missing or invalid entries count as opened.
std::pair<int, int> boxAt(int position) {
    const StoredPairs::List list = boxes.get();
    if (position >= 0 && position < std::ssize(list)) {
        const auto [prize, status] = list[position];
        if (prize >= 0 && prize < GachaBox::boxCount && status >= 0 && status <= GachaBox::BOX_RECEIVED)
            return list[position];
    }
    return {0, GachaBox::BOX_RECEIVED};
}

}  // namespace

void GachaBox::loadGachaBoxData() {
    if (event.isOver() || boxes.get().empty()) (void)Trade::write(resetGachaBoxData);
}

void GachaBox::resetGachaBoxData() {
    StoredPairs::List list;
    for (int prize = 0; prize < boxCount; ++prize) list.emplace_back(prize, BOX_AVAILABLE);
    Random::shuffle(list);
    boxes.set(list);
    Settings::setBool(startedKey, false);
    event.clear();
    freeBox.clear();
}

Prize GachaBox::prizeOf(int position) {
    return prizes[boxAt(position).first];
}

GachaBox::BOX_STATUS GachaBox::getBoxCellStatus(int position) {
    return static_cast<BOX_STATUS>(boxAt(position).second);
}

void GachaBox::setBoxCellStatus(int position, BOX_STATUS status) {
    StoredPairs::List list = boxes.get();
    if (position < 0 || position >= std::ssize(list)) return;
    list[position].second = status;
    boxes.set(list);
}

int GachaBox::getBoxCellTotalStatus(BOX_STATUS status) {
    return static_cast<int>(
        std::ranges::count_if(boxes.get(), [status](const auto& box) { return box.second == status; }));
}

bool GachaBox::getGachaBoxRewardClaimStart() {
    return Settings::getBool(startedKey);
}

bool GachaBox::canBoxOpenFree() {
    return getBoxCellTotalStatus(BOX_RECEIVED) == 0 || freeBox.isOver();
}

bool GachaBox::startOpening() {
    if (getGachaBoxRewardClaimStart() || getBoxCellTotalStatus(BOX_EXCLUDED) < exclusions) return false;
    StoredPairs::List list = boxes.get();
    for (auto& [prize, status] : list)
        if (status != BOX_EXCLUDED) status = BOX_HIDDEN;
    Random::shuffle(list);
    return Trade::write([&] {
        boxes.set(list);
        Settings::setBool(startedKey, true);
        event.start();
    });
}

std::optional<Prize> GachaBox::openBox(int position, bool isFree) {
    if (getBoxCellStatus(position) != BOX_HIDDEN || (isFree && !canBoxOpenFree())) return {};
    const Prize prize = prizeOf(position);
    const bool isPaid = prize.grant("GachaBoxMG", [&] {
        setBoxCellStatus(position, BOX_RECEIVED);
        if (isFree) freeBox.start();
    });
    if (!isPaid) return {};
    return prize;
}
