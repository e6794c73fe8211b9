#include "game/challenges/TournamentOpponents.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/app/BattleType.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"

namespace {

namespace Random = engine::Random;
namespace Settings = engine::Settings;

constexpr int modeNumber = static_cast<int>(BattleType::Tournament);
constexpr const char *resetLevelKey = "isNewTrophy", *teamKey = "ColosseumFighterProductIdList",
                     *levelKey = "fighterHightestLevelInCurrentTournament";

const std::vector<int> raritiesByFifth[] = {{5, 4}, {4, 3}, {4, 3, 2}, {3, 1, 2}, {3, 1}};
constexpr int mostCommonRarity = 5, levelsAhead = 2;
// Indexed by TournamentStage::band().
constexpr int levelOffset[] = {-1, 0, 3};  // plus 0 or 1 at random
constexpr unsigned elementPercent[] = {41, 61, 81};

std::vector<DBProductInfo> candidatesOf(const std::vector<int>& rarities) {
    std::vector<DBProductInfo> kinds;
    for (const int rarity : rarities)
        for (const DBProductInfo& kind : DBProductInfo::getRarityALLProducts(rarity))
            if (kind.level >= 1 && kind.level <= PlayerState::currentUser->level + levelsAhead)
                kinds.push_back(kind);
    return kinds;
}

int referenceLevel() {
    if (Settings::getBool(resetLevelKey) || Settings::getText(teamKey).empty()) {
        Settings::setInt(levelKey, ProductData::getAvarageProductLevel());
        Settings::setBool(resetLevelKey, false);
    }
    return Settings::getInt(levelKey);
}

}  // namespace

const std::vector<int>& TournamentStage::rarities() const {
    int fifth = 1;
    while (fifth < 5 && won > (target * fifth + 4) / 5) ++fifth;
    return raritiesByFifth[fifth - 1];
}

void TournamentOpponents::create(TournamentStage stage, int element, int boss) {
    (void)Trade::write([&] {
        DBMyFighter::deleteOpponentDatabase();
        const int base = referenceLevel(), teamSize = TagManager::maxFighterInTeam(modeNumber);
        std::string team;
        const auto add = [&team](int kind, int level) {
            team += (team.empty() ? "" : ";") + std::to_string(kind) + "," + std::to_string(level);
            ProductData::createOpponentFighterInDatabase(kind, level, modeNumber, 0);
        };
        if (stage.won >= stage.target - 1) {
            add(boss, std::max(base, 1) * teamSize);
        } else {
            for (int i = 0; i < teamSize; ++i)
                if (const auto kind = getFighterProductId(stage, element))
                    add(*kind, getFighterLevel(stage, base));
        }
        Settings::setText(teamKey, team);
    });
}

void TournamentOpponents::resetReferenceLevel() {
    Settings::setBool(resetLevelKey, true);
}

int TournamentOpponents::getFighterLevel(TournamentStage stage, int base) {
    return std::max(1, base + levelOffset[stage.band()] + static_cast<int>(Random::system() % 2));
}

std::optional<int> TournamentOpponents::getFighterProductId(TournamentStage stage, int element) {
    std::vector<DBProductInfo> kinds = candidatesOf(stage.rarities());
    if (kinds.empty()) kinds = candidatesOf({mostCommonRarity});
    if (kinds.empty()) return {};
    const bool prefersElement = Random::system() % 100 < elementPercent[stage.band()];
    if (prefersElement && std::ranges::count(kinds, element, &DBProductInfo::element) > 0)
        std::erase_if(kinds, [element](const DBProductInfo& kind) { return kind.element != element; });
    return kinds[Random::system() % kinds.size()].productid;
}
