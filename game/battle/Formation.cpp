#include "game/battle/Formation.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/battle/FightEffects.h"
#include "game/ui/Layout.h"

namespace {

// x from the team's edge, y from the middle line.
constexpr Vec2 column[] = {{185, 85}, {185, -85}, {115, 245}, {115, -245}, {170, 390}, {170, -400}};
constexpr Vec2 twoRows[] = {{228, 75}, {228, -110}, {84, 65}, {84, -110}, {130, 240}, {130, -285}};
constexpr float columnHeight = 1280, widestSpread = 1.5f;
constexpr float columnSize = 0.85f, twoRowsSize = 0.67f;
constexpr int places = std::size(column);
constexpr float middleDrop = 60, loneDrop = 110, loneInset = 160;
constexpr Vec2 pairShift{-40, 70};  // two opponents are drawn large, and need room
constexpr float horizon = 0.79f,
                lowestFoot = 120;  // a share of the window's height; room for bars and commentary

float middleLine() {
    return std::trunc(Stage::windowSize().height / 2 - scaled(middleDrop));
}

Vec2 placeInColumn(Vec2 place) {
    return scaled(place.x, place.y * Formation::spread(columnHeight));
}

bool fitsInColumn(int teamSize) {
    return std::all_of(column, column + std::min(teamSize, places), [](Vec2 place) {
        const float y = middleLine() + placeInColumn(place).y;
        return y <= horizon * Stage::windowSize().height && y >= scaled(lowestFoot);
    });
}

}  // namespace

float Formation::spread(float plannedHeight) {
    return std::clamp(Stage::windowSize().height / scaled(plannedHeight), 1.f, widestSpread);
}

float Formation::sizeFor(size_t teamSize) {
    return fitsInColumn(static_cast<int>(teamSize)) ? (teamSize > 2 ? columnSize : 1) : twoRowsSize;
}

Vec2 Formation::getOwnedDragonPositionForIndex(int index, int teamSize) {
    const Vec2 line = Vec2{0, middleLine()} - Stage::safeArea().origin();
    if (index < 0 || index >= places) return line + Vec2{Stage::windowSize().width / 2, 0};
    return line + (fitsInColumn(teamSize) ? placeInColumn(column[index]) : twoRows[index] * deviceScale());
}

Vec2 Formation::getOpponentDragonPositionForIndex(int index, int teamSize) {
    const Size window = Stage::windowSize();
    const Vec2 origin = Stage::safeArea().origin();
    Vec2 mirrored = teamSize == 1 ? Vec2{scaled(loneInset), window.height / 2 - scaled(loneDrop)}
                                  : getOwnedDragonPositionForIndex(index, teamSize) + origin;
    if (teamSize == 2) mirrored = mirrored + scaled(pairShift.x, index == 0 ? pairShift.y : -pairShift.y);
    return Vec2{window.width - mirrored.x, mirrored.y} - origin;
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
    }
}
