#include "game/arcade/slots/CMSlotMachine.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/scene/ClipNode.h"
#include "engine/scene/ColorLayer.h"
#include "game/app/Constants.h"

namespace {

// The openings in "frame.png". `payLine` is relative to the picture's centre, `windows` to `payLine`.
constexpr Vec2 payLine{0, 102};
constexpr Rect windows{-246, -145, 492, 290};
constexpr float reelStep = 164;
constexpr Color4B drumColor{255, 249, 232};
constexpr PicturePlace shinePlace{{0, 200}, 1000};

// Symbol n is on the pay line when its reel's position is n times the distance between symbols.
constexpr float symbolDistance = 140, lap = symbolDistance * SlotResult::symbolCount;
constexpr float stripDrop = 475;  // from the first symbol to the middle of the strip's picture
constexpr float tickSeconds = 0.1f, reelSpeed = 150;  // reelSpeed: distance per tick
constexpr float landingDistance = 40, landingSeconds = 0.2f, bounceHeight = -10, bounceSeconds = 0.1f;

int randomBelow(unsigned count) {
    return static_cast<int>(Random::system() % count);
}

}  // namespace

bool CMSlotMachine::init(bool newItems, Stopped stopped) {
    if (!Node::init()) return false;
    whenStopped = std::move(stopped);
    picture(imagesCoinSlotsSlotMachinePath + "shine-new.png", shinePlace);
    ClipNode* clip = add(ClipNode::create(windows), payLine);
    clip->add(ColorLayer::create(drumColor, {windows.width, windows.height}), windows.origin());
    const std::string ending = newItems ? "-new.png" : ".png";
    for (int i = 0; i < SlotResult::reelCount; ++i) {
        Reel& reel = reels[i];
        reel.y = symbolDistance * static_cast<float>(i);
        reel.container = clip->add(Node::create(), {reelStep * static_cast<float>(i - 1), reel.y});
        reel.sharpStrip = reel.container->add(
            Sprite::create(imagesCoinSlotsSlotMachinePath + "items" + ending), {0, -stripDrop});
        reel.blurStrip = reel.container->add(
            Sprite::create(imagesCoinSlotsSlotMachinePath + "itemsBlur" + ending), {0, -stripDrop});
        setBlurred(reel, false);
    }
    picture(imagesCoinSlotsSlotMachinePath + "frame.png");
    return true;
}

void CMSlotMachine::setBlurred(Reel& reel, bool blurred) {
    reel.sharpStrip->setVisible(!blurred);
    reel.blurStrip->setVisible(blurred);
}

void CMSlotMachine::spinHandler(const SlotResult& result) {
    int laps = 2 + randomBelow(2);
    for (int i = 0; i < SlotResult::reelCount; ++i) {
        if (i > 0 && randomBelow(3) >= laps) laps = 1 + randomBelow(3);
        reels[i].targetY = symbolDistance * static_cast<float>(result.symbols[i]);
        reels[i].lapsLeft = laps;
        reels[i].stopping = false;
        setBlurred(reels[i], true);
    }
    stoppedReels = 0;
    loop1(0);
    schedule(&CMSlotMachine::loop1, tickSeconds);
    scheduleUpdate();
}

SlotResult CMSlotMachine::shownResult() const {
    SlotResult shown;
    for (int i = 0; i < SlotResult::reelCount; ++i)
        shown.symbols[i] = static_cast<SlotSymbol>(std::lround(reels[i].container->y() / symbolDistance) %
                                                   SlotResult::symbolCount);
    return shown;
}

void CMSlotMachine::update(float seconds) {
    sinceTick += seconds;
    const float behind = reelSpeed * std::max(0.f, 1 - sinceTick / tickSeconds);
    for (Reel& reel : reels)
        if (!reel.stopping) reel.container->setY(std::fmod(reel.y + behind, lap));
}

void CMSlotMachine::loop1(float) {
    sinceTick = 0;
    for (int i = 0; i < SlotResult::reelCount; ++i)
        if (!reels[i].stopping) tick(reels[i], i > 0 ? &reels[i - 1] : nullptr);
}

// A reel counts its laps only when the previous one has none left, and never stops before the previous one.
void CMSlotMachine::tick(Reel& reel, const Reel* previous) {
    if (reel.lapsLeft == 0 && reel.y - reel.targetY < reelSpeed) {
        if (!previous || previous->stopping) return stop(reel);
        reel.lapsLeft = 1;
    }
    setBlurred(reel, reel.lapsLeft > 0);
    reel.y -= reelSpeed;
    if (reel.y >= 0) return;
    reel.y += lap;
    if (!previous || previous->lapsLeft == 0) --reel.lapsLeft;
}

void CMSlotMachine::stop(Reel& reel) {
    reel.stopping = true;
    setBlurred(reel, false);
    reel.container->setY(reel.targetY + (reel.y > reel.targetY ? landingDistance : -landingDistance));
    reel.y = reel.targetY;
    const Vec2 stopPlace{reel.container->x(), reel.targetY};
    reel.container->run(sequence(moveTo(landingSeconds, stopPlace),
                                 jumpTo(bounceSeconds, stopPlace, bounceHeight, 1), call([this] {
                                     if (++stoppedReels == SlotResult::reelCount) unscheduleAll();
                                     whenStopped(stoppedReels);
                                 })));
}
