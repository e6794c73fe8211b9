#include "game/ui/RewardBar.h"

#include "engine/action/Action.h"
#include "game/data/Resources.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ResourceFlyAnimation.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float barScale = 1.1f, sideInset = 10, topInset = 24, rowDistance = 50;
constexpr int barZ = 10, flightZ = 1000, flyingIcons = 10;
constexpr float readingSeconds = 0.6f;

}  // namespace

RewardBar* RewardBar::addTo(Node& panel, int resource, int row) {
    auto* bar = make<RewardBar>(resource);
    const Vec2 corner{panel.size().width, panel.size().height};
    const Vec2 inset = scaled(sideInset, topInset + rowDistance * static_cast<float>(row));
    return panel.add(bar, corner - inset - sizeInParent(*bar).middle(), barZ);
}

bool RewardBar::init(int resourceId) {
    if (!Node::init()) return false;
    resource = resourceId;
    Node* chip = add(ResourceChip::loadResourceScorBar(resource), {});
    setSize(chip->size());
    setScale(barScale);
    icon = chip->childByName("imgResource");
    label = chip->child<Label>("lblResourceAmount");
    amount.set(Resources::sharedManager()->amountOfResource(resource));
    return true;
}

void RewardBar::showAmount(int now) {
    label->setText(NumberTexts::getStringFromValue(now));
}

void RewardBar::receive(Vec2 from, std::function<void()> counted) {
    const Vec2 to = position() + icon->position() * barScale;
    parent()->addChild(ResourceFlyAnimation::create(resource, flyingIcons, from, to), flightZ);
    playArrivalAfter(ResourceFlyAnimation::flightDuration, std::move(counted));
}

void RewardBar::countAfter(float seconds) {
    if (amount.shown() != Resources::sharedManager()->amountOfResource(resource)) playArrivalAfter(seconds);
}

void RewardBar::playArrivalAfter(float seconds, std::function<void()> counted) {
    const auto reached = [this, counted = std::move(counted)] {
        if (counted) run(sequence(delay(readingSeconds), call(counted)));
    };
    run(sequence(delay(seconds), call([this, reached] {
                     playSound("coinAd.mp3");
                     showResourceScaleEffect();
                     amount.runTo(Resources::sharedManager()->amountOfResource(resource), reached);
                 })));
}

void RewardBar::showResourceScaleEffect() {
    icon->stopAllActions();
    icon->run(sequence(scaleTo(0.07f, scaled(1.15f)), scaleTo(0.1f, scaled(0.85f)),
                       scaleTo(0.1f, scaled(1.15f)), scaleTo(0.125f, deviceScale())));
}
