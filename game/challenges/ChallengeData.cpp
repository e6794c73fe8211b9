#include "game/challenges/ChallengeData.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/files/Files.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ChallengeDownloader.h"
#include "game/challenges/ChallengeWindow.h"
#include "game/challenges/ComponentProgress.h"
#include "game/data/DBUserInfo.h"
#include "game/park/PLOMTiledMap.h"

namespace {

constexpr int bossFight = 1, guildFight = 2, bossChallengeId = 956;
constexpr int earlyChallengeId = 603, earlyChallengeLevel = 4;

auto& entries() {
    return GameApplication::sharedApplication()->challenges;
}

auto entryOf(int id) {
    return std::ranges::find_if(entries(), [id](const auto& entry) { return entry->challengeId == id; });
}

void loadChallengeObjects() {
    for (int index = 0; index < std::ssize(entries()); ++index) {
        if (entries()[index]->mapObject) continue;
        Challenge* object = Challenge::create(index);
        entries()[index]->mapObject = object;
        PLOMTiledMap::sharedManager()->parent()->addChild(object, object->tileRect.drawOrder());
    }
}

bool handIn(DBChallengeComponent& stage) {
    std::vector<DBChallengeUnit> units = DBChallengeUnit::getAllChallengeUnit(stage.challenge_component_id);
    std::vector<DBChallengeUnit*> all;
    for (DBChallengeUnit& unit : units) all.push_back(&unit);
    return ComponentProgress::handIn(stage, all);
}

// Spends the player's remaining tokens on the stages, as opening the panel does, and claims their dragons.
void takeWonDragons(DBChallenge& row, std::vector<int>& dragons) {
    auto stages = DBChallengeComponent::getAllChallengeComponent(row.challengeid);
    if (stages.empty()) return;  // its pack was never downloaded
    for (DBChallengeComponent& stage : stages) {
        if (stage.component_status == DBChallengeComponent::rewarded) continue;
        if (stage.component_status == DBChallengeComponent::open && !handIn(stage)) return;
        stage.component_status = DBChallengeComponent::rewarded;
        stage.updateDatabase();
        if (stage.component_type == DBChallengeComponent::dragonReward)
            dragons.push_back(engine::toInt(stage.componentid));
    }
    row.challenge_status = DBChallenge::completed;
    row.updateDatabase();
}

bool isFightOfKind(const Challenge* challenge, int kind) {
    return challenge && challenge->isFight() && engine::toInt(challenge->challengeRow.c6) == kind;
}

}  // namespace

void ChallengeData::restoreChallenge() {
    const int level = PlayerState::currentUser ? PlayerState::currentUser->level : 0;
    if (level < TagManager::challengeEnableLevel()) return;
    for (DBChallenge& row : DBChallenge::getAllChallenge()) {
        if (row.challengeid == earlyChallengeId && level < earlyChallengeLevel) continue;
        if (!TagManager::isChallengeAvailable(row.challengeid)) continue;
        ChallengeWindow::applyRemoteRules(row);
        if (ChallengeWindow::isOpenToday(row) && ChallengeWindow::admitsLevel(row, level))
            ChallengeDownloader::create(row.challengeid);
    }
    loadChallengeObjects();
}

RewardQueue::Reward ChallengeData::takeUnclaimed() {
    RewardQueue::Reward unclaimed;
    for (DBChallenge& row : DBChallenge::getAllChallenge())
        if (row.challenge_type == DBChallenge::tokens && row.challenge_status == DBChallenge::open &&
            !ChallengeWindow::isOpenToday(row))
            takeWonDragons(row, unclaimed.dragons);
    return unclaimed;
}

void ChallengeData::addChallengeData(int id) {
    if (entryOf(id) != entries().end()) return;
    entries().push_back(std::make_shared<ChallengeData>());
    entries().back()->challengeId = id;
    if (IslandRecords::islandSceneReady) loadChallengeObjects();
}

Challenge* ChallengeData::objectAt(int index) {
    return index >= 0 && index < std::ssize(entries()) ? entries()[index]->mapObject.get() : nullptr;
}

int ChallengeData::getObjectAtIndex(int id) {
    const auto found = entryOf(id);
    return found == entries().end() ? 0 : static_cast<int>(found - entries().begin());
}

std::vector<Challenge*> ChallengeData::allObjects() {
    std::vector<Challenge*> objects;
    for (const auto& entry : entries())
        if (entry->mapObject) objects.push_back(entry->mapObject.get());
    return objects;
}

std::vector<Challenge*> ChallengeData::getAllChallenge9Fights() {
    std::vector<Challenge*> fights = allObjects();
    std::erase_if(fights, [](const Challenge* each) {
        return !each->isFight() || !ChallengeWindow::isItsWeekday(each->challengeRow);
    });
    return fights;
}

bool ChallengeData::isGuildBattle(const Challenge* challenge) {
    return isFightOfKind(challenge, guildFight);
}

bool ChallengeData::isBossBattle(const Challenge* challenge) {
    return isFightOfKind(challenge, bossFight) ||
           (challenge && challenge->isFight() && challenge->id() == bossChallengeId);
}

std::string ChallengeData::challengeImageName(const std::string& file, int id,
                                              const std::string& fallbackFolder) {
    const std::string inPack = packName(id) + "/" + file;
    std::vector<std::string> paths{engine::Files::writableFolder() + inPack, challengePath + file,
                                   challengePath + inPack};
    if (!fallbackFolder.empty()) paths.push_back(fallbackFolder + file);
    for (const std::string& path : paths)
        if (engine::Files::exists(path)) return path;
    return missingPicture;
}

std::string ChallengeData::challengeImageName(const std::string& file) {
    for (const auto& entry : entries())
        if (const std::string path = challengeImageName(file, entry->challengeId); path != missingPicture)
            return path;
    return missingPicture;
}
