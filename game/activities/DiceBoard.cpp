#include "game/activities/DiceBoard.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Random.h"
#include "game/activities/StoredPairs.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"

using namespace engine;

namespace {

using namespace ResourceId;
// Indexed by serial number. Each new board assigns the serial numbers to its cells at random.
constexpr Prize prizes[DiceBoard::cellCount] = {
    {coins, 300, 100}, {foods, 20, 100},  {bucks, 5, 100},  {coins, 500, 100}, {foods, 30, 100},
    {bucks, 10, 80},   {coins, 200, 100}, {foods, 50, 50},  {bucks, 5, 100},   {coins, 1000, 70},
    {foods, 80, 70},   {bucks, 5, 100},   {coins, 500, 80}, {foods, 30, 100},  {bucks, 20, 50},
    {coins, 300, 100}, {foods, 20, 100},  {bucks, 10, 80}};
constexpr Prize lapRewards[DiceBoard::rewardedLaps] = {
    {coins, 2000}, {coins, 5000}, {foods, 200}, {bucks, 50}};
constexpr int levelsPerFactor = 4, maxSteps = 1'000'000;
constexpr const char* logName = "DiceBoardMG";

constexpr const char* tokenKey = "DiceBoard_Selected_Cell_Index";
constexpr const char* serialsKey = "DiceBoard_Cell_Shuffled_Serial";
constexpr const char* factorKey = "DiceBoard_Reward_Level_Factor";
constexpr const char* progressKey = "DiceBoard_Free_ProgressStatus";
constexpr StoredPairs claims{"DiceBoard_Reward_Claim"};  // a cell's number, and 1 when its prize is claimed

bool isCell(int number) {
    return number >= 0 && number < DiceBoard::cellCount;
}

int getBoardCellSerialNo(int cell) {
    const auto serials = componentsSeparatedByString(Settings::getText(serialsKey), ",");
    const int serial = cell < std::ssize(serials) ? toInt(serials[cell]) : 0;
    return isCell(serial) ? serial : 0;
}

void storeLevelFactor() {
    Settings::setInt(factorKey, std::max(PlayerState::currentUser->level - 1, 0) / levelsPerFactor + 1);
}

void shuffleSerials() {
    std::vector<int> serials(DiceBoard::cellCount);
    std::iota(serials.begin(), serials.end(), 0);
    Random::shuffle(serials);
    std::string text;
    for (const int serial : serials) text += (text.empty() ? "" : ",") + std::to_string(serial);
    Settings::setText(serialsKey, text);
}

void storeClaims(const std::function<bool(int cell)>& isClaimed) {
    StoredPairs::List list;
    for (int cell = 0; cell < DiceBoard::cellCount; ++cell) list.emplace_back(cell, isClaimed(cell));
    claims.set(list);
}

void layNewBoard() {
    Settings::setInt(tokenKey, DiceBoard::startCell);
    shuffleSerials();
    storeClaims([](int) { return false; });
    storeLevelFactor();
}

void resetEvent() {
    DiceBoard::event.clear();
    Settings::setInt(progressKey, 0);
    layNewBoard();
}

// Each face of the die leads to one of the next unclaimed cells and has the weight of that cell's prize.
std::vector<int> randomPath() {
    std::vector<int> ahead;
    std::vector<Prize> chances;
    for (int cell = DiceBoard::getDiceBoardSelectedCellIndex(); ahead.size() < DiceBoard::faces;) {
        cell = (cell + 1) % DiceBoard::cellCount;
        if (DiceBoard::isBoardCellRewardClaimed(cell)) continue;
        ahead.push_back(cell);
        chances.push_back(prizes[getBoardCellSerialNo(cell)]);
    }
    ahead.resize(randomIndexByWeight(chances) + 1);
    return ahead;
}

bool completeLap(DiceBoard::Roll& roll) {
    layNewBoard();
    // The index of the completed lap; lapNumber() starts at 1 and already refers to the next lap.
    const int lap = std::max(DiceBoard::lapNumber() - 2, 0);
    if (lap >= DiceBoard::rewardedLaps) return true;
    roll.lap = lap;
    return DiceBoard::lapReward(lap).grant(logName);
}

bool claimLastCell(DiceBoard::Roll& roll) {
    const int last = roll.path.back();
    if (last == DiceBoard::startCell) return true;
    Settings::setInt(tokenKey, last);
    storeClaims([last](int cell) { return cell == last || DiceBoard::isBoardCellRewardClaimed(cell); });
    roll.prize = DiceBoard::prizeOf(last);
    return roll.prize->grant(logName);
}

}  // namespace

void DiceBoard::loadBoardData() {
    (void)Trade::write([] {
        if (event.isOver()) return resetEvent();
        if (Settings::getText(serialsKey).size() <= 1) shuffleSerials();
        storeLevelFactor();
    });
}

void DiceBoard::resetDiceRollBoard() {
    resetEvent();
    freeRoll.clear();
}

std::optional<DiceBoard::Roll> DiceBoard::roll(bool isFree) {
    if (isAllBoardCellRewardClaimedCompleted() || (isFree && !freeRoll.isOver())) return {};
    Roll roll{.path = randomPath()};
    const auto start = std::ranges::find(roll.path, startCell);
    std::iota(start, roll.path.end(), startCell);
    const bool isPaid = Trade::write([&] {
        if (isFree) freeRoll.start();
        if (isFree && event.isOver()) event.start();
        Settings::setInt(progressKey, getDiceBoardProgressStatus() + static_cast<int>(roll.path.size()));
        return (start == roll.path.end() || completeLap(roll)) && claimLastCell(roll);
    });
    if (!isPaid) return {};
    return roll;
}

int DiceBoard::getDiceBoardSelectedCellIndex() {
    const int cell = Settings::getInt(tokenKey);
    return isCell(cell) ? cell : startCell;
}

int DiceBoard::getDiceBoardProgressStatus() {
    return std::clamp(Settings::getInt(progressKey), 0, maxSteps);
}

Prize DiceBoard::prizeOf(int cell) {
    Prize prize = prizes[getBoardCellSerialNo(cell)].grownBy(Settings::getInt(factorKey, 1));
    if (prize.resource == bucks) prize.amount *= lapNumber();
    return prize;
}

Prize DiceBoard::lapReward(int lap) {
    return lapRewards[lap].grownBy(Settings::getInt(factorKey, 1));
}

bool DiceBoard::isBoardCellRewardClaimed(int cell) {
    for (const auto& [entry, flag] : claims.get())
        if (entry == cell) return flag == 1;
    return false;
}

bool DiceBoard::isAllBoardCellRewardClaimedCompleted() {
    for (int cell = 0; cell < cellCount; ++cell)
        if (!isBoardCellRewardClaimed(cell)) return false;
    return true;
}
