#include "game/challenges/ChallengeDownloader.h"

#include <map>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/net/Download.h"
#include "game/app/Config.h"
#include "game/app/Singleton.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/DBChallenge.h"
#include "game/challenges/DBChallengeComponent.h"
#include "game/data/Resources.h"

namespace {

constexpr const char* packagedPacks = "Packs/";

// Keeps the delegates alive, because the downloads don't.
using Running = std::map<int, std::shared_ptr<ChallengeDownloader>>;
Running& running() {
    return *singleton<Running>();
}

// For challenges with stages the folder isn't enough: the save may have been replaced since, or the pack
// contained no rows.
bool isInstalled(int id) {
    const int type = DBChallenge::create(id).challenge_type;
    const bool hasStages = type == DBChallenge::tokens || type == DBChallenge::fights;
    return engine::Files::exists(engine::Files::writableFolder() + ChallengeData::packName(id)) &&
           (!hasStages || !DBChallengeComponent::getAllChallengeComponent(id).empty());
}

}  // namespace

std::string ChallengeDownloader::packSource() {
    const std::string& server = Config::sharedManager()->challengeUrl;
    return server.empty() ? engine::Download::addressOfFile(engine::Files::pathToRead(packagedPacks))
                          : server;
}

void ChallengeDownloader::create(int id, const std::string& source) {
    if (isInstalled(id)) return ChallengeData::addChallengeData(id);
    if (isRunning(id)) return;
    running()[id] = std::make_shared<ChallengeDownloader>(id);
    ResourceDownloader::create(source + ChallengeData::packName(id) + ".zip", running()[id]);
}

bool ChallengeDownloader::isRunning(int id) {
    return running().contains(id);
}

void ChallengeDownloader::downloadSuccess(const std::string&) {
    Resources::sharedManager()->loadData();  // because the pack has added its tokens
    if (isInstalled(challengeId)) {
        ChallengeData::addChallengeData(challengeId);
    } else {
        engine::logLine("Challenge {}: the pack has brought no stages", challengeId);
    }
    running().erase(challengeId);
}

void ChallengeDownloader::downloadFailed(const std::string&) {
    running().erase(challengeId);
}
