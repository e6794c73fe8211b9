// At every start, an update of the save from the maker's server: fetched in the background and run when it is there.
#pragma once

#include "game/app/ResourceDownloader.h"

class InitialDownload : public ResourceDownloaderDelegate {
public:
    // Does nothing when this build has no server.
    static void create();
    void downloadSuccess(const std::string& fileName) override;
};
