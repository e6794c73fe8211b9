#include "game/goals/SpeakerPanel.h"

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/goals/Goal.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr uint8_t dimOpacity = 178;
constexpr Vec2 boxPlace{50, 170}, wizardPlace{-140, -330}, textPlace{240, 140};
constexpr Size textRoom{410, 150};
constexpr float textSize = 32, wizardHeight = 400, cloudWidth = 340;
constexpr float lookingSeconds = 1.2f;  // longer than the jigsaw takes to open after a start
constexpr float longestDelay = 6;       // of the speech by touches, in seconds
constexpr float smallestScale = 0.14f, squeezedScale = 0.86f, swollenScale = 1.1f;
constexpr int wizardOfVariantA = 7312, wizardOfVariantB = 7306, voices = 3, gestures = 4, welcomeGoal = 1;
constexpr Color4B ink{50, 30, 25};

std::string randomUpTo(unsigned count) {
    return std::to_string(Random::system() % count + 1);
}

}  // namespace

Sprite* addSpeechBox(Node& stage, const std::string& text) {
    Sprite* box = stage.add(Sprite::create(storeMessegePath + "speech-box.png"), boxPlace, 1);
    Label* label = PanelTexts::createLabel(text, textSize);
    label->setName("lblPowerValue");
    label->setTextColor(ink);
    label->setBox({textRoom.width, 0});
    label->shrinkToFit(textRoom);
    box->add(label, textPlace);
    return box;
}

bool SpeakerPanel::init(const std::string& text) {
    if (!StorePanel::init()) return false;
    // Claims no touch, but lets isIslandFree() find out whether something covers the panel.
    addTouchListener({.swallows = false, .began = [](Touch*, Event*) { return false; }});
    speech = text;
    waitAtLeast(lookingSeconds);
    scheduleUpdate();
    return true;
}

void SpeakerPanel::waitAtLeast(float seconds) {
    waitingSeconds = std::max(waitingSeconds, seconds);
}

// A new goal often starts below a victory or level-up screen, or while the player is already placing what it
// asks for.
bool SpeakerPanel::isIslandFree() const {
    return application->gameState == IslandMode::normal && visibleInTree() &&
           TouchDispatcher::reaches(*this, toWorld(middle()));
}

bool SpeakerPanel::isAboutToAppear() const {
    return !hasAppeared() && !TouchDispatcher::isTouched() && isIslandFree();
}

void SpeakerPanel::update(float seconds) {
    const bool isTouched = TouchDispatcher::isTouched();
    islandSeconds = isIslandFree() ? islandSeconds + seconds : 0;
    waitingSeconds -= seconds;
    if (islandSeconds == 0 || (isTouched && islandSeconds < longestDelay)) waitAtLeast(lookingSeconds);
    if (waitingSeconds < 0 && !isTouched) appear();
}

void SpeakerPanel::appear() {
    unscheduleUpdate();
    setZ(PanelZ::hub);
    setTouchEnable();
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    DesignCanvas& stage = DesignCanvas::fitWholeDesign(*this);
    loadWizard(stage);
    box = addSpeechBox(stage, speech);
    box->setScale(smallestScale);
    box->run(sequence(scaleTo(0.1f, swollenScale), scaleTo(0.1f, squeezedScale), scaleTo(0.2f, 1)));
}

void SpeakerPanel::loadWizard(DesignCanvas& stage) {
    playSound("speaker-message-wizard-" + randomUpTo(voices));
    const std::string id =
        std::to_string(GameApplication::getUserDomain() == "A" ? wizardOfVariantA : wizardOfVariantB);
    Skeleton* wizard = Skeleton::create(skeletalAnimationRigPath + id + "/" + id + "a.json");
    wizard->play(randomUpTo(gestures), true);
    const float size = wizardHeight / std::max(1.f, wizard->bounds().height);
    wizard->setScale(-size, size);
    stage.add(wizard, wizardPlace);
    stage.picture(storeMessegePath + "cloud.png", {wizardPlace, cloudWidth});
}

void SpeakerPanel::onTouchEnded(Touch*, Event*) {
    if (!hasAppeared()) return;
    box->run(sequence(scaleTo(0.1f, squeezedScale), scaleTo(0.1f, swollenScale), scaleTo(0.2f, smallestScale),
                      call([this] { closeAfterDisappear(); })));
}

void SpeakerPanel::closeAfterDisappear() {
    Goal* goals = Goal::sharedManager();
    if (goals->guidedGoal) goals->spokenGoals.insert(goals->guidedGoal->goalInfo.goal_id);
    if (goals->guidedGoal && goals->guidedGoal->goalInfo.goal_id == welcomeGoal) {
        PLOMNetworking::getInstance()->sendUserActivity("WelcomeOkTap");
        PLOMNetworking::getInstance()->sendCustomEvent("welcome_ok");
    }
    close();
    goals->setAnimation();
}
