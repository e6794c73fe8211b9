#include "game/battlepass/RoyalPassGoalComplete.h"

#include "engine/action/Action.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/battlepass/PassParts.h"
#include "game/campaign/AfterCelebration.h"
#include "game/goals/DailyTaskToast.h"
#include "game/goals/GoalCompleteNotification.h"

namespace {

constexpr const char* bannerName = "passGoalBanner";
constexpr float bannerDrop = 150;     // below the HUD's upper edge
constexpr float lowBannerDrop = 280;  // while the banner of a goal or daily task is shown above this one
constexpr float slideSeconds = 0.2f, staySeconds = 3, mascotScale = 0.5f;
constexpr Vec2 mascotAt{-150, 2}, checkAt{165, 28};
constexpr TextPlace period{{35, 30}, 19, {170, 0}}, title{{42, -18}, 21, {290, 50}};
constexpr Vec2 ribbonAt{35, 27};

bool isPlaceTaken(const Node& hud) {
    return hud.childByName(dailyTaskToastName) || GoalCompleteNotification::sharedManager();
}

}  // namespace

void RoyalPassGoalComplete::announce(const RoyalPassGoalData& goal) {
    Node* hud = hudNode();
    if (!hud) return;
    if (auto* shownBanner = hud->child<RoyalPassGoalComplete>(bannerName))
        return shownBanner->completedGoals.push_back(goal);
    auto* banner = make<RoyalPassGoalComplete>();
    hud->addChild(banner, PanelZ::reveal, bannerName);
    banner->completedGoals.push_back(goal);
    afterCelebration(*banner, [banner] { banner->showNext(); });
}

void RoyalPassGoalComplete::showNext() {
    if (completedGoals.empty()) return removeFromParent();
    removeAllChildren();
    DesignCanvas& canvas = DesignCanvas::addTo(*this, {});
    const float width =
        scaled(canvas.picture(challengeRoyalPassGoalCompletePath + "bg-goal-complete.png")->size().width);
    canvas.add(PassParts::makeMascot(), mascotAt)->setScale(-mascotScale, mascotScale);
    canvas.picture(challengeRoyalPassGoalCompletePath + "banner.png", {ribbonAt});
    canvas.text(completedGoals.front().isDaily ? "Daily Goal" : "Weekly Goal", period);
    canvas.picture(challengeRoyalPassGoalCompletePath + "check.png", {checkAt});
    canvas.text(completedGoals.front().goalTitle, title);
    completedGoals.pop_front();

    setPosition(-width / 2,
                parent()->size().height - scaled(isPlaceTaken(*parent()) ? lowBannerDrop : bannerDrop));
    run(sequence(moveBy(slideSeconds, {width, 0}), delay(staySeconds), moveBy(slideSeconds, {-width, 0}),
                 call([this] { showNext(); })));
}
