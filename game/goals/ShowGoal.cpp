#include "game/goals/ShowGoal.h"

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/SettingKeys.h"
#include "game/battle/VRNMap.h"
#include "game/goals/SpeakerPanel.h"
#include "game/park/GameHud.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Pulse.h"

namespace {

enum class Next { nothing, hubButton, battleHub, calendar };
constexpr struct {
    const char* text;
    Next next;
} steps[] = {
    {"Welcome to the battle zone.\n Let's start the first battle with your free dragons. You can summon more "
     "if you need them.",
     Next::nothing},
    {"Wow, you have done well.\nLet's go and summon some more dragons.", Next::hubButton},
    {"To fight the next level, you need to upgrade your dragons. So let's go to My Collection to upgrade "
     "them.",
     Next::hubButton},
    {"Great! Now you are ready. Let's go to the campaign and battle again.", Next::battleHub},
    {"Wow! You have earned enough gems to summon another dragon.\nLet's get one!", Next::hubButton},
    {"Let's battle again!", Next::battleHub},
    {"Now you can collect your Daily Bonus. Let's go and get it!", Next::calendar},
};
constexpr int summonStep = 2, speaker = 7307;
constexpr uint8_t dimOpacity = 204;
constexpr Vec2 speakerPlace{-90, -300}, okPlace{170, 0};
constexpr float speakerScale = 1.1f;

}  // namespace

bool ShowGoal::isShowMessegeOk(int step) {
    return Settings::getInt(tutorialStepKey) == step;
}

bool ShowGoal::isGoalComplete() {
    return Settings::getInt(tutorialStepKey) > std::ssize(steps);
}

bool ShowGoal::init(int step, int animation) {
    if (step < 1 || step > std::ssize(steps) || !initWithTouch()) return false;
    goalStep = step;
    setName("ShowGoal");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    stage = &DesignCanvas::fitWholeDesign(*this);
    addSpeechBox(*stage, steps[step - 1].text);
    if (isShowMessegeOk(step)) Settings::setInt(tutorialStepKey, step + 1);

    FighterAnimation* dragon =
        FighterAnimation::create(speaker, DragonAge::adult, false, skeletalAnimationOtherPath);
    if (!dragon) return true;
    dragon->setScale(-speakerScale, speakerScale);
    stage->add(dragon, speakerPlace)->startNewAnimation(animation);
    return true;
}

void ShowGoal::loadOkButton() {
    const ButtonLook look{
        .name = "ok", .picture = buttonPath + "btn-rect-green.png", .title = "OK", .at = okPlace, .scale = 1};
    pulse(*addButton(*stage, look, [this] {
        if (goalStep == summonStep) loadStorePanel(Panel::summon);
        close();
    }));
}

void ShowGoal::onTouchEnded(Touch*, Event*) {
    const Next next = steps[goalStep - 1].next;
    if (next == Next::hubButton && application->openCampaignMap) application->openCampaignMap->GoalChecker();
    if (next == Next::battleHub) application->hud->arrowShower();
    if (next == Next::calendar) loadStorePanel(Panel::dailyCalendar);
    PLOMNetworking::getInstance()->sendUserActivity("GoalEvent_" + std::to_string(goalStep));
    close();
}
