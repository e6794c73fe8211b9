// The gems earned with a video. Those of our own video are stored in the save from the end of its countdown
// until they are paid, so they are paid exactly once: by their reveal, or else at the next start.
#pragma once

#include <functional>

struct EarnedGems {
    static EarnedGems of(int gemsOfVideo, bool ownVideo);

    void save() const;
    // `relatedWrites` is called in the same transaction.
    bool pay(const std::function<void()>& relatedWrites = {}) const;
    static void payUnclaimed();
    // Pays and reveals the gems if the video was watched; otherwise the player may start another video.
    // Defined in game/store/AdViewPanel.cpp.
    static void reveal(int gemsOfVideo, int figure, const std::function<void()>& relatedWrites = {});

    int gems = 0;   // doubled when online
    int bonus = 0;  // for VIP levels
    bool ownVideo = true;
};
