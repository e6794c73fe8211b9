#include "game/activities/SpinWheel.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/ui/RewardBar.h"

namespace {

using namespace ResourceId;
// In anticlockwise order from the top.
constexpr Prize wheelSegments[] = {{coins, 250, 100}, {coins, 800, 70}, {coins, 1500, 5},  {coins, 1000, 30},
                                   {bucks, 3, 60},    {coins, 450, 90}, {coins, 1200, 10}, {bucks, 8, 20}};
constexpr float segmentDegrees = 45, fullTurns = 11;
constexpr float closeDelay = 2, spinSeconds = 14, beepSeconds = 0.1f;

constexpr Vec2 wheelPlace{0, -30}, standPlace{0, -37}, pointerPlace{0, -4}, buttonPlace{0, -385};
constexpr PicturePlace banner{{0, 312}};
constexpr TextPlace caption{{0, 260}, 24, {400, 0}};
constexpr float iconRadius = 104, amountRadius = 160, amountSize = 32;

// The won prize in front of the wheel, relative to the wheel's centre.
constexpr PicturePlace prizeIcon{{0, 20}, 190};
constexpr TextPlace prizeAmount{{0, -95}, 90, {400, 0}};
constexpr Color3B shade{95, 95, 120};
constexpr float shadeSeconds = 0.2f, popSeconds = 0.3f, turnSeconds = 20;

std::string picture(std::string_view name) {
    return imagesMinigameSpinWheelPath + std::string(name);
}

float angleOf(int segment) {
    return segmentDegrees * (static_cast<float>(segment) + 0.5f);
}

}  // namespace

bool SpinWheel::init() {
    if (!initBoard()) return false;
    loadBackground(picture("bg.png"));
    loadCrossButton();
    crossButton->setVisible(false);
    crossButton->run(sequence(delay(closeDelay), show()));
    selectedSegment = randomIndexByWeight(wheelSegments);
    loadWheel();
    loadScoreBar({coins, bucks});
    spinButton = canvas->button({.name = "spin", .picture = picture("claimReward.png"), .at = buttonPlace},
                                [this] { btnCallBack(); });
    sendEvent("Wheel_Open");
    return true;
}

void SpinWheel::loadWheel() {
    canvas->picture(picture("wheel-back.png"), {standPlace});
    wheel = canvas->picture(picture("wheel.png"), {wheelPlace});
    wheel->setTintsChildren(true);
    canvas->picture(picture("indicator.png"), {pointerPlace});
    canvas->picture(picture("banner-text.png"), banner);
    canvas->text("Spin for a reward", caption);
    int segment = 0;
    for (const Prize& prize : wheelSegments) {
        DesignCanvas& spoke = DesignCanvas::within(*wheel, wheel->middle());
        spoke.setRotation(-angleOf(segment++));
        spoke.setTintsChildren(true);
        spoke.picture(picture(prize.resource == bucks ? "buck.png" : "coin.png"), {{0, iconRadius}});
        spoke.text(std::to_string(prize.amount), {{0, amountRadius}, amountSize});
    }
}

void SpinWheel::btnCallBack() {
    if (isSpinning) return;
    sendEvent("Wheel_Adwatch");
    RewardedVideo::show(this,
                        {.source = "SpinWheel",
                         .rewardTiming = RewardedVideo::RewardTiming::onEveryClose,
                         .otherwise = RewardedVideo::Otherwise::ownVideo},
                        [this] { startSpin(); });
}

void SpinWheel::startSpin() {
    if (isSpinning || !wheelSegments[selectedSegment].grant()) return;
    isSpinning = true;
    spinButton->setVisible(false);
    wheel->run(sequence(easeCubicOut(rotateBy(spinSeconds, 360 * fullTurns + angleOf(selectedSegment))),
                        call([this] { callAfterSpin(); })));
    schedule(&SpinWheel::playSoundEffect, beepSeconds);
}

void SpinWheel::playSoundEffect(float) {
    if (wheel->rotation() <= lastBeepRotation + segmentDegrees / 2) return;
    lastBeepRotation = wheel->rotation();
    playSound("spin-beep.mp3");
}

void SpinWheel::callAfterSpin() {
    unschedule(&SpinWheel::playSoundEffect);
    crossButton->setVisible(false);
    Sprite* spark = canvas->picture(picture("spark.png"), {wheelPlace});
    spark->setScale(0.6f);
    spark->run(scaleBy(0.5f, 1.5f));
    spark->run(forever(rotateBy(turnSeconds, 360)));  // stays as rays behind the prize
    showPrizeLarge(wheelSegments[selectedSegment]);
    bars.at(wheelSegments[selectedSegment].resource)->receive(canvas->toParent().apply(wheelPlace), [this] {
        close();
    });
    playSound("spin-reward.mp3");
}

void SpinWheel::showPrizeLarge(const Prize& prize) {
    wheel->run(tintTo(shadeSeconds, shade));
    DesignCanvas& hub = DesignCanvas::within(*canvas, wheelPlace);
    hub.picture(pictureOf(prize.resource), prizeIcon);
    hub.text(std::to_string(prize.amount), prizeAmount);
    hub.setScale(0);
    hub.run(easeBackOut(scaleTo(popSeconds, 1)));
}
