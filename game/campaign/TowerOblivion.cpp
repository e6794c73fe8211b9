#include "game/campaign/TowerOblivion.h"

#include <algorithm>
#include <array>
#include <deque>

#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/GemPrice.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/campaign/TowerOblivionPanel.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/AlertView.h"

namespace {

const char* const levelKey = "OblivionLevel";
const int towerCode = static_cast<int>(BattleType::Tower);  // also the id of its map and battle
const int maxStars = 5;
const int strongerEvery = 5;   // levels
const int standInKind = 2808;  // used when there are no kinds
const int levelsOfARewardStep = 10;
const int coinsOfARewardStep = 5000;

int rewardSteps() {
    return TowerOblivion::getOblivionLevel() / levelsOfARewardStep + 1;
}

}  // namespace

TowerOblivion* TowerOblivion::sharedManager() {
    return singleton<TowerOblivion>();
}

int TowerOblivion::towerOblivionUnlockBattleLevel() {
    return TagManager::towerOblivionUnlockBattleLevel();
}

bool TowerOblivion::isUnlocked() {
    const auto mapData = MapData::getCurrentMapData(false);
    return mapData && mapData->currentBattleId() >= towerOblivionUnlockBattleLevel();
}

void TowerOblivion::loadTowerOblivionPanel() {
    if (!isUnlocked()) {
        const int battle = towerOblivionUnlockBattleLevel();
        showAlert(
            localized("Battle Level %@ required", battle),
            localized(
                "Cave of Evolution is a great source to earn Coins. It will be unlocked at Battle Level %@",
                battle));
        return;
    }
    if (!std::exchange(openedThisRun, true))
        PLOMNetworking::getInstance()->sendUserActivity("TowerOblivionOpen");
    showOnHud(TowerOblivionPanel::create(), PanelZ::hub);
}

int TowerOblivion::getOblivionLevel() {
    return std::max(0, engine::Settings::getInt(levelKey));
}

void TowerOblivion::updateWinLevel() {
    engine::Settings::setInt(levelKey, getOblivionLevel() + 1);
}

std::vector<DBProductInfo> TowerOblivion::loadProductList() {
    std::array<std::deque<DBProductInfo>, maxStars> ofStars;
    size_t total = 0;
    for (int stars = 1; stars <= maxStars; ++stars) {
        const auto kinds = DBProductInfo::getStarALLProducts(stars);
        ofStars[stars - 1].assign(kinds.begin(), kinds.end());
        total += kinds.size();
    }
    std::vector<DBProductInfo> ordered;
    int low = 0;  // index of the lowest number of stars that still has kinds
    for (size_t step = 1; step <= total; ++step) {
        if (ofStars[low].empty()) low = std::min(low + 1, maxStars - 1);
        auto *wanted = &ofStars[low], *other = &ofStars[std::min(low + 1, maxStars - 1)];
        if (step % strongerEvery == 0) std::swap(wanted, other);
        if (wanted->empty()) wanted = other;
        if (wanted->empty()) continue;
        ordered.push_back(std::move(wanted->front()));
        wanted->pop_front();
    }
    return ordered;
}

int TowerOblivion::getFighterProductId() {
    const auto kinds = loadProductList();
    return kinds.empty() ? standInKind : kinds[getOblivionLevel() % kinds.size()].productid;
}

int TowerOblivion::getFighterLevel() {
    return fighterLevelAt(getOblivionLevel(), DBProductInfo::create(getFighterProductId()).star);
}

int TowerOblivion::fighterLevelAt(int towerLevel, int stars) {
    const int lead = 5;  // levels added to most opponents, and subtracted from those with the most stars
    return std::max(1, towerLevel / 2 + (stars == maxStars ? -lead : lead));
}

bool TowerOblivion::createFightDetails(int kind) {
    const int level = getFighterLevel();
    return Trade::write([&] {
        DBMyFighter::deleteOpponentDatabase();
        for (int place = 0; place < TagManager::maxFighterInTeam(towerCode); ++place)
            ProductData::createOpponentFighterInDatabase(kind, level, towerCode, 0);
    });
}

void TowerOblivion::loadBattleData() {
    createFightDetails(getFighterProductId());
    GameApplication* application = GameApplication::sharedApplication();
    application->mapId = application->battleId = towerCode;
    application->battleType = BattleType::Tower;
}

int TowerOblivion::getCoinsLootAmount() {
    return rewardSteps() * coinsOfARewardStep;
}

int TowerOblivion::getBucksRewardAmount() {
    return rewardSteps() * TagManager::towerOblivionRewardAmount();
}

ResourceList TowerOblivion::getResourcesRewardAmount() {
    const ResourceList reward{{ResourceId::coins, getCoinsLootAmount()},
                              {ResourceId::foods, 0},
                              {ResourceId::experience, 0},
                              {ResourceId::bucks, getBucksRewardAmount()},
                              {ResourceId::evolutionMaterial, 0}};
    return PlayerState::bucksOnlyPrices ? getBucksOnlyPrice(reward, 0) : reward;
}
