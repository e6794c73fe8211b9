#include "game/arcade/ball/NativeInterface.h"

#include "engine/sound/Sound.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/PlayerState.h"
#include "game/data/StoredNumber.h"

namespace {

constexpr const char* soundFiles[] = {"jump-background-music.mp3",
                                      "jump.mp3",
                                      "jump2.mp3",
                                      "jump3.mp3",
                                      "land.mp3",
                                      "pop.mp3",
                                      "click.mp3",
                                      "start.mp3"};
constexpr StoredNumber storedLives{"TotaleLife"}, storedCoins{"TotaleCoin"};

}  // namespace

void NativeInterface::preloadSounds() {
    for (size_t effect = 1; effect < std::size(soundFiles); ++effect)
        engine::Sound::preloadEffect(imagesMinigameBallJumpPath + soundFiles[effect]);
}

void NativeInterface::playSound(BallSound sound) {
    const std::string path = imagesMinigameBallJumpPath + soundFiles[static_cast<int>(sound)];
    if (sound == BallSound::music) return engine::Sound::playMusic(path);
    engine::Sound::playEffect(path);
}

void NativeInterface::showAllFullScreenAds() {
    InterStitialAdsManager* ads = InterStitialAdsManager::sharedManager();
    if (PlayerState::hasPurchased() || !ads->isAdsAvailable()) return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeBJ_ShowInterstitial");
    ads->showAds("bjloop");
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Show");
}

int NativeInterface::GetLife() {
    return storedLives.get();
}

void NativeInterface::AddLife(int lives) {
    storedLives.set(GetLife() + lives);
}

int NativeInterface::GetCoin() {
    return storedCoins.get();
}

void NativeInterface::AddCoin(int coins) {
    storedCoins.set(GetCoin() + coins);
}
