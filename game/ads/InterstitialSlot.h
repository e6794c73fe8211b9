// The AdMob interstitial of a single feature, outside the remote search order. After every close the next one
// is loaded automatically.
//
//     AdmobInterstitialSpinManager::sharedManager()->loadIfMissing();  // when the feature opens
//     AdmobInterstitialSpinManager::sharedManager()->showIfAvailable();
#pragma once

#include <functional>
#include <string>

class InterstitialSlot {
public:
    bool isAvailable() const { return bridge.isAvailable(); }
    // Both also send their analytics events.
    void loadIfMissing();
    bool showIfAvailable();  // never for players who have paid

    void onClosed(const std::string& text);
    // Called when the next advertisement closes. Create it with engine::bound.
    std::function<void(const std::string& text)> delegate;

protected:
    struct Bridge {
        void (*init)();
        void (*load)(const std::string& unitId);
        bool (*isAvailable)();
        void (*show)();
        std::string unitId;
    };
    explicit InterstitialSlot(Bridge ownBridge) : bridge(std::move(ownBridge)) {}

private:
    void load();
    const Bridge bridge;
};

struct AdmobInterstitialColor2DManager : InterstitialSlot {
    static AdmobInterstitialColor2DManager* sharedManager();
    AdmobInterstitialColor2DManager();
};

struct AdmobInterstitialJigsawManager : InterstitialSlot {
    static AdmobInterstitialJigsawManager* sharedManager();
    AdmobInterstitialJigsawManager();
};

struct AdmobInterstitialSpinManager : InterstitialSlot {
    static AdmobInterstitialSpinManager* sharedManager();
    AdmobInterstitialSpinManager();
};
