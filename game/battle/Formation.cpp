#include "game/battle/Formation.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/battle/FightEffects.h"
#include "game/ui/Layout.h"

namespace {

// The places for a team. x is the distance from the team's side edge, as a share of the window's width; y is
// 1 at the far side of the ring and -1 at the near side. The first two places are the front row.
struct Shape {
    float size;  // scale of the dragons
    Vec2 places[6];
};
// For teams of 1 to 6 dragons.
constexpr Shape shapes[] = {
    {1, {{0.29f, -0.1f}}},
    {1, {{0.27f, 0.45f}, {0.24f, -0.65f}}},
    {0.9f, {{0.31f, 0.65f}, {0.31f, -0.8f}, {0.16f, -0.07f}}},
    {0.76f, {{0.33f, 0.3f}, {0.33f, -0.42f}, {0.18f, 0.85f}, {0.17f, -0.98f}}},
    {0.7f, {{0.35f, 0.3f}, {0.35f, -0.42f}, {0.13f, -0.06f}, {0.24f, 0.92f}, {0.22f, -1.1f}}},
    {0.67f,
     {{0.355f, 0.24f}, {0.355f, -0.42f}, {0.13f, 0.24f}, {0.13f, -0.42f}, {0.27f, 0.93f}, {0.27f, -1.1f}}}};
constexpr float ringMiddle = 0.42f, ringReach = 0.25f;  // as shares of the window's height
constexpr Size plannedWindow{640, 960};
constexpr float widestSpread = 1.5f, edgeGap = 6;

const Shape& shapeOf(int teamSize) {
    return shapes[std::clamp<std::ptrdiff_t>(teamSize, 1, std::ssize(shapes)) - 1];
}

// Fighters after the sixth are placed in the middle.
Vec2 placeOf(int index, int teamSize, bool isOwned) {
    const bool hasPlace = index >= 0 && index < std::ssize(shapes);
    const Vec2 place = hasPlace ? shapeOf(teamSize).places[index] : Vec2{0.5f, 0};
    const Size window = Stage::windowSize();
    return Vec2{window.width * (isOwned ? place.x : 1 - place.x),
                window.height * (ringMiddle + ringReach * place.y)} -
           Stage::safeArea().origin();
}

}  // namespace

float Formation::spread(float plannedHeight) {
    return std::clamp(Stage::windowSize().height / scaled(plannedHeight), 1.f, widestSpread);
}

float Formation::sizeFor(size_t teamSize) {
    const float growth =
        std::min(Stage::windowSize().width / scaled(plannedWindow.width), spread(plannedWindow.height));
    return shapeOf(static_cast<int>(teamSize)).size * growth;
}

Vec2 Formation::getOwnedDragonPositionForIndex(int index, int teamSize) {
    return placeOf(index, teamSize, true);
}

Vec2 Formation::getOpponentDragonPositionForIndex(int index, int teamSize) {
    return placeOf(index, teamSize, false);
}

void Formation::lineUp(Node& stage, const FighterObjects::List& team) {
    const int size = static_cast<int>(team.size());
    for (int i = 0; i < size; ++i)
        team[i]->home = team[i]->isOwned ? getOwnedDragonPositionForIndex(i, size)
                                         : getOpponentDragonPositionForIndex(i, size);
    for (const auto& fighter : team) {
        const auto depth =
            std::ranges::count_if(team, [&](const auto& each) { return each->home.y > fighter->home.y; });
        stage.add(fighter->fighterNode.get(), fighter->home, FightZ::fighters + static_cast<int>(depth));
        const float x = fighter->home.x + Stage::safeArea().origin().x;
        stepForward(*fighter, (fighter->isOwned ? x : Stage::windowSize().width - x) - scaled(edgeGap));
    }
}

void Formation::stepForward(FighterObjects& fighter, float room) {
    fighter.home.x += fighter.facing() * std::max(0.f, fighter.reachBehind() - room);
    fighter.fighterNode->setPosition(fighter.home);
}
