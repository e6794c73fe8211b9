// What a video pays in gems. Those of our own video stand in the save from the end of its countdown until they are paid, so they
// are paid exactly once: by their reveal, or at the next start when the game ended before the player had closed the video.
#pragma once

#include <functional>

struct EarnedGems {
    static EarnedGems of(int gemsOfVideo, bool ownVideo);

    void owe() const;
    // What `mark` writes is saved together with them.
    bool pay(const std::function<void()>& mark = {}) const;
    static void payOwed();
    // Pays and reveals them, if the video was watched; else the player may try again. Defined in game/store/AdViewPanel.cpp.
    static void reveal(int gemsOfVideo, int figure, const std::function<void()>& mark = {});

    int gems = 0;   // doubled for who is online
    int bonus = 0;  // for VIP levels
    bool ownVideo = true;
};
