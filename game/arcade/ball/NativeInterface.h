// The ball game's sounds, its interstitial between runs, and two stored counters that are currently unused.
#pragma once

enum class BallSound { music, jump, secondJump, thirdJump, land, pop, click, start };

struct NativeInterface {
    static void preloadSounds();
    static void playSound(BallSound sound);
    static void showAllFullScreenAds();  // not for players who have paid

    // Negative numbers subtract; the counters may become negative.
    static int GetLife();
    static void AddLife(int lives);
    static int GetCoin();
    static void AddCoin(int coins);
};
