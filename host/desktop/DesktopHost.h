// Stands in for the phone app where there is none: device facts of this machine, remote values from a file,
// advertisements that play nothing, a list of notifications, and a log of everything else that the game tells
// the app ("host.log" in the home folder, without keys or identifiers).
//
// The program advances it with every frame; a script or test changes it through the functions below.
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
    // The folder ends with "/". Remote values come from its file "remote.txt": one KEY = VALUE a line.
    explicit DesktopHost(std::string homeFolder);

    engine::Value call(std::string_view className, std::string_view method,
                       const Arguments& arguments) override;
    void advance(double seconds);

    // Puts the facts that the game reads at start into its settings: after the launch, which opens the save, and before the first
    // frame.
    static void storeDeviceFacts();

    void setAdvertisement(Advertisements::Outcome outcome);  // what the next ones do
    std::optional<double> advertisementSecondsLeft() const;  // no value while none is on screen
    void closeAdvertisement();                               // without its reward
    void setConnected(bool connected);
    void install(const std::string& packageId);  // another game is on the device
    void setCountry(const std::string& code);    // two letters
    void setRemoteValue(const std::string& key, const std::string& value);
    void fetchRemoteValues();  // tells the game that they changed
    std::vector<Notification> notifications() const;
    bool clickNotification(int id);  // false when there is none

private:
    struct Method;
    static const std::map<std::string, Method, std::less<>>& methods();
    void log(std::string_view className, std::string_view method, const Arguments& arguments, bool secret);

    mutable std::mutex guard;  // the game calls from its start-up worker too
    std::string home;
    std::ofstream logFile;
    Advertisements advertisements;
    KeyValues remoteValues;
    std::map<int, Notification> pending;
    std::string country;
    std::set<std::string> installedGames;
    bool isConnected = true;
    double fetchLeft = 0;  // seconds to the end of a running fetch
};

}  // namespace host
