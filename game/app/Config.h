// Settings of this build: servers, store, API keys and advertising units. Read from the packaged "keys.txt"
// at the launch and never changed afterwards, so usable from any thread.
#pragma once

#include <string>

#include "host/KeyValueLines.h"

class Config {
public:
    static const Config* sharedManager();
    Config();

    // The advertising unit for a placement code; "0" when there is none.
    std::string adUnitId(int code) const;

    // Empty when no server is set.
    std::string startupSqlUrl, plistUrl, challengeUrl, playablePagesUrl, privacyUrl;
    std::string serverAddress;     // the reporting server; ends with "/"
    std::string serverRoot;        // base address of all reports; ends with "/"
    std::string gtmContainerFile;  // packaged property list with the catalogue of the store

    std::string appKey, appStoreId, storePackageId;
    std::string gameAnalyticsGameKey, gameAnalyticsSecretKey, tenjinKey, ironSourceAppKey, unityGameId,
        adjustAppToken;
    // Profile names that switch on modes for testers.
    std::string cheatProfile, autoVictoryProfile, testProfile, campaignJumpProfile;

    std::string fanRewardedUnit2, fanInterstitialUnit2;
    std::string admobInterstitialUnit2, admobInterstitialUnit3;
    std::string admobSpinInterstitialUnit, admobJigsawInterstitialUnit, admobColouringInterstitialUnit;
    std::string admobRewardedIslandUnit, admobBannerUnit, applovinBannerUnit;

private:
    host::KeyValues values;
};
