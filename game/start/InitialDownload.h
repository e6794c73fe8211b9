// Downloads an update of the save from our server at every start and applies it in the background.
#pragma once

#include "game/app/ResourceDownloader.h"

class InitialDownload : public ResourceDownloaderDelegate {
public:
    // Does nothing when there is no server.
    static void create();
    void downloadSuccess(const std::string& fileName) override;
};
