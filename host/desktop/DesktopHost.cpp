#include "host/desktop/DesktopHost.h"

#include <cstdlib>
#include <filesystem>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"

namespace host {

namespace {

constexpr const char* packageName = "com.wyvernholt.island";
constexpr const char* osVersion = "10";
constexpr double fetchSeconds = 0.3;              // simulated duration of fetching remote values
constexpr std::uintmax_t largestLog = 4'000'000;  // in bytes; a larger file is cleared at the next start

// Returns the country code of the system's locale: "AT" for "de_AT.UTF-8", "US" when none is set.
std::string countryOfMachine() {
    for (const char* name : {"LC_ALL", "LANG"}) {
        const char* value = std::getenv(name);
        const std::string locale = value ? value : "";
        const std::size_t mark = locale.find('_');
        if (mark != std::string::npos && locale.size() >= mark + 3) return locale.substr(mark + 1, 2);
    }
    return "US";
}

std::string randomIdentifier() {
    constexpr const char* digits = "0123456789abcdef";
    std::string identifier;
    for (int i = 0; i < 32; ++i) identifier += digits[engine::Random::system() % 16];
    return identifier;
}

}  // namespace

struct DesktopHost::Method {
    enum class Log { none, full, nameOnly };
    Log log = Log::full;
    engine::Value (*answer)(DesktopHost& host, const Arguments& arguments) = nullptr;
};

const std::map<std::string, DesktopHost::Method, std::less<>>& DesktopHost::methods() {
    using Log = Method::Log;
    using Answer = engine::Value;
    static const std::map<std::string, Method, std::less<>> table = {
        {"ApplicationManager.getApplicationPackageName",
         {Log::none, [](DesktopHost&, const Arguments&) -> Answer { return packageName; }}},
        {"ApplicationManager.getDeviceUDID",
         {Log::none,
          [](DesktopHost&, const Arguments&) -> Answer { return engine::Settings::getText("deviceUuid"); }}},
        {"ApplicationManager.getDeviceOSVersion",
         {Log::none, [](DesktopHost&, const Arguments&) -> Answer { return osVersion; }}},
        {"ApplicationManager.getDeviceName",
         {Log::none,
          [](DesktopHost&, const Arguments&) -> Answer { return engine::Settings::getText("deviceName"); }}},
        {"ApplicationManager.getUserCountryCode",
         {Log::none, [](DesktopHost& host, const Arguments&) -> Answer { return host.country; }}},
        {"ApplicationManager.isGameInstalledWithPackageName",
         {Log::none,
          [](DesktopHost& host, const Arguments& sent) -> Answer {
              return host.installedGames.contains(argument(sent, 0).asText());
          }}},
        {"ApplicationManager.isConnectedToInternet",
         {Log::none, [](DesktopHost& host, const Arguments&) -> Answer { return host.isConnected; }}},
        {"ApplicationManager.setUserIdentifier", {Log::nameOnly}},
        {"ApplicationManager.setUserEmail", {Log::nameOnly}},
        {"ApplicationManager.setUserName", {Log::nameOnly}},
        {"ApplicationManager.setString", {Log::full}},
        {"ApplicationManager.log", {Log::full}},
        {"ApplicationManager.showPopUpRate", {Log::full}},
        {"ApplicationManager.inAppReview", {Log::full}},
        {"ApplicationManager.startInstalledGameWithPackageName", {Log::full}},
        {"ApplicationManager.startGameFromPlayStoreWithPackageName", {Log::full}},

        {"AppActivity.notificationCheck", {Log::full}},
        {"AppActivity.playVideo", {Log::full}},
        {"AppActivity.initGameAnalytics", {Log::nameOnly}},
        {"AppActivity.showLocalNotification",
         {Log::full,
          [](DesktopHost& host, const Arguments& sent) -> Answer {
              const int id = argument(sent, 3).asInt();
              host.pendingNotifications[id] = {id, engine::WallClock::now() + argument(sent, 2).asInt(),
                                               argument(sent, 0).asText(), argument(sent, 1).asText(),
                                               argument(sent, 4).asText()};
              return {};
          }}},
        {"AppActivity.cancelLocalNotification",
         {Log::full,
          [](DesktopHost& host, const Arguments& sent) -> Answer {
              const int id = argument(sent, 0).asInt();
              if (id == 0) host.pendingNotifications.clear();
              host.pendingNotifications.erase(id);
              return {};
          }}},

        {"FirebaseManager.initFireAnalytics", {Log::full}},
        {"FirebaseManager.logAnalyticEvent", {Log::full}},
        {"FirebaseManager.setCurrentScreen", {Log::full}},
        {"FirebaseManager.initRemoteConfig",
         {Log::full,
          [](DesktopHost& host, const Arguments&) -> Answer {
              host.fetchLeft = fetchSeconds;
              return {};
          }}},
        {"FirebaseManager.getRemoteConfigValue",
         {Log::none,
          [](DesktopHost& host, const Arguments& sent) -> Answer {
              const auto found = host.remoteValues.find(argument(sent, 0).asText());
              return found == host.remoteValues.end() ? "" : found->second;
          }}},
        {"FirebaseManager.initAdmob",
         {Log::full,
          [](DesktopHost&, const Arguments&) -> Answer {
              report("FirebaseManager", "onFireAdmobInitialized");
              return {};
          }}},

        {"PLOMGoogleAnalytics.initGoogleAnalytics", {Log::full}},
        {"PLOMGoogleAnalytics.sendGoogleAnalyticsEvent", {Log::none}},  // same events as logAnalyticEvent
        {"FBAudienceNetworkManager.sendAnalyticsEvent", {Log::none}},   // same events as logAnalyticEvent
        {"AdjustManager.initAdjust", {Log::nameOnly}},
        {"TenjinManager.initTenjin", {Log::nameOnly}},
        {"TenjinManager.logAnalyticEvent", {Log::full}},
        {"ConsentManager.getConsentNative",
         {Log::full,
          [](DesktopHost&, const Arguments&) -> Answer {
              report("ConsentManager", "onConsentResult", {true});
              return {};
          }}},
    };
    return table;
}

DesktopHost::DesktopHost(std::string homeFolder)
    : home(std::move(homeFolder)),
      remoteValues(readKeyValueLines(home + "remote.txt")),
      country(countryOfMachine()) {
    const std::string path = home + "host.log";
    std::error_code missing;
    const bool tooLarge = std::filesystem::file_size(path, missing) > largestLog && !missing;
    logFile.open(path, tooLarge ? std::ios::trunc : std::ios::app);
}

void DesktopHost::storeDeviceFacts() {
    namespace Settings = engine::Settings;
    for (const char* key : {"deviceUuid", "deviceUuidFv"}) {
        if (Settings::getText(key).empty()) Settings::setText(key, randomIdentifier());
    }
    Settings::setText("deviceName", "Desktop");
    Settings::setText("deviceModel", "Desktop");
    Settings::setText("deviceOsVersion", osVersion);
}

engine::Value DesktopHost::call(std::string_view className, std::string_view method,
                                const Arguments& arguments) {
    const std::lock_guard lock(guard);
    const auto found = methods().find(std::string(className).append(".").append(method));
    if (found == methods().end()) {
        // The game asks every second whether an advertisement is loaded, so those calls aren't logged.
        if (Advertisements::isNetwork(className) && !method.starts_with("is"))
            log(className, method, arguments, true);
        return advertisements.call(className, method).value_or(engine::Value());
    }
    const Method& entry = found->second;
    if (entry.log != Method::Log::none) log(className, method, arguments, entry.log == Method::Log::nameOnly);
    return entry.answer ? entry.answer(*this, arguments) : engine::Value();
}

void DesktopHost::log(std::string_view className, std::string_view method, const Arguments& arguments,
                      bool nameOnly) {
    logFile << engine::WallClock::now() << ' ' << className << '.' << method;
    for (const engine::Value& argument : arguments) {
        if (!nameOnly) logFile << " | " << argument.asText();
    }
    logFile << std::endl;
}

void DesktopHost::advance(double seconds) {
    const std::lock_guard lock(guard);
    advertisements.advance(seconds);
    if (fetchLeft > 0 && (fetchLeft -= seconds) <= 0) {
        report("FirebaseManager", "onRemoteFetchCompleted", {isConnected});
    }
}

void DesktopHost::setAdvertisementOutcome(Advertisements::Outcome outcome) {
    const std::lock_guard lock(guard);
    advertisements.setOutcome(outcome);
}

std::optional<double> DesktopHost::advertisementSecondsLeft() const {
    const std::lock_guard lock(guard);
    return advertisements.secondsLeft();
}

void DesktopHost::closeAdvertisement() {
    const std::lock_guard lock(guard);
    advertisements.close();
}

void DesktopHost::setConnected(bool connected) {
    const std::lock_guard lock(guard);
    isConnected = connected;
}

void DesktopHost::install(const std::string& packageId) {
    const std::lock_guard lock(guard);
    installedGames.insert(packageId);
}

void DesktopHost::setCountry(const std::string& code) {
    const std::lock_guard lock(guard);
    country = code;
}

void DesktopHost::setRemoteValue(const std::string& key, const std::string& value) {
    const std::lock_guard lock(guard);
    remoteValues[key] = value;
}

void DesktopHost::fetchRemoteValues() {
    const std::lock_guard lock(guard);
    fetchLeft = fetchSeconds;
}

std::vector<Notification> DesktopHost::notifications() const {
    const std::lock_guard lock(guard);
    std::vector<Notification> list;
    for (const auto& [id, notification] : pendingNotifications) list.push_back(notification);
    return list;
}

bool DesktopHost::clickNotification(int id) {
    const std::lock_guard lock(guard);
    const auto found = pendingNotifications.find(id);
    if (found == pendingNotifications.end()) return false;
    report("AppActivity", "onNotificationReceived", {id, found->second.text});
    report("AppActivity", "onNotificationClicked", {id});
    pendingNotifications.erase(found);
    return true;
}

}  // namespace host
