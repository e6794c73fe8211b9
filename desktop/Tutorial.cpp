#include "desktop/Tutorial.h"

#include "desktop/Player.h"
#include "desktop/ScreenSearch.h"
#include "engine/app/Stage.h"
#include "game/activities/JigsawMainNode.h"
#include "game/goals/Goal.h"
#include "game/goals/SpeakerPanel.h"
#include "game/park/PLOMScoreBar.h"

namespace {

constexpr float beyondHand = 45;    // from a pointing hand to its target, in points of the 640 x 960 design
constexpr float answerSeconds = 1;  // for the game to react to a tap
constexpr float frameSeconds = 1 / 60.f;

// Where the player taps to follow the arrow or the pointing hand.
Vec2 placeToTap(const Node& arrow) {
    // The picture of a hand points down before it is rotated.
    return arrow.toWorld(arrow.middle() - Vec2{0, arrow.name() == "Arrow" ? beyondHand : 0});
}

}  // namespace

std::string Tutorial::follow(Player& player) {
    const WeakPtr<SpeakerPanel> speech = StorePanel::findOpen<SpeakerPanel>();
    while (speech && speech->isAboutToAppear())
        if (const std::string error = player.wait(frameSeconds); !error.empty()) return error;
    const Size window = Stage::windowSize();
    Vec2 place = window.middle();
    // These two, the wizard's speech and the level-up, close at a tap anywhere.
    const bool isSpeaking = speech && speech->hasAppeared();
    if (!isSpeaking && !ScreenSearch::find("LevelUpShow")) {
        const Node* arrow = ScreenSearch::find("arrowSprite");
        if (!arrow) arrow = ScreenSearch::find("Arrow");  // a pointing hand
        if (!arrow) arrow = ScreenSearch::find("way");    // an arrow to something off screen
        if (!arrow) return "no arrow shows";
        place = placeToTap(*arrow);
    }
    const std::string error = player.tap(Vec2{place.x, window.height - place.y});
    return error.empty() ? player.wait(answerSeconds) : error;
}

void Tutorial::closeJigsaw() {
    if (auto* jigsaw = StorePanel::findOpen<JigsawMainNode>(); jigsaw && jigsaw->isPopUp()) jigsaw->close();
}

void Tutorial::closeSpeech() {
    if (auto* speech = StorePanel::findOpen<SpeakerPanel>(); speech && speech->name() == "speakerPanel")
        speech->closeAfterDisappear();
}

void Tutorial::skip() {
    for (const DBGoalInfo& goal : DBGoalInfo::getAllGoalInfo())
        if (goal.guidance == 1)
            Databases::save.run("UPDATE my_goal SET goal_status=? WHERE goal_id=?", DBMyGoal::paid,
                                goal.goal_id);
    Goal::sharedManager()->findAllGoal();
    PLOMScoreBar::showChanges();
}
