#include "game/minigames/bridge/BridgeCrossGameLevel.h"

namespace {

using enum BrickKind;
using enum BridgeCrossGameLevel::Role;
using enum BridgeCrossGameLevel::Hook;
constexpr float u = BridgeCrossGameLevel::unit;

std::vector<BridgeCrossGameLevel> makeLevels() {
    return {
        {25, {}, {{hookedPlank, {0, 0}}}, {{hookedPlank, 1}}},
        {75,
         {{5, -8}},
         {{hookedPlank, {-5 - u / 2, 0}, 1, required, shown, hidden},
          {hookedPlank, {u / 2 + 5, 0}, 1, required, turned}},
         {{hookedPlank, 2}}},
        {135,
         {{55, -8}, {-52, -8}},
         {{hookedPlank, {-u, 0}, 1, fixed, shown, hidden},
          {hookedPlank, {0, 0}, 2, required, turned, turned},
          {hookedPlank, {u, 0}, 1, fixed, hidden}},
         {{hookedPlank, 1}}},
        {75,
         {},
         {{hookedPlank, {-u / 2, 0}, 1, required, shown, hidden},
          {hookedPlank, {u / 2, 0}, 2, required, turned},
          {leftSupport, {5 - u / 2, -50}, 0},
          {rightSupport, {u / 2 - 5, -50}, 0}},
         {{hookedPlank, 2}, {looseLeftSupport, 1}, {looseRightSupport, 1}}},
        {130,
         {{0, -140}},
         {{plank, {0, 0}},
          {leftPlank, {-u, 0}},
          {rightPlank, {u, 0}},
          {leftSupport, {-u, -50}},
          {rightSupport, {u, -50}},
          {plank, {0, -50}, 1, decoy},
          {plank, {u, -50}, 1, decoy},
          {plank, {-u, -50}, 1, decoy},
          {plank, {0, -100}, 1, decoy},
          {plank, {u, -100}, 1, decoy},
          {plank, {-u, -100}, 1, decoy},
          {leftSupport, {-u, 0}, 1, decoy, hidden},
          {leftSupport, {-u, -100}, 1, decoy, hidden},
          {rightSupport, {u, 0}, 1, decoy, hidden},
          {rightSupport, {u, -100}, 1, decoy, hidden}},
         {{plank, 3}, {looseLeftSupport, 1}, {looseRightSupport, 1}},
         true},
    };
}

}  // namespace

BrickKind fitClassOf(BrickKind kind) {
    if (kind == leftPlank || kind == rightPlank) return plank;
    if (kind == leftSupport) return looseLeftSupport;
    return kind == rightSupport ? looseRightSupport : kind;
}

const BridgeCrossGameLevel& BridgeCrossGameLevel::numbered(int index) {
    static const std::vector<BridgeCrossGameLevel> levels = makeLevels();
    return levels[static_cast<size_t>(std::clamp(index, 0, count - 1))];
}
