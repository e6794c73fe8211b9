#include "game/battlepass/RoyalPassRewards.h"

#include <algorithm>

#include "engine/input/TouchDispatcher.h"
#include "engine/sound/Sound.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/battlepass/PassParts.h"
#include "game/battlepass/RoyalPassClaim.h"
#include "game/battlepass/RoyalPassLockCellInfo.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/Resources.h"
#include "game/ui/CanvasList.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr int firstLevelForGems = 3;
constexpr float confirmSeconds = 3;
constexpr float headerHeight = 150, levelHeight = 165, lastHeight = 450, listInset = 8, sheetOverhang = 24,
                columnX = 164, rowWidth = 640;

constexpr float titleX = 156, titlePlateWidth = 304;
// The header of a column, relative to its centre.
constexpr TextPlace premiumTitle{{0, 38}, 24, {230, 0}}, freeTitle{{0, 2}, 28, {240, 0}};
constexpr PicturePlace lockedDragon{{-85, -16}, 90}, ownDragon{{0, -16}, 90};
constexpr Vec2 unlockAt{48, -18};

// A card with its padlock, tick or button, relative to the card's centre.
constexpr PicturePlace cardPicture{{-52, 4}, 104}, cardLock{{118, 50}, 30};
constexpr TextPlace cardAmount{{50, 28}, 32, {116, 0}};
constexpr Vec2 cardStateAt{50, -28};
constexpr Vec2 arrowTip{-62, 0};  // relative to the claim button's centre
constexpr float buttonTitleSize = 22, arrowScale = 0.42f;

// The "FINISH" button between the cards, relative to the row's centre, and its contents.
constexpr Vec2 finishAt{0, -50}, confirmationAt{0, 26};
constexpr PicturePlace finishGem{{-20, -7}, 24};
constexpr TextPlace finishWord{{0, 14}, 17, {80, 0}}, finishPrice{{12, -7}, 21, {44, 0}},
    confirmation{{0, 36}, 18, {204, 60}};

// The last level, relative to the centre of its row.
constexpr PicturePlace exclusiveLock{{84, -95}, 30};
constexpr Vec2 exclusiveStateAt{0, -95}, lastBarAt{0, -175};
constexpr Vec2 lastBarEnd{180, 0};  // relative to the middle of the bar

RoyalPassManager& pass() {
    return *RoyalPassManager::sharedManager();
}

std::string picturePath(std::string_view name) {
    return challengeRoyalPassRewardsPath + name;
}

bool isReached(int index) {
    return pass().gemsToFinish(index) == 0;
}

// Whether only the purchase of the pass is missing.
bool needsPass(int index, PassTrack track) {
    return track == PassTrack::premium && isReached(index) && !RoyalPassManager::getInAppPurchaseData();
}

// Returns the row at which the list opens, above the first level that has a reward to claim or isn't reached.
int firstRow() {
    const int levels = static_cast<int>(pass().royalPassData.size());
    int index = 0;  // of a level; its row is the next one, because the header is row 0
    while (index < levels && isReached(index) && !pass().canClaim(index, PassTrack::free) &&
           !pass().canClaim(index, PassTrack::premium))
        ++index;
    return index;
}

std::string nameOf(const char* thing, int index, PassTrack track) {
    return thing + std::string(track == PassTrack::premium ? "-premium-" : "-free-") +
           std::to_string(pass().royalPassData[index].level);
}

// The row's bar has the level's shield in its middle. The part above the shield shows the second half of the
// progress to this level, the part below it the first half of the progress to the next level.
float rowPercentage(int index) {
    const int coins = RoyalPassManager::getRoyalPassCoin();
    return std::max(0.f, pass().percentTowards(index, coins) - 50) +
           std::min(50.f, pass().percentTowards(index + 1, coins));
}

}  // namespace

bool RoyalPassRewards::init(RoyalPassMainPanel& owner, Size room) {
    if (!Node::init()) return false;
    panel = &owner;
    // The sheet's lower frame is below the window, so that no card covers it.
    const Size sheet{room.width, room.height + scaled(sheetOverhang)};
    add(Sprite::create(picturePath("bg-royal-pass-rewards.png")),
        {room.width / 2, room.height - sheet.height / 2})
        ->setSize(sheet);
    const int levels = static_cast<int>(pass().royalPassData.size());
    const auto height = [levels](int row) {
        return row == 0 ? headerHeight : row == levels ? lastHeight : levelHeight;
    };
    const auto fill = [this, levels](DesignCanvas& canvas, int row) {
        return row == 0        ? loadHeader(canvas)
               : row == levels ? loadLastLevel(canvas, row - 1)
                               : loadLevel(canvas, row - 1);
    };
    list = add(CanvasList::create({room.width, room.height - scaled(listInset)},
                                  {levels + 1, height, fill, rowWidth, true}),
               {});
    list->scrollToCell(firstRow(), false);
    return true;
}

void RoyalPassRewards::refresh() {
    list->reload();
}

// --- rows ---

void RoyalPassRewards::loadHeader(DesignCanvas& row) {
    DesignCanvas& premiumSide = DesignCanvas::within(row, {-titleX, 0});
    premiumSide.picture(picturePath("bg-title-premium.png"), {{}, titlePlateWidth});
    premiumSide.text(PassParts::trackTitle(PassTrack::premium), premiumTitle);
    const bool isOwned = RoyalPassManager::getInAppPurchaseData();
    premiumSide.picture(PassParts::dragonPicture(pass().rewardProductId), isOwned ? ownDragon : lockedDragon)
        ->setFlippedX(true);
    if (RoyalPassManager::isPassForSale())
        premiumSide.listButton({.name = "unlock",
                                .picture = picturePath("btn-unlock.png"),
                                .title = "UNLOCK",
                                .titleSize = buttonTitleSize,
                                .at = unlockAt},
                               [this] { panel->loadUnlockPanel(); });
    DesignCanvas& freeSide = DesignCanvas::within(row, {titleX, 0});
    freeSide.picture(picturePath("bg-title-free.png"), {{}, titlePlateWidth});
    freeSide.text(PassParts::trackTitle(PassTrack::free), freeTitle);
}

void RoyalPassRewards::loadLevel(DesignCanvas& row, int index) {
    const RoyalPassData& level = pass().royalPassData[index];
    loadCard(DesignCanvas::within(row, {-columnX, 0}), index, PassTrack::premium);
    if (level.freeReward.type != PassReward::none)
        loadCard(DesignCanvas::within(row, {columnX, 0}), index, PassTrack::free);
    row.bar(picturePath("progress-bg.png"), picturePath("progress-bar.png"), {}, rowPercentage(index))
        ->setBar({0.5f, 1}, {0, 1});
    PassParts::addLevelShield(row, level.level, isReached(index), {});
    const bool isInProgress = !isReached(index) && (index == 0 || isReached(index - 1));
    if (isInProgress && level.level >= firstLevelForGems) loadFinishButton(row, index);
}

void RoyalPassRewards::loadCard(DesignCanvas& card, int index, PassTrack track) {
    const PassReward& reward = pass().royalPassData[index].reward(track);
    const std::string ground = std::string(track == PassTrack::premium ? "bg-premium" : "bg-free") +
                               (isReached(index) ? "-enable.png" : "-disable.png");
    card.listButton({.name = nameOf("card", index, track), .picture = picturePath(ground)},
                    [this, &reward, track] {
                        if (reward.isClaimed) return;
                        PassParts::playPop();
                        panel->showPopUp(RoyalPassLockCellInfo::create(reward, track));
                    });
    card.picture(PassParts::rewardPicture(reward, track), cardPicture);
    if (reward.type != PassReward::dragon) card.text(std::to_string(reward.value), cardAmount);
    if (reward.isClaimed) card.picture(picturePath("bg-claim-complete.png"));
    if (needsPass(index, track)) card.picture(picturePath("lock.png"), cardLock);
    loadClaimState(DesignCanvas::within(card, cardStateAt), index, track);
}

void RoyalPassRewards::loadClaimState(DesignCanvas& place, int index, PassTrack track) {
    const bool isClaimed = pass().royalPassData[index].reward(track).isClaimed;
    if (isClaimed || !isReached(index)) {
        place.picture(picturePath(isClaimed ? "done.png" : "lock.png"));
        return;
    }
    ScrollableButton* button = place.listButton({.name = nameOf("claim", index, track),
                                                 .picture = picturePath("btn-claim.png"),
                                                 .title = "CLAIM",
                                                 .titleSize = buttonTitleSize},
                                                [this, index, track] { claimCallBack(index, track); });
    if (track == PassTrack::free && !RoyalPassManager::isTutorialDone())
        addGuideArrow(place, arrowTip, Pointing::right, arrowScale, 1, button);
}

void RoyalPassRewards::loadFinishButton(DesignCanvas& row, int index) {
    ScrollableButton* button =
        row.listButton({.name = "finish", .picture = picturePath("btn-bucks-complete.png"), .at = finishAt},
                       [this, index] { bucksCompleteCallBack(index); });
    DesignCanvas& face = DesignCanvas::within(*button, {}, 1);
    face.text("FINISH", finishWord);
    face.picture(ResourceChip::pictureOf(ResourceId::bucks), finishGem);
    face.text(std::to_string(pass().gemsToFinish(index)), finishPrice);
    if (confirmingIndex != index) return;
    row.picture(picturePath("bg-bucks-buy-alert.png"), {confirmationAt});
    row.darkText("Tap Again to Confirm\nSpending Gems", confirmation);
}

void RoyalPassRewards::loadLastLevel(DesignCanvas& row, int index) {
    const auto& levels = pass().royalPassData;
    PassParts::addExclusiveCard(row, pass().rewardProductId);
    if (needsPass(index, PassTrack::premium)) row.picture(picturePath("lock.png"), exclusiveLock);
    loadClaimState(DesignCanvas::within(row, exclusiveStateAt), index, PassTrack::premium);
    PassParts::addLevelBar(row, pass().percentTowards(index, RoyalPassManager::getRoyalPassCoin()),
                           lastBarAt);
    if (index > 0)
        PassParts::addLevelShield(row, levels[index - 1].level, isReached(index - 1), lastBarAt - lastBarEnd);
    PassParts::addLevelShield(row, levels[index].level, isReached(index), lastBarAt + lastBarEnd);
}

// --- taps ---

void RoyalPassRewards::claimCallBack(int index, PassTrack track) {
    if (track == PassTrack::premium && !RoyalPassManager::getInAppPurchaseData())
        return panel->loadUnlockPanel();
    if (track == PassTrack::premium || RoyalPassManager::isTutorialDone())
        return panel->showPopUp(RoyalPassClaim::create(index, track));
    panel->claimReward(index, track, false);  // the very first claim needs no confirmation
}

void RoyalPassRewards::bucksCompleteCallBack(int index) {
    if (TouchDispatcher::isRepeatedTap()) return;
    if (!Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, pass().gemsToFinish(index),
                                                            false)) {
        return RewardedVideo::openFreeGems("RoyalPass", this, [this] { panel->updateScoreBar(); });
    }
    if (confirmingIndex != index) {
        askForConfirmation(index);
        return scheduleOnce("confirmation", [this](float) { askForConfirmation(-1); }, confirmSeconds);
    }
    askForConfirmation(-1);
    if (!pass().finishLevelWithGems(index)) return;
    Sound::playEffect(soundSupremePassPath + "supreme-pass-claim.mp3");
    panel->refresh();
    panel->updateScoreBar();
    PassParts::report("Rpass_Gemspend");
}

void RoyalPassRewards::askForConfirmation(int index) {
    const int changed = std::max(index, confirmingIndex);
    confirmingIndex = index;
    if (changed >= 0) list->reloadCell(changed + 1);
}
