// Sees to it that the pack of a challenge is on the device, and then lists the challenge. A failure is silent: the next
// start or level tries again.
#pragma once

#include <string>

#include "game/app/ResourceDownloader.h"

class ChallengeDownloader : public ResourceDownloaderDelegate {
public:
    // The address of the packs' folder: the server's, or without one that of the packs which come with the game.
    static std::string packSource();
    // Does nothing while this pack is on its way.
    static void create(int id, const std::string& source = packSource());
    static bool isRunning(int id);

    explicit ChallengeDownloader(int id) : challengeId(id) {}
    void downloadSuccess(const std::string& fileName) override;
    void downloadFailed(const std::string& fileName) override;

private:
    int challengeId;
};
