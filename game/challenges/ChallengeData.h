// An entry in the application's list of available challenges, and functions for that list. A challenge is
// listed once its pack is on the device, and stays until it is completed or the game ends.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/ui/RewardQueue.h"

class Challenge;

class ChallengeData {
public:
    // Lists the challenges currently available to the player, and downloads missing packs.
    static void restoreChallenge();
    static void addChallengeData(int id);  // does nothing if it is already listed
    // At a start of the game: spends the remaining tokens on expired challenges, and returns the unclaimed
    // dragons of their completed stages.
    static RewardQueue::Reward takeUnclaimed();

    static Challenge* objectAt(int index);  // null when there is none
    static int getObjectAtIndex(int id);    // its index in the list; 0 when it isn't listed
    static std::vector<Challenge*> allObjects();
    static std::vector<Challenge*> getAllChallenge9Fights();  // those for today's weekday
    static bool isGuildBattle(const Challenge* challenge);
    static bool isBossBattle(const Challenge* challenge);

    static std::string packName(int id) { return "challenge-" + std::to_string(id); }
    // The path of a picture: in the pack, else in the packaged pictures, else in the fallback folder.
    static std::string challengeImageName(const std::string& file, int id,
                                          const std::string& fallbackFolder = "");
    static std::string challengeImageName(const std::string& file);  // searches all listed challenges
    static constexpr const char* missingPicture = "missing-picture.png";

    int challengeId = 0;
    engine::WeakPtr<Challenge> mapObject;
};
