// Downloads an update of the save from our server at every start and applies it in the background.
#pragma once

#include "game/app/ResourceDownloader.h"

class InitialDownload : public ResourceDownloaderDelegate {
public:
    // Starts the download. Does nothing when no server is set.
    static void create();
    void downloadSuccess(const std::string& fileName) override;
};
