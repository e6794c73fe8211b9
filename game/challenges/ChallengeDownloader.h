// Makes sure that a challenge's pack is on the device, and then lists the challenge. Failures are silent,
// because the download is tried again at the next start or level.
#pragma once

#include <string>

#include "game/app/ResourceDownloader.h"

class ChallengeDownloader : public ResourceDownloaderDelegate {
public:
    // The address of the packs' folder: on the server or, if none is set, in the game's own files.
    static std::string packSource();
    // Lists the challenge, after a download if necessary. Does nothing while its pack is being downloaded.
    static void create(int id, const std::string& source = packSource());
    static bool isRunning(int id);

    explicit ChallengeDownloader(int id) : challengeId(id) {}
    void downloadSuccess(const std::string& fileName) override;
    void downloadFailed(const std::string& fileName) override;

private:
    int challengeId;
};
