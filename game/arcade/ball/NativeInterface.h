// The ball game's sounds and its advertisement between two runs.
#pragma once

enum class BallSound { music, jump, secondJump, thirdJump, land, pop, click, start };

struct NativeInterface {
    static void preloadSounds();
    static void playSound(BallSound sound);
    static void showAllFullScreenAds();  // not to payers
};
