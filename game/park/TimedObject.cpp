#include "game/park/TimedObject.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/core/Clock.h"
#include "engine/scene/ProgressBar.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/Times.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/data/WithinReach.h"
#include "game/park/InstantPanel.h"
#include "game/park/PLOMMenu.h"
#include "game/park/SteadyNode.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/Sounds.h"

namespace WallClock = engine::WallClock;

namespace {

constexpr int secondsForOneGem = 360;
constexpr int barZ = 1001;
constexpr float barScale = 0.85f, barTextSize = 29, fillSeconds = 0.2f;
constexpr Color4B barTextOutline{58, 26, 16};
constexpr float clockRise = 12;  // from a button's centre up to the middle of its plate

// How spent gems are reported for each kind of object.
struct SpendSource {
    int type;
    const char *adSource, *spendLog;
};
constexpr SpendSource spendSources[] = {{PlacedNode::nursery, "instantNursery", "Nursery"},
                                        {PlacedNode::treeOrRock, "instantOuterDecor", "Outer"},
                                        {PlacedNode::farm, "instantFarm", "Farm"},
                                        {PlacedNode::breedLab, "instantBreedLab", "BreedLab"}};

}  // namespace

int TimedObject::Slot::remaining() const {
    return active ? static_cast<int>(std::clamp<std::int64_t>(end - WallClock::now(), -1, duration)) : -1;
}

float TimedObject::Slot::percentDone() const {
    if (duration <= 0) return 100;
    return std::clamp(100.f * static_cast<float>(duration - remaining()) / static_cast<float>(duration), 0.f,
                      100.f);
}

bool TimedObject::isAnySlotRunning() const {
    return std::ranges::any_of(slots, &Slot::active);
}

void TimedObject::setTimeProgreesBar(int duration, int startTime, int index) {
    if (index < 0 || index >= slotCount) return;
    Slot& slot = slots[index];
    if (slot.bar) slot.bar->removeFromParent();
    slot.active = true;
    slot.duration = std::max(0, duration);
    slot.end = WallClock::now() - secondsSince(startTime) + slot.duration;
    if (barsShown) loadProgressBar(slot);
    unschedule(&TimedObject::updateTimeProgressBar);
    schedule(&TimedObject::updateTimeProgressBar, 1);
}

void TimedObject::loadProgressBar(Slot& slot) {
    Node* holder = SteadyNode::create();
    holder->setPosition(placeOfIcon());
    addChild(holder, barZ);
    slot.bar = holder;
    Sprite* back = Sprite::create(storePath + "upgrade-progress-bar-back.png");
    back->setScale(barScale);
    holder->addChild(back);

    slot.fill = ProgressBar::create(Sprite::create(storePath + "upgrade-progress-bar-over.png"));
    slot.fill->setBar({0, 0.5f}, {1, 0});
    slot.fill->setPosition(back->middle());
    slot.fill->setPercentage(slot.percentDone());
    back->addChild(slot.fill.get());

    slot.timeLabel = PanelTexts::createLabel("", barTextSize);
    slot.timeLabel->setOutline(barTextOutline, 3);
    slot.timeLabel->setPosition(back->middle());
    back->addChild(slot.timeLabel.get(), 1);
    showTime(slot);
}

void TimedObject::removeProgressBar() {
    for (Slot& slot : slots)
        if (!slot.active && slot.bar) slot.bar->removeFromParent();
}

void TimedObject::showTime(Slot& slot) {
    const int left = std::max(0, slot.remaining());
    if (slot.timeLabel) slot.timeLabel->setText(NumberTexts::getProgressTimeString(left));
    if (slot.clockLabel) slot.clockLabel->setText(NumberTexts::getClockTimeString(left));
    if (slot.priceLabel) slot.priceLabel->setText("-" + std::to_string(calculateInstantBucks(left)));
}

void TimedObject::updateTimeProgressBar(float) {
    for (int i = 0; i < slotCount; ++i) {
        Slot& slot = slots[i];
        if (!slot.active) continue;
        slot.end = std::min(slot.end, WallClock::now() + slot.duration);  // in case the clock was set back
        if (slot.fill) slot.fill->run(progressTo(fillSeconds, slot.percentDone()));
        showTime(slot);
        if (slot.remaining() < 0) endSlot(i);
    }
    if (isAnySlotRunning()) return;
    unschedule(&TimedObject::updateTimeProgressBar);
    callSubFunction(Call::allSlotsEnded);
}

void TimedObject::endSlot(int index) {
    slots[index].active = false;
    removeProgressBar();
    if (objectType == nursery) {
        finishedSlot = index;
        callSubFunction(Call::slotEnded);
    }
    if (!std::exchange(instantButtonsShown, false)) return;
    // Closes the button bar, because it still offers to finish this slot.
    resetHighLightSelf();
    if (objectType == nursery) callSubFunction(Call::selectItself);
}

int TimedObject::calculateInstantBucks(int secondsLeft) {
    return std::max(1, (secondsLeft + secondsForOneGem - 1) / secondsForOneGem);
}

void TimedObject::instantAdsCallBack(int slot) {
    showOnHud(InstantPanel::create(this, slot), InstantPanel::hudZ);
}

void TimedObject::instantPanelAdsBtn(int index) {
    if (index < 0 || index >= slotCount || !slots[index].active) return;
    if (!Trade::write([&] { saveFinished(index); })) return;
    slots[index].end = WallClock::now() - 1;  // the slot ends at the next tick
}

void TimedObject::progressBarInstantCallback(int index) {
    if (index < 0 || index >= slotCount || !slots[index].active) return;
    Slot& slot = slots[index];
    // Free if the time has run out but the slot hasn't ended yet, which happens at the next tick.
    const int price = slot.remaining() > 0 ? calculateInstantBucks(slot.remaining()) : 0;
    const auto* source = std::ranges::find(spendSources, objectType, &SpendSource::type);
    const bool isReported = source != std::end(spendSources);
    if (isReported) GameApplication::sharedApplication()->adSourceTag = source->adSource;
    if (!Trade::pay(ResourceId::bucks, price, {isReported ? source->spendLog : ""},
                    [&] { saveFinished(index); }))
        return;

    playSound("instant-gems.mp3");
    if (PLOMMenu* menu = PLOMMenu::sharedManager()) menu->removeMenu();
    instantDone = true;
    slot.active = false;
    if (!slot.fill) return progressBarFinish(index);
    slot.fill->stopAllActions();
    slot.fill->run(progressTo(fillSeconds, 100));
    run(sequence(delay(fillSeconds), call([this, index] { progressBarFinish(index); })));
}

void TimedObject::progressBarFinish(int index) {
    finishedSlot = index;
    removeProgressBar();
    if (!isAnySlotRunning()) {
        unschedule(&TimedObject::updateTimeProgressBar);
        callSubFunction(Call::allSlotsEnded);
    }
    callSubFunction(objectType == nursery ? Call::slotBought : Call::collectBought);
}

void TimedObject::populateProgressButton(int buttonIndex, int index) {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    if (!menu || !menu->getButtonAtIndex(buttonIndex)) return;
    Slot& slot = slots[index];
    slot.priceLabel =
        loadPLOMMenuCenterImageText(buttonIndex, ResourceChip::pictureOf(ResourceId::bucks), "");
    slot.clockLabel = loadPLOMMenuUpperText(buttonIndex, "");
    menu->setButtonName(buttonIndex, "INSTANT");
    const int price = calculateInstantBucks(slot.remaining());
    if (price > 1 || !isWithinReach(0, {ResourceId::bucks, price}))
        menu->getButtonAtIndex(buttonIndex)->setTag(PLOMMenu::tooExpensive);
    instantButtonsShown = true;
    showTime(slot);
}

void TimedObject::populateProgressButtonForTimeLeft(int buttonIndex, int index) {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    if (!menu || !menu->getButtonAtIndex(buttonIndex)) return;
    slots[index].clockLabel = loadPLOMMenuUpperText(buttonIndex, "");
    slots[index].clockLabel->setPosition(menu->getButtonAtIndex(buttonIndex)->middle() + Vec2{0, clockRise});
    menu->setButtonName(buttonIndex, "TIME LEFT");
    instantButtonsShown = true;
    showTime(slots[index]);
}

void TimedObject::forgetInstantButtons() {
    instantButtonsShown = false;
    for (Slot& slot : slots) {
        if (slot.priceLabel) slot.priceLabel->removeFromParent();
        if (slot.clockLabel) slot.clockLabel->removeFromParent();
    }
}
