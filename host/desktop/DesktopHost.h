// Replaces the phone app on the desktop: facts about this machine, remote values from a file, advertisements
// that play nothing, a list of notifications, and a log of everything else that the game tells the app
// ("host.log" in the home folder, without keys or identifiers).
//
// The program advances it every frame; scripts and tests change its state through the functions below.
#pragma once

#include <cstdint>
#include <fstream>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "host/Host.h"
#include "host/KeyValueLines.h"
#include "host/desktop/Advertisements.h"

namespace host {

struct Notification {
    int id = 0;
    std::int64_t due = 0;  // seconds since 1970
    std::string title, text, picture;
};

class DesktopHost : public Host {
public:
    // The folder ends with "/". Remote values are read from its file "remote.txt": one KEY = VALUE per line.
    explicit DesktopHost(std::string homeFolder);

    engine::Value call(std::string_view className, std::string_view method,
                       const Arguments& arguments) override;
    void advance(double seconds);

    // Stores the device facts that the game reads at start in its settings. Call it after the launch, which
    // opens the save, and before the first frame.
    static void storeDeviceFacts();

    void setAdvertisement(Advertisements::Outcome outcome);  // the outcome of the next ones
    std::optional<double> advertisementSecondsLeft() const;  // empty when none is on screen
    void closeAdvertisement();                               // the player gets no reward
    void setConnected(bool connected);
    void install(const std::string& packageId);  // pretends that another game is installed
    void setCountry(const std::string& code);    // a two-letter code
    void setRemoteValue(const std::string& key, const std::string& value);
    void fetchRemoteValues();  // tells the game that the values have changed
    std::vector<Notification> notifications() const;
    bool clickNotification(int id);  // false when there is none

private:
    struct Method;
    static const std::map<std::string, Method, std::less<>>& methods();
    void log(std::string_view className, std::string_view method, const Arguments& arguments, bool secret);

    mutable std::mutex guard;  // because the game's start-up worker calls it too
    std::string home;
    std::ofstream logFile;
    Advertisements advertisements;
    KeyValues remoteValues;
    std::map<int, Notification> pending;
    std::string country;
    std::set<std::string> installedGames;
    bool isConnected = true;
    double fetchLeft = 0;  // remaining time of a running fetch
};

}  // namespace host
