#include "game/minigames/duel/DuelMatch.h"

#include <algorithm>
#include <climits>

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"

DuelMatch DuelMatch::read(std::string_view row, std::span<const int> kinds) {
    const auto pieces = componentsSeparatedByWord(row, ",");
    DuelMatch match;
    match.playerLevel = engine::toInt(pieces.front());
    for (size_t i = 1; i < pieces.size(); ++i) {
        const auto levels = componentsSeparatedByWord(pieces[i], "&");
        match.enemies.push_back({.kind = kinds[(i - 1) % kinds.size()],
                                 .level = engine::toInt(levels[0]),
                                 .guardLevel = levels.size() > 1 ? engine::toInt(levels[1]) : 0});
    }
    return match;
}

DuelMatch::Result DuelMatch::fight(int index) {
    Enemy& enemy = enemies[index];
    const bool isGuard = enemy.guardLevel != 0;
    const int level = isGuard ? enemy.guardLevel : enemy.level;
    if (level >= playerLevel) return Result::lost;
    playerLevel += level;
    enemy.guardLevel = 0;
    enemy.beaten = !isGuard;
    return isGuard ? Result::guardBeaten : Result::beaten;
}

bool DuelMatch::isWon() const {
    return endsWithLastEnemy ? enemies.back().beaten : std::ranges::all_of(enemies, &Enemy::beaten);
}

int DuelMatch::weakestEnemy() const {
    const auto level = [](const Enemy& enemy) { return enemy.beaten ? INT_MAX : enemy.level; };
    return static_cast<int>(std::ranges::min_element(enemies, {}, level) - enemies.begin());
}

int DuelMatch::strongestEnemy() const {
    const auto level = [](const Enemy& enemy) { return enemy.beaten ? 0 : enemy.level; };
    return static_cast<int>(std::ranges::max_element(enemies, {}, level) - enemies.begin());
}
