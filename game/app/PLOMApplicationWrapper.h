// Access to the device and the app around the game: device facts, store pages, ratings and diagnostics. Each
// function calls the host. Usable from any thread.
#pragma once

#include <string>

#include "host/Host.h"

class PLOMApplicationWrapper {
public:
    static std::string getBundleId() { return ask("getApplicationPackageName").asText(); }
    static std::string getDeviceUDID() { return ask("getDeviceUDID").asText(); }
    static std::string getDeviceName() { return ask("getDeviceName").asText(); }
    static std::string getDeviceOSVersion() { return ask("getDeviceOSVersion").asText(); }
    static std::string getUserCountryCode() { return ask("getUserCountryCode").asText(); }
    static bool isConnectedToInternet() { return ask("isConnectedToInternet").asBool(); }

    static bool isGameInstalledWithPackageName(const std::string& package) {
        return ask("isGameInstalledWithPackageName", {package}).asBool();
    }
    static void startInstalledGameWithPackageName(const std::string& package) {
        ask("startInstalledGameWithPackageName", {package});
    }
    static void startGameFromPlayStoreWithPackageName(const std::string& package,
                                                      const std::string& referrer) {
        ask("startGameFromPlayStoreWithPackageName", {package, referrer});
    }
    static void showPopUpRate() { ask("showPopUpRate"); }
    static void inAppReview() { ask("inAppReview"); }

    // For crash reports and support.
    static void setUserIdentifier(const std::string& id) { ask("setUserIdentifier", {id}); }
    static void setUserEmail(const std::string& address) { ask("setUserEmail", {address}); }
    static void setUserName(const std::string& name) { ask("setUserName", {name}); }
    static void setString(const std::string& key, const std::string& value) {
        ask("setString", {key, value});
    }
    static void log(const std::string& message, const std::string& tag) { ask("log", {message, tag}); }
    static void checkNotification() { host::call("AppActivity", "notificationCheck"); }
    static void testWrapper() { host::call("AppActivity", "playVideo"); }

    // This platform doesn't ask for permission to track; it counts as granted.
    static bool isNotDetermined() { return false; }
    static void requestTrackingAuthorization() {}
    static void showNativeAlert(const std::string& /*title*/, const std::string& /*message*/) {}

private:
    static engine::Value ask(const char* method, const host::Arguments& arguments = {}) {
        return host::call("ApplicationManager", method, arguments);
    }
};
