#include "game/park/TimedObject.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/scene/ProgressBar.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/Times.h"
#include "game/data/Resources.h"
#include "game/park/GameHud.h"
#include "game/park/PLOMTiledMap.h"
#include "game/pending/Reporting.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PLOMMenu.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int secondsForOneGem = 360;
constexpr int barZ = 13;
constexpr float farmBarHeight = 164, barHeight = 256;  // over the object's foot
constexpr float barTextSize = 30, fillSeconds = 0.2f;
constexpr float gemScale = 0.8f, gemPlace = 25;

// Where spent gems are reported to have gone, by the kind of the object.
struct SpendSource {
    int type;
    const char *advertisement, *spendLog;
};
constexpr SpendSource spendSources[] = {{PlacedNode::nursery, "instantNursery", "Nursery"},
                                        {PlacedNode::treeOrRock, "instantOuterDecor", "Outer"},
                                        {PlacedNode::farm, "instantFarm", "Farm"},
                                        {PlacedNode::breedLab, "instantBreedLab", "BreedLab"}};

}  // namespace

int TimedObject::Slot::remaining() const {
    return active ? end - getTime() : -1;
}

float TimedObject::Slot::filled() const {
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
    slot.duration = duration;
    slot.end = startTime + duration;
    if (barsShown) loadProgressBar(slot);
    unschedule(&TimedObject::updateTimeProgressBar);
    schedule(&TimedObject::updateTimeProgressBar, 1);
}

void TimedObject::loadProgressBar(Slot& slot) {
    const float middle =
        PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(tileRect.width) / 2;
    Sprite* back = Sprite::create(storePath + "upgrade-progress-bar-back.png");
    back->setPosition(middle, objectType == farm ? farmBarHeight : barHeight);
    addChild(back, barZ);
    slot.bar = back;

    slot.timeLabel = PanelTexts::createLabel("", barTextSize);
    slot.timeLabel->setBox({back->size().width, 50});
    slot.timeLabel->setPosition(back->size().width / 2, 50);
    back->addChild(slot.timeLabel.get());

    slot.fill = ProgressBar::create(Sprite::create(storePath + "upgrade-progress-bar-over.png"));
    slot.fill->setBar({0, 0.5f}, {1, 0});
    slot.fill->setPosition(back->middle());
    slot.fill->setPercentage(slot.filled());
    back->addChild(slot.fill.get(), 12);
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
        if (slot.fill) slot.fill->run(progressTo(fillSeconds, slot.filled()));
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
    // The button bar offered to finish this very work.
    resetHighLightSelf();
    if (objectType == nursery) callSubFunction(Call::selectItself);
}

int TimedObject::calculateInstantBucks(int secondsLeft) {
    return std::max(1, (secondsLeft + secondsForOneGem - 1) / secondsForOneGem);
}

void TimedObject::instantPanelAdsBtn(int index) {
    if (index < 0 || index >= slotCount || !slots[index].active) return;
    saveFinished(index);
    slots[index].end = getTime() - 1;  // the next tick ends it
}

void TimedObject::progressBarInstantCallback(int index) {
    if (index < 0 || index >= slotCount || !slots[index].active) return;
    Slot& slot = slots[index];
    const int price = calculateInstantBucks(slot.remaining());
    const auto* source = std::ranges::find(spendSources, objectType, &SpendSource::type);
    const bool isReported = source != std::end(spendSources);
    if (isReported) GameApplication::sharedApplication()->adSourceTag = source->advertisement;
    if (!Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, price, true)) return;

    if (isReported)
        ResourceEventsManager::getInstance()->addEvent("gaeBuckSpend", source->spendLog, "0", price);
    Sound::playEffect(soundPath + "instant-gems.mp3");
    {
        Transaction transaction(Databases::save);
        Resources::sharedManager()->addResource(ResourceId::bucks, -price, true);
        saveFinished(index);
        transaction.commit();
    }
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

Label* TimedObject::addButtonLabel(int buttonIndex, const std::string& text, float size, Vec2 offset) {
    Node* button = PLOMMenu::sharedManager()->getButtonAtIndex(buttonIndex);
    Label* label = PanelTexts::createLabel(text, size);
    label->setPosition(button->middle() + offset);
    button->addChild(label);
    return label;
}

void TimedObject::populateProgressButton(int buttonIndex, int index) {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    if (!menu || !menu->getButtonAtIndex(buttonIndex)) return;
    Slot& slot = slots[index];
    Node* button = menu->getButtonAtIndex(buttonIndex);
    const std::string gem = Resources::sharedManager()->getResourceInfo(ResourceId::bucks).res_name;
    Sprite* icon = Sprite::create(imagesResourceBarPath + gem + ".png");
    icon->setScale(gemScale);
    icon->setPosition(gemPlace, button->middle().y);
    button->addChild(icon);

    slot.priceLabel = addButtonLabel(buttonIndex, "", 28, {50, 0});
    slot.priceLabel->setBox(button->size());
    slot.priceLabel->setAlignment(HAlign::left, VAlign::center);
    slot.clockLabel = addButtonLabel(buttonIndex, "", 20, {0, 40});
    menu->setButtonName(buttonIndex, "INSTANT");
    instantButtonsShown = true;
    showTime(slot);
}

void TimedObject::populateProgressButtonForTimeLeft(int buttonIndex, int index) {
    PLOMMenu* menu = PLOMMenu::sharedManager();
    if (!menu || !menu->getButtonAtIndex(buttonIndex)) return;
    Slot& slot = slots[index];
    slot.clockLabel = addButtonLabel(buttonIndex, "", 20, {0, -15});
    menu->setButtonName(buttonIndex, "TIME LEFT");
    Node* button = menu->getButtonAtIndex(buttonIndex);
    if (Node* caption = button->childByName("lblButtonName"))
        caption->setPosition(button->middle() + Vec2{0, 15});
    instantButtonsShown = true;
    showTime(slot);
}

void TimedObject::forgetInstantButtons() {
    instantButtonsShown = false;
    for (Slot& slot : slots) {
        if (slot.priceLabel) slot.priceLabel->removeFromParent();
        if (slot.clockLabel) slot.clockLabel->removeFromParent();
    }
}
