#include "game/start/InitialDownload.h"

#include "engine/files/Files.h"
#include "game/app/Config.h"
#include "game/app/SqlScript.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/park/PLOMScoreBar.h"

void InitialDownload::create() {
    static const auto receiver = std::make_shared<InitialDownload>();
    const std::string& url = Config::sharedManager()->startupSqlUrl;
    if (!url.empty()) ResourceDownloader::create(url, receiver);
}

void InitialDownload::downloadSuccess(const std::string& fileName) {
    if (fileName != ResourceDownloader::fileNameFromUrl(Config::sharedManager()->startupSqlUrl)) return;
    const auto held = Databases::save.lock();  // so that no other thread overwrites the update
    executeSQLFromFile(engine::Files::writableFolder() + fileName);
    Resources::sharedManager()->loadData();
    if (const auto& user = PlayerState::currentUser) *user = DBUserInfo::create(user->uid);
    PLOMScoreBar::showChanges();
}
