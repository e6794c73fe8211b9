#include "game/campaign/ChestBoxRow.h"

#include "engine/action/Action.h"
#include "engine/sound/Sound.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/campaign/ChestGlow.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/StorePanel.h"

namespace {

// Event names for each caller; empty ones aren't reported.
struct Reports {
    const char *source, *freeOpen, *videoAsked, *videoShown;
};
constexpr Reports reports[] = {
    {"BJGOBestReward", "", "gaeBJGOBestReward_AdsWatchClicked", "gaeBJGOBestReward_AdsWatched"},
    {"ChestPopUp_Battle", "ChestPopUp_FreeOpen_Battle", "ChestPopUp_Battle_AdsWatchClicked",
     "ChestPopUp_Battle_AdsWatched"},
    {"ChestPopUp_Minigame", "ChestPopUp_FreeOpen_Minigame", "ChestPopUp_Minigame_AdsWatchClicked",
     "ChestPopUp_Minigame_AdsWatched"}};

constexpr Vec2 prizeOnBar{100, 0}, captionOnBar{-45, 0};  // relative to the centre of the "Best Prize" bar
constexpr Vec2 belowBox{0, -22};                          // relative to the middle of a box's lower edge
constexpr float boxDistance = 180, boxScale = 0.95f, waveStep = 0.08f;
constexpr float openingSeconds = 0.5f, fadeSeconds = 0.15f;
constexpr float breathSeconds = 0.4f, breathScale = 1.1f, breathPause = 2;
// Relative to a box's centre.
constexpr Vec2 standOffset{0, 10}, shutBoxOffset{0, 10};
constexpr PicturePlace prizeIcon{{0, 18}, 96};
constexpr TextPlace prizeAmount{{0, -45}, 40, {150, 0}};
// The best prize, relative to its own centre.
constexpr PicturePlace bestIcon{{-22, 0}, 36};
constexpr TextPlace bestAmount{{18, 0}, 26};
constexpr int openingHaptic = 3;

Vec2 getItemPosition(int box) {
    return {static_cast<float>(1 - box) * boxDistance, 0};
}

Vec2 below(const Node& slot) {
    return Vec2{slot.middle().x, 0} + belowBox;
}

const Reports& reportsOf(ChestBoxRow::CallFrom from) {
    return reports[static_cast<int>(from) - 1];
}

void send(const std::string& event) {
    if (!event.empty()) PLOMFirebaseManager::sendAnalyticsEvent(event);
}

void playTapSound() {
    Sound::playEffect(imagesMinigamePuzzleGamePath + "tap-reward.mp3");
}

}  // namespace

bool ChestBoxRow::init(CallFrom from, int score, Look pictures, Opened opened) {
    callFrom = from;
    look = std::move(pictures);
    whenOpened = std::move(opened);
    const int level = PlayerState::currentUser->level;
    boxRewards = from == CallFrom::ballJump ? ChestPrize::randomBallGamePrizes(level, score)
                                            : ChestPrize::randomUsualPrizes(level);
    loadAllItems();
    return Node::init();
}

bool ChestBoxRow::canOpenMore() const {
    return paidPrizes.empty() || (paidPrizes.size() < boxCount && AdHelpers::adsHaveStarted());
}

void ChestBoxRow::addBestPrize(DesignCanvas& canvas, Vec2 place) {
    DesignCanvas& prize = DesignCanvas::within(canvas, place);
    prize.picture(ResourceChip::pictureOf(ResourceId::bucks), bestIcon);
    prize.text(std::to_string(ChestPrize::bestGems), bestAmount);
}

void ChestBoxRow::addBestPrizeBar(DesignCanvas& canvas, Vec2 place) {
    turnGlow(
        *canvas.picture(imagesMinigameBallJumpPath + "jump-box-reward-bar-glow.png", {place + prizeOnBar}));
    canvas.picture(imagesMinigameBallJumpPath + "jump-box-reward-bar.png", {place});
    canvas.text("Best Prize", {place + captionOnBar, 24, {190, 0}});
    addBestPrize(canvas, place + prizeOnBar);
}

void ChestBoxRow::loadAllItems() {
    if (boxRow) boxRow->removeFromParent();
    boxRow = &DesignCanvas::within(*this, {});
    for (int box = 0; box < boxCount; ++box) {
        Node* slot = boxRow->button(
            {.name = "box-" + std::to_string(box), .picture = look.slot, .at = getItemPosition(box)},
            [this, box] { itemsCallback(box); });
        slot->setScale(boxScale);
        if (!look.glow.empty()) turnGlow(*slot->add(Sprite::create(look.glow), slot->middle()));
        if (!openedBoxes[box]) {
            loadClosedBox(*slot, box);
            continue;
        }
        showPrize(*slot, *openedBoxes[box]);
        slot->add(Sprite::create(imagesMinigameBallJumpPath + "jump-box-open-marked.png"), below(*slot), 1);
    }
}

void ChestBoxRow::loadClosedBox(Node& slot, int box) {
    if (!look.stand.empty()) slot.add(Sprite::create(look.stand), slot.middle() + standOffset, -1);
    lockIcons[box] = slot.add(Sprite::create(look.shutBox), slot.middle() + shutBoxOffset);
    lockIcons[box]->run(sequence(delay(waveStep * static_cast<float>(box + 1)),
                                 forever(sequence(scaleTo(breathSeconds, breathScale),
                                                  scaleTo(breathSeconds, 1), delay(breathPause)))));
    if (paidPrizes.empty()) {
        DesignCanvas::within(slot, below(slot)).text("FREE", {{}, 28, {slot.size().width, 0}});
        return;
    }
    if (!canOpenMore()) return;
    MenuAdsLoading* video =
        RewardedVideo::createButton("OPEN", [this, box] { itemsCallback(box); }, look.videoButton);
    video->setName("open-" + std::to_string(box));
    // The button has the box's colour, which is grey while the box is protected.
    video->setTintsChildren(true);
    slot.add(Menu::create({video}), below(slot), 1)->setTintsChildren(true);
    if (paidPrizes.size() == 1) PaymentGuard::protect(slot);  // it was free until now
}

void ChestBoxRow::showPrize(Node& slot, const ChestPrize& prize, const std::string& prefix) {
    DesignCanvas& face = DesignCanvas::within(slot, slot.middle());
    face.picture(ResourceChip::pictureOf(prize.resourceId), prizeIcon);
    face.text(prefix + NumberTexts::getStringFromValue(prize.amount), prizeAmount);
}

void ChestBoxRow::itemsCallback(int box) {
    if (openedBoxes[box] || !boxTapEnabled || !PaymentGuard::allows(*lockIcons[box]->parent())) return;
    playTapSound();
    const Reports& names = reportsOf(callFrom);
    if (paidPrizes.empty()) {
        send(names.freeOpen);
        return itemsClaimed(box);
    }
    send(names.videoAsked);
    RewardedVideo::show(ancestor<StorePanel>(), {.source = names.source, .event = names.videoShown},
                        whileAlive(this, [this, box] {
                            playTapSound();
                            itemsClaimed(box);
                        }));
}

// Only the ball game reports the boxes' prizes.
void ChestBoxRow::itemsClaimed(int box) {
    if (openedBoxes[box]) return;
    const ChestPrize& prize = boxRewards[paidPrizes.size()];
    const bool isReported = callFrom == CallFrom::ballJump;
    if (!Trade::grant(prize.resourceId, prize.amount, {isReported ? reportsOf(callFrom).source : ""})) return;
    openedBoxes[box] = paidPrizes.emplace_back(prize);
    if (isReported) {
        send("gaeBJGOBestReward_ItemClicked");
        if (prize.resourceId == ResourceId::bucks && prize.amount == ChestPrize::bestGems)
            send("gaeBJGOBestReward_BestItemClicked");
    }
    showOpening(box);
}

void ChestBoxRow::showOpening(int box) {
    FeedbackHelper::giveHapticFeedback(openingHaptic);
    boxTapEnabled = false;
    Sprite& icon = *lockIcons[box];
    icon.setPicture(look.openBox);
    Sound::playEffect(imagesMinigamePuzzleGamePath + "box-open.mp3");
    addStarBurst(icon, icon.middle());
    icon.run(sequence(delay(openingSeconds - fadeSeconds), fadeTo(fadeSeconds, 0)));
    run(sequence(delay(openingSeconds), call([this, box] {
                     loadAllItems();
                     boxTapEnabled = true;
                     whenOpened(*openedBoxes[box], toWorld(getItemPosition(box)));
                 })));
}
