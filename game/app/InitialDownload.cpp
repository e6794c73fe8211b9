#include "game/app/InitialDownload.h"

#include "engine/files/Files.h"
#include "game/app/Config.h"
#include "game/app/SqlScript.h"

void InitialDownload::create() {
    static const auto receiver = std::make_shared<InitialDownload>();
    const std::string& url = Config::sharedManager()->startupSqlUrl;
    if (!url.empty()) ResourceDownloader::create(url, receiver);
}

void InitialDownload::downloadSuccess(const std::string& fileName) {
    if (fileName != ResourceDownloader::fileNameFromUrl(Config::sharedManager()->startupSqlUrl)) return;
    executeSQLFromFile(engine::Files::writableFolder() + fileName);
}
