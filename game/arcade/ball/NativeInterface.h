// The ball game's sounds, its advertisement between two runs, and two stored counts that no screen uses at present.
#pragma once

enum class BallSound { music, jump, secondJump, thirdJump, land, pop, click, start };

struct NativeInterface {
    static void preloadSounds();
    static void playSound(BallSound sound);
    static void showAllFullScreenAds();  // not to payers

    // A negative number deducts; the counts may go below 0.
    static int GetLife();
    static void AddLife(int lives);
    static int GetCoin();
    static void AddCoin(int coins);
};
