#include "game/activities/JigsawRules.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Random.h"
#include "game/activities/StoredPairs.h"
#include "game/app/Times.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/goals/DailyTaskData.h"
#include "game/ui/RewardQueue.h"

namespace {

constexpr const char* piecesKey = "claimNumberKey";
constexpr const char* freeClaimsKey = "jigsaw-freeclaimleft-key";
constexpr const char* oldDaysKey = "userDaysCountKey";  // older saves: number of days, one claimed piece each
// For each piece: its number, and 1 when it is claimed.
constexpr StoredPairs claimList{"jigsawPieceClaimIndex", "-", "_"};
constexpr int none = -1, maxPieces = 1000;
constexpr int lastPicture = std::size(JigsawRules::pictures) - 1;

std::vector<int> coveredPieces() {
    std::vector<int> covered;
    for (const auto& [piece, state] : claimList.get())
        if (state == 0) covered.push_back(piece);
    return covered;
}

void resetJigsawPieceClaimIndex(int count) {
    StoredPairs::List list;
    for (int piece = 0; piece < count; ++piece) list.emplace_back(piece, 0);
    claimList.set(list);
}

void markClaimed(int first, int last) {
    StoredPairs::List list = claimList.get();
    for (auto& [piece, state] : list)
        if (piece >= first && piece <= last) state = 1;
    claimList.set(list);
}

int secondsSinceStart() {
    return secondsSince(JigsawRules::freeClaim.startTime());
}

bool isTimerStarted() {
    return JigsawRules::freeClaim.startTime() != 0;
}

// The number of free claims gained since the stored time.
int claimsDue() {
    if (!isTimerStarted() || secondsSinceStart() <= JigsawRules::freeClaim.seconds) return 0;
    return std::min(secondsSinceStart() / JigsawRules::freeClaim.seconds, JigsawRules::maxFreeClaims);
}

// The stored number of free claims, without those gained since. New players start with the maximum.
int storedFreeClaims() {
    const int stored = Settings::getInt(freeClaimsKey);
    if (stored == none) return 0;
    return stored > 0 ? std::min(stored, JigsawRules::maxFreeClaims) : JigsawRules::maxFreeClaims;
}

}  // namespace

int JigsawRules::getJigsawFreeClaimNumber() {
    return std::max(Settings::getInt(freeClaimsKey, maxFreeClaims), claimsDue());
}

int JigsawRules::getJigsawFreeClaimRemainingTime() {
    return getJigsawFreeClaimNumber() > 0 ? 0 : freeClaim.secondsLeft();
}

bool JigsawRules::canClaimJigsawPieceIndex(int index) {
    return std::ranges::count(coveredPieces(), index) > 0;
}

int JigsawRules::getCurrentJigsawPieceClaimIndex() {
    const std::vector<int> covered = coveredPieces();
    return covered.empty() ? 0 : covered.front();
}

int JigsawRules::getRandomJigsawPieceClaimIndex() {
    const std::vector<int> covered = coveredPieces();
    return covered.empty() ? 0 : covered[Random::system() % covered.size()];
}

bool JigsawRules::isClaimedAllJigsawPieces() {
    return coveredPieces().empty();
}

void JigsawRules::beginVisit() {
    claimNumber = Settings::getInt(piecesKey);
    if (claimNumber < 1 || claimNumber > maxPieces) claimNumber = pictures[0].pieces;
    rows = static_cast<int>(std::sqrt(claimNumber));
    columns = claimNumber / rows;
    checkClaimCapability();
    (void)Trade::write([this] {
        if (claimList.get().empty()) resetJigsawPieceClaimIndex(claimNumber);
        if (const int days = Settings::getInt(oldDaysKey, none); days != none) {
            markClaimed(0, std::max(days, 0) - 1);
            Settings::setInt(oldDaysKey, none);
        }
    });
}

void JigsawRules::checkClaimCapability() {
    freeClaimsLeft = std::max(storedFreeClaims(), claimsDue());
}

int JigsawRules::getJigsawCurrentProductListIndex() const {
    int index = 0;
    while (index < lastPicture && pictures[index].pieces != claimNumber) ++index;
    return index;
}

void JigsawRules::storeFreeClaims() const {
    Settings::setInt(freeClaimsKey, freeClaimsLeft < 1 ? none : freeClaimsLeft);
}

bool JigsawRules::earnFreeClaim() {
    if (freeClaimsLeft >= maxFreeClaims || claimsDue() == 0) return false;
    return Trade::write([this] {
        // Adds to the stored number, because `freeClaimsLeft` already includes the claims that were due when
        // the visit began.
        Trade::change(freeClaimsLeft) = std::min(storedFreeClaims() + claimsDue(), maxFreeClaims);
        // The current hour continues.
        if (freeClaimsLeft < maxFreeClaims)
            Settings::setInt(freeClaim.key, nowMinus(secondsSinceStart() % freeClaim.seconds));
        storeFreeClaims();
    });
}

void JigsawRules::receiveKeys(int keys) {
    freeClaimsLeft = std::max(freeClaimsLeft, keys);  // another one may have become free during the video
    storeFreeClaims();
}

bool JigsawRules::claim(int index, const std::string& spendName) {
    // Some saves contain a complete picture without its reward: one more claim wins the reward.
    if (pictureCompleted || !(canClaimJigsawPieceIndex(index) || isClaimedAllJigsawPieces())) return false;
    earnFreeClaim();  // in case an hour has ended within the last second
    const auto uncover = [&] {
        ++Trade::change(claimsThisVisit);
        if (!isTimerStarted() || claimsDue() > 0) freeClaim.start();
        storeFreeClaims();
        DailyTaskData::currentDailyTaskComplete(DailyTaskType::claimJigsawPiece);
        markClaimed(index, index);
        if (isClaimedAllJigsawPieces()) giveReward();
    };
    if (freeClaimsLeft < 1) {
        const std::string detail =
            "ClaimNumber " + std::to_string(claimNumber) + " ObjectCount " + std::to_string(claimsThisVisit);
        return Trade::pay(ResourceId::bucks, claimPrice, {spendName, detail, "gaeBucksSpend"}, uncover);
    }
    return Trade::write([&] {
        --Trade::change(freeClaimsLeft);
        RoyalPassManager::checkGoalComplition(PassGoalType::jigsawPiece, 1);
        uncover();
    });
}

void JigsawRules::giveReward() {
    Trade::change(pictureCompleted) = true;
    RewardQueue::setCollectProductFromJigsaw(true);
    RewardQueue::give({.dragons = {productId()}, .isShownLater = true});
    const int next = pictures[std::min(getJigsawCurrentProductListIndex() + 1, lastPicture)].pieces;
    Settings::setInt(piecesKey, next);
    resetJigsawPieceClaimIndex(next);
}
