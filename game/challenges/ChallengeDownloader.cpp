#include "game/challenges/ChallengeDownloader.h"

#include <map>

#include "engine/files/Files.h"
#include "engine/net/Download.h"
#include "game/app/Config.h"
#include "game/app/OfThisRun.h"
#include "game/challenges/ChallengeData.h"
#include "game/data/Resources.h"

namespace {

constexpr const char* packagedPacks = "Packs/";

// A download keeps no delegate alive.
using Running = std::map<int, std::shared_ptr<ChallengeDownloader>>;
Running& running() {
    return *ofThisRun<Running>();
}

}  // namespace

std::string ChallengeDownloader::packSource() {
    const std::string& server = Config::sharedManager()->challengeUrl;
    return server.empty() ? engine::Download::addressOfFile(engine::Files::pathToRead(packagedPacks))
                          : server;
}

void ChallengeDownloader::create(int id, const std::string& source) {
    const std::string pack = ChallengeData::packName(id);
    if (engine::Files::exists(engine::Files::writableFolder() + pack))
        return ChallengeData::addChallengeData(id);
    if (isRunning(id)) return;
    running()[id] = std::make_shared<ChallengeDownloader>(id);
    ResourceDownloader::create(source + pack + ".zip", running()[id]);
}

bool ChallengeDownloader::isRunning(int id) {
    return running().contains(id);
}

void ChallengeDownloader::downloadSuccess(const std::string&) {
    Resources::sharedManager()->loadData();  // the pack has brought its tokens
    ChallengeData::addChallengeData(challengeId);
    running().erase(challengeId);
}

void ChallengeDownloader::downloadFailed(const std::string&) {
    running().erase(challengeId);
}
