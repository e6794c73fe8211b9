#include "game/store/PiggyBankRewardClaimPanel.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/ParticlePresets.h"
#include "game/ui/ResourceFlyAnimation.h"
#include "game/ui/RewardQueue.h"

namespace {

constexpr uint8_t dimOpacity = 191;
constexpr int flyingGems = 10, flightZ = 10;
constexpr float barScale = 1.1f, barInset = 10, barDrop = 100;
constexpr float growSeconds = 0.7f, settleSeconds = 0.5f, gemsSeconds = 2.5f;
constexpr float shakeSeconds = 0.05f, shakeDegrees = 7, burstSeconds = 0.1f, burstScale = 1.3f;
constexpr float firstLightScale = 0.1f, firstJarScale = 1.3f, turnSeconds = 1.5f, turnDegrees = 45;
constexpr Vec2 plateAt{0, -250};
constexpr PicturePlace plateIcon{{-50, -248}, 52};
constexpr TextPlace plateAmount{{30, -248}, 36};

}  // namespace

bool PiggyBankRewardClaimPanel::init(int gems, std::function<void()> closed) {
    if (!RewardQueue::takeForPanel(ResourceId::bucks, gems) || !initWithTouch()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    const int held = Resources::sharedManager()->amountOfResource(ResourceId::bucks);
    const Vec2 bar = loadScoreBar(held - gems);
    loadCenterInfo(gems);
    const auto burst = [this, bar] {
        burstJar();
        addChild(ResourceFlyAnimation::create(ResourceId::bucks, flyingGems, panelSize.middle(), bar),
                 flightZ);
    };
    const auto count = [this, held] {
        playSound("coinAd");
        amount->runTo(held);
    };
    const auto finish = [this, closed] {
        close();
        if (closed) closed();
    };
    run(sequence(delay(growSeconds), call(burst), delay(ResourceFlyAnimation::firstArrival), call(count),
                 delay(gemsSeconds - ResourceFlyAnimation::firstArrival), call(finish)));
    return true;
}

Vec2 PiggyBankRewardClaimPanel::loadScoreBar(int before) {
    Node* bar = loadResourceScorBar(ResourceId::bucks, before);
    bar->setScale(barScale);
    add(bar,
        {panelSize.width - sizeInParent(*bar).width / 2 - scaled(barInset),
         panelSize.height - scaled(barDrop)},
        1);
    Label* label = bar->child<Label>("lblResourceAmount");
    amount.emplace(*this, "gems", [label](int value) { label->setText(getStringFromValue(value)); });
    amount->set(before);
    return bar->position();
}

void PiggyBankRewardClaimPanel::burstJar() {
    jar->run(sequence(scaleTo(burstSeconds, burstScale), removeSelf()));
    Particles* splinters = ParticleStarExplosion::create();
    splinters->setScale(deviceScale());
    add(splinters, panelSize.middle(), flightZ);
}

void PiggyBankRewardClaimPanel::loadCenterInfo(int gems) {
    DesignCanvas& canvas = DesignCanvas::addTo(*this, panelSize.middle());
    Sprite* light = canvas.picture(storeDailyBonusPath + "backlight-bg.png");
    light->setScale(firstLightScale);
    light->run(easeBackOut(scaleTo(growSeconds, 1)));
    canvas.picture(storeDailyBonusPath + "circle-light.png")
        ->run(forever(rotateBy(turnSeconds, turnDegrees)));
    canvas.picture(storeDailyBonusPath + "burst-light.png");
    jar = canvas.picture(storePiggyBankPath + "600-gem.png");
    jar->setScale(firstJarScale);
    jar->run(easeBackOut(scaleTo(settleSeconds, 1)));
    jar->run(sequence(delay(settleSeconds), rotateTo(shakeSeconds, shakeDegrees),
                      rotateTo(2 * shakeSeconds, -shakeDegrees), rotateTo(shakeSeconds, 0)));
    canvas.picture(storeDailyBonusPath + "bar.png", {plateAt});
    canvas.picture(pictureOf(ResourceId::bucks), plateIcon);
    canvas.text(std::to_string(gems), plateAmount);
}
