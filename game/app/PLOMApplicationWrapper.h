// Access to the device and the app around the game: device facts, store pages, ratings and diagnostics.
// Usable from any thread.
#pragma once

#include <string>

#include "host/Host.h"

class PLOMApplicationWrapper {
public:
    static std::string getBundleId() { return call("getApplicationPackageName").asText(); }
    static std::string getDeviceUDID() { return call("getDeviceUDID").asText(); }
    static std::string getDeviceName() { return call("getDeviceName").asText(); }
    static std::string getDeviceOSVersion() { return call("getDeviceOSVersion").asText(); }
    static std::string getUserCountryCode() { return call("getUserCountryCode").asText(); }
    static bool isConnectedToInternet() { return call("isConnectedToInternet").asBool(); }

    static bool isGameInstalledWithPackageName(const std::string& package) {
        return call("isGameInstalledWithPackageName", {package}).asBool();
    }
    static void startInstalledGameWithPackageName(const std::string& package) {
        call("startInstalledGameWithPackageName", {package});
    }
    static void startGameFromPlayStoreWithPackageName(const std::string& package,
                                                      const std::string& referrer) {
        call("startGameFromPlayStoreWithPackageName", {package, referrer});
    }
    static void showPopUpRate() { call("showPopUpRate"); }
    static void inAppReview() { call("inAppReview"); }

    // For crash reports and support.
    static void setUserIdentifier(const std::string& id) { call("setUserIdentifier", {id}); }
    static void setUserEmail(const std::string& address) { call("setUserEmail", {address}); }
    static void setUserName(const std::string& name) { call("setUserName", {name}); }
    static void setString(const std::string& key, const std::string& value) {
        call("setString", {key, value});
    }
    static void log(const std::string& message, const std::string& tag) { call("log", {message, tag}); }
    static void checkNotification() { host::call("AppActivity", "notificationCheck"); }
    static void testWrapper() { host::call("AppActivity", "playVideo"); }

    // This platform doesn't ask for permission to track; it counts as granted.
    static bool isNotDetermined() { return false; }
    static void requestTrackingAuthorization() {}
    static void showNativeAlert(const std::string& /*title*/, const std::string& /*message*/) {}

private:
    static engine::Value call(const char* method, const host::Arguments& arguments = {}) {
        return host::call("ApplicationManager", method, arguments);
    }
};
