#include "game/app/Config.h"

#include "engine/core/Log.h"
#include "game/app/Constants.h"
#include "host/KeyValueLines.h"

namespace {

// Adds "https://" if the server has no protocol, and "/" at the end. Empty when no server is set.
std::string baseAddress(const std::string& server) {
    if (server.empty()) return server;
    const std::string withProtocol = server.find("://") == std::string::npos ? "https://" + server : server;
    return withProtocol.back() == '/' ? withProtocol : withProtocol + "/";
}

}  // namespace

const Config* Config::sharedManager() {
    static const Config config;
    return &config;
}

Config::Config() : values(host::readKeyValueLines("keys.txt")) {
    if (values.empty()) engine::logLine("No keys.txt: servers, advertisements and services stay off");
    const std::map<std::string, std::string*> fields = {
        {"appKey", &appKey},
        {"appStoreId", &appStoreId},
        {"storePackageId", &storePackageId},
        {"gameAnalyticsGameKey", &gameAnalyticsGameKey},
        {"gameAnalyticsSecretKey", &gameAnalyticsSecretKey},
        {"tenjinKey", &tenjinKey},
        {"ironSourceAppKey", &ironSourceAppKey},
        {"unityGameId", &unityGameId},
        {"adjustAppToken", &adjustAppToken},
        {"cheatProfile", &cheatProfile},
        {"autoVictoryProfile", &autoVictoryProfile},
        {"campaignJumpProfile", &campaignJumpProfile},
        {"testProfile", &testProfile},
        {"fanRewardedUnit2", &fanRewardedUnit2},
        {"fanInterstitialUnit2", &fanInterstitialUnit2},
        {"admobInterstitialUnit2", &admobInterstitialUnit2},
        {"admobInterstitialUnit3", &admobInterstitialUnit3},
        {"admobSpinInterstitialUnit", &admobSpinInterstitialUnit},
        {"admobJigsawInterstitialUnit", &admobJigsawInterstitialUnit},
        {"admobColouringInterstitialUnit", &admobColouringInterstitialUnit},
        {"admobRewardedIslandUnit", &admobRewardedIslandUnit},
        {"admobBannerUnit", &admobBannerUnit},
        {"applovinBannerUnit", &applovinBannerUnit},
    };
    for (const auto& [name, field] : fields) *field = values[name];

    gtmContainerFile = plistPath + "GTM-Q7HMWT.plist";
    if (const std::string files = baseAddress(values["fileServer"]); !files.empty()) {
        const std::string folder = files + "iphone/images/" + values["gameFolder"];
        startupSqlUrl = folder + "/sql_score1066.txt";
        plistUrl = folder + "/plist/";
        challengeUrl = folder + "/challengeX/";
        playablePagesUrl = folder + "/playable/";
        privacyUrl = files + "iphone/privacy/privacy_QuillMoss.html";
    }
    serverAddress = baseAddress(values["reportingServer"]);
    if (!serverAddress.empty()) serverRoot = serverAddress + appKey + "/";
}

std::string Config::adUnitId(int code) const {
    const auto found = values.find(std::to_string(code));
    return found == values.end() ? "0" : found->second;
}
