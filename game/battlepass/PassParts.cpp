#include "game/battlepass/PassParts.h"

#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"

namespace {

constexpr TextPlace shieldNumber{{0, 2}, 22, {34, 0}}, ribbonTitle{{0, 10}, 34, {320, 0}};
// The card with the season's dragon.
constexpr Vec2 exclusiveAt{0, 20};
constexpr TextPlace exclusiveWord{{0, 195}, 34, {400, 0}};
constexpr PicturePlace exclusiveDragon{{0, 45}, 210};
constexpr float ribbonDrop = 32;  // below the window's upper edge
constexpr uint8_t dimOpacity = 190;

}  // namespace

std::string PassParts::rewardPicture(const PassReward& reward, PassTrack track) {
    if (reward.type == PassReward::dragon) return dragonPicture(reward.value);
    const char* variant = !reward.isResource() ? "" : track == PassTrack::premium ? "premium-" : "free-";
    return challengeRoyalPassRewardsIconPath + "reward-icon-" + variant + std::to_string(reward.type) +
           ".png";
}

std::string PassParts::dragonPicture(int productId) {
    return skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(productId) + "b.png";
}

const char* PassParts::trackTitle(PassTrack track) {
    return track == PassTrack::premium ? "PREMIUM REWARDS" : "FREE REWARDS";
}

void PassParts::addLevelShield(DesignCanvas& canvas, int level, bool isReached, Vec2 at) {
    DesignCanvas& shield = DesignCanvas::within(canvas, at);
    shield.picture(challengeRoyalPassRewardsPath +
                   (isReached ? "amount-need-on.png" : "amount-need-off.png"));
    shield.text(std::to_string(level), shieldNumber);
}

void PassParts::addLevelBar(DesignCanvas& canvas, float percentage, Vec2 at) {
    canvas.bar(challengeRoyalPassGoalsPath + "progress-bar-status-bg.png",
               challengeRoyalPassGoalsPath + "progress-bar-status.png", at, percentage);
}

void PassParts::addRibbon(DesignCanvas& canvas, std::string_view title, Vec2 at) {
    DesignCanvas& ribbon = DesignCanvas::within(canvas, at);
    ribbon.picture(challengeRoyalPassPath + "bg-Top-Bar.png");
    ribbon.text(title, ribbonTitle);
}

void PassParts::addExclusiveCard(DesignCanvas& canvas, int productId) {
    canvas.picture(challengeRoyalPassPath + "bg-exclusive-card.png", {exclusiveAt});
    canvas.text("EXCLUSIVE", exclusiveWord)->setTextColor(goldInk);
    canvas.picture(dragonPicture(productId), exclusiveDragon);
}

Node* PassParts::makeMascot() {
    Skeleton* mascot = Skeleton::create(skeletalAnimationRigPath + "7791/7791a.json");
    mascot->play("1", true);
    return mascot;
}

void PassParts::playPop() {
    Sound::playEffect(soundSupremePassPath + "supreme-pass-pop-sound.mp3");
}

void PassParts::report(const std::string& event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 1);
}

void PassPopUp::hide(PassPopUp& below) {
    below.setVisible(false);
    hidden = &below;
}

void PassPopUp::onClose() {
    if (hidden) hidden->setVisible(true);
}

DesignCanvas& PassPopUp::loadWindow(std::string_view picture, std::string_view title) {
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    windowScale = popUpScale();
    loadSmallBackground(picture);
    loadCrossButton();
    DesignCanvas& window = DesignCanvas::addTo(*this, panelSize.middle());
    window.setScale(windowScale);
    if (!title.empty()) PassParts::addRibbon(window, title, {0, background->size().height / 2 - ribbonDrop});
    return window;
}
