#include "game/minigames/frame/MinigameCard.h"

#include <algorithm>
#include <string>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/minigames/frame/MinigameId.h"

namespace {

using enum MinigameId;
constexpr MinigameId trendingGames[] = {mineSweeper,     rescueMission, tower,
                                        dragonEvolution, ballJump,      mergeGrid};
constexpr MinigameId popularGames[] = {mergeGrid, dragonEvolution, drawAndFight, wantedDragon,
                                       hyperEvolution};
constexpr int adsNeeded = 1, noNumber = -1;

bool belongsTo(MinigameRow row, int id) {
    const auto isIn = [id](const auto& games) { return std::ranges::count(games, MinigameId{id}) > 0; };
    return row == MinigameRow::trending ? isIn(trendingGames)
                                        : row != MinigameRow::popular || isIn(popularGames);
}

std::string adsSeenKey(int id) {
    return "Ads_Seen_For_Minigame_id_" + std::to_string(id);
}

}  // namespace

std::vector<MinigameCard> MinigameCard::loadData(std::string_view list, MinigameRow row) {
    std::vector<MinigameCard> cards;
    for (const std::string& entry : componentsSeparatedByWord(list, ";")) {
        const auto parts = componentsSeparatedByString(entry, ",");
        if (parts.size() != 2) continue;
        const MinigameCard card{engine::toInt(parts[0], noNumber), engine::toInt(parts[1], noNumber)};
        const bool isKnown = std::ranges::count(allMinigames, MinigameId{card.id}, &MinigameEntry::id) > 0;
        if (isKnown && card.level != noNumber && belongsTo(row, card.id)) cards.push_back(card);
    }
    return cards;
}

std::vector<MinigameCard> MinigameCard::loadData(MinigameRow row) {
    const auto namesGames = [](std::string_view list) { return !loadData(list, MinigameRow::all).empty(); };
    return loadData(TagManager::getAllMiniGameEnableLevel(namesGames), row);
}

bool MinigameCard::isMinigameEnable() const {
    return !TagManager::getMinigameUnlockAdEnable() || PlayerState::currentUser->level >= level ||
           getTotalNumberOfAdsSeen() >= adsNeeded;
}

int MinigameCard::getTotalNumberOfAdsSeen() const {
    return engine::Settings::getInt(adsSeenKey(id));
}

void MinigameCard::updateTotalNumberOfAdsSeen() const {
    engine::Settings::setInt(adsSeenKey(id), getTotalNumberOfAdsSeen() + 1);
}
