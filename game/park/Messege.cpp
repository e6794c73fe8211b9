#include "game/park/Messege.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/SettingKeys.h"
#include "game/park/GameHud.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"

namespace {

constexpr int stepAfterOk = 2;
constexpr int guideDragon = 7307, guideAge = 4, talkingSequence = 0;

constexpr TextPlace message{{0, -18}, 26, {440, 170}};
constexpr Vec2 guidePlace{140, -440}, okPlace{-60, -160};
constexpr float guideScale = 0.75f;

}  // namespace

bool Messege::init() {
    if (!initWindow(storeMessegePath + "bg-welcome.png", "Welcome", Closing::ownButtonsOnly)) return false;
    setName("ShowGoal-welcomeMessege");
    canvas->darkText(
        "Welcome to Wyvernholt. Let's start the first battle with your free dragons. You can summon more if "
        "you need them.",
        message);
    loadCharacter();
    return true;
}

void Messege::loadCharacter() {
    ProductBody* guide = ProductBody::create(guideDragon, guideAge, false, skeletalAnimationOtherPath);
    if (!guide) return;
    guide->setScale(guideScale);
    canvas->add(guide, guidePlace)->startNewAnimation(talkingSequence);
}

void Messege::loadOkButton() {
    pulse(*canvas->button(
        {.name = "ok", .picture = buttonPath + "btn-rect-green.png", .title = "OK", .at = okPlace},
        [this] { finish(stepAfterOk); }));
}

void Messege::onTouchEnded(Touch*, Event*) {
    if (GameHud* hud = GameHud::current()) hud->arrowShower();
    finish(Settings::getInt(tutorialStepKey) + 1);
}

void Messege::finish(int nextStep) {
    PLOMNetworking::getInstance()->sendUserActivity("OkButtonTap");
    Settings::setInt(tutorialStepKey, nextStep);
    close();
}
