// One entry of the application's list of offered challenges, and what is asked of that list. A challenge is listed once
// its pack is on the device, and stays until it is completed or the game ends.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/ui/RewardQueue.h"

class Challenge;

class ChallengeData {
public:
    // Lists what is offered to the player now, and fetches the packs that are missing.
    static void restoreChallenge();
    static void addChallengeData(int id);  // unless it is listed
    // At a start outside their days: the dragons of the stages that the player's tokens finish.
    static RewardQueue::Reward takeOwed();

    static Challenge* objectAt(int index);  // null when there is none
    static int getObjectAtIndex(int id);    // its place in the list; 0 when it isn't listed
    static std::vector<Challenge*> allObjects();
    static std::vector<Challenge*> getAllChallenge9Fights();  // of today's weekday
    static bool isGuildBattle(const Challenge* challenge);
    static bool isBossBattle(const Challenge* challenge);

    static std::string packName(int id) { return "challenge-" + std::to_string(id); }
    // From the pack, else from the packaged pictures, else from the fallback folder.
    static std::string challengeImageName(const std::string& file, int id,
                                          const std::string& fallbackFolder = "");
    static std::string challengeImageName(const std::string& file);  // of any listed challenge
    static constexpr const char* missingPicture = "missing-picture.png";

    int challengeId = 0;
    engine::WeakPtr<Challenge> mapObject;
};
