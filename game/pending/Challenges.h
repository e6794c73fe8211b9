// Challenges and tournaments, not built yet.
#pragma once

class ChallengeData {
public:
    static void restoreChallenge() {}
};
