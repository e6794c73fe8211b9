#include "game/arcade/ball/JumpBoxRow.h"

#include "engine/action/Action.h"
#include "engine/sound/Sound.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/ball/Universal.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/StorePanel.h"

namespace {

constexpr Vec2 barPlace{0, 130}, bestPrizePlace{100, 130}, belowBox{0, -112};
constexpr float boxDistance = 181.25f, boxScale = 0.95f, waveStep = 0.08f, openingSeconds = 0.5f;
constexpr int openingFeel = 3;

Vec2 getItemPosition(int box) {
    return {static_cast<float>(1 - box) * boxDistance, 0};
}

void report(const std::string& event) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeBJGOBestReward_" + event);
}

}  // namespace

bool JumpBoxRow::init(Opened opened) {
    whenOpened = std::move(opened);
    boxRewards = ChestPrize::drawForBallGame(PlayerState::currentUser->level, Universal::score);
    loadBoxReward();
    loadAllItems();
    return Node::init();
}

void JumpBoxRow::loadBoxReward() {
    DesignCanvas& bar = DesignCanvas::within(*this, {});
    bar.picture(Universal::picture("jump-box-reward-bar-glow"), {bestPrizePlace})
        ->run(forever(rotateBy(5, 360)));
    bar.picture(Universal::picture("jump-box-reward-bar"), {barPlace});
    bar.text("Best Prize", {barPlace - Vec2{45, 0}, 24, {190, 0}});
    bar.picture(ResourceChip::pictureOf(ResourceId::bucks), {bestPrizePlace - Vec2{22, 0}, 36});
    bar.text(std::to_string(ChestPrize::bestGems), {bestPrizePlace + Vec2{18, 0}, 26});
}

void JumpBoxRow::loadAllItems() {
    if (boxRow) boxRow->removeFromParent();
    boxRow = &DesignCanvas::within(*this, {});
    for (int box = 0; box < boxCount; ++box) {
        Node* slot = boxRow->button({.name = "box-" + std::to_string(box),
                                     .picture = Universal::picture("jump-box-slot-collected"),
                                     .at = getItemPosition(box)},
                                    [this, box] { itemsCallback(box); });
        slot->setScale(boxScale);
        if (!openedBoxes[box]) {
            loadClosedBox(*slot, box);
            continue;
        }
        showPrize(*slot, *openedBoxes[box]);
        boxRow->picture(Universal::picture("jump-box-open-marked"), {getItemPosition(box) + belowBox});
    }
}

void JumpBoxRow::loadClosedBox(Node& slot, int box) {
    lockIcons[box] =
        slot.add(Sprite::create(Universal::picture("jump-box-locked-icon")), slot.middle() + Vec2{0, 10});
    lockIcons[box]->run(sequence(delay(waveStep * static_cast<float>(box + 1)),
                                 forever(sequence(scaleTo(0.4f, 1.1f), scaleTo(0.4f, 1), delay(2)))));
    const Vec2 below = getItemPosition(box) + belowBox;
    if (taken == 0) {
        boxRow->text("FREE", {below, 28, {boxDistance, 0}});
        return;
    }
    MenuAdsLoading* video = RewardedVideo::createButton("OPEN", [this, box] { itemsCallback(box); });
    video->setName("open-" + std::to_string(box));
    boxRow->add(Menu::create({video}), below);
}

void JumpBoxRow::showPrize(Node& slot, const ChestPrize& prize, const std::string& prefix) {
    DesignCanvas& face = DesignCanvas::within(slot, slot.middle());
    face.picture(ResourceChip::pictureOf(prize.resourceId), {{0, 18}, 96});
    face.text(prefix + NumberTexts::getStringFromValue(prize.amount), {{0, -45}, 40, {150, 0}});
}

void JumpBoxRow::itemsCallback(int box) {
    if (openedBoxes[box] || !boxTapEnabled) return;
    Sound::playEffect(imagesMinigamePuzzleGamePath + "tap-reward.mp3");
    if (taken == 0) return itemsClaimed(box);
    report("AdsWatchClicked");
    RewardedVideo::show(ancestor<StorePanel>(),
                        {.source = "BJGOBestReward", .event = "gaeBJGOBestReward_AdsWatched"},
                        whileAlive(this, [this, box] { itemsClaimed(box); }));
}

void JumpBoxRow::itemsClaimed(int box) {
    if (openedBoxes[box]) return;
    const ChestPrize& prize = boxRewards[taken];
    if (!Trade::grant(prize.resourceId, prize.amount, {"BJGOBestReward"})) return;
    ++taken;
    openedBoxes[box] = prize;
    report("ItemClicked");
    if (prize.resourceId == ResourceId::bucks && prize.amount == ChestPrize::bestGems)
        report("BestItemClicked");
    showOpening(box);
}

void JumpBoxRow::showOpening(int box) {
    FeedbackHelper::giveHapticFeedback(openingFeel);
    boxTapEnabled = false;
    Sprite& icon = *lockIcons[box];
    icon.setPicture(Universal::picture("jump-box-open-box-icon"));
    Sound::playEffect(imagesMinigamePuzzleGamePath + "box-open.mp3");
    icon.add(Sprite::create(imagesMinigamePuzzleGamePath + "star-blust.png"), icon.middle())
        ->run(together(scaleTo(3, 0.3f), sequence(fadeOut(0.4f), removeSelf())));
    run(sequence(delay(openingSeconds), call([this, box] {
                     loadAllItems();
                     boxTapEnabled = true;
                     whenOpened(*openedBoxes[box], toWorld(getItemPosition(box)));
                 })));
}
