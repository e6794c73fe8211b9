// Simulates the phone app on the desktop: data about this machine, remote values from a file, advertisements
// without content, a list of notifications, and a log of the calls that aren't queries ("host.log" in the
// home folder, without keys or identifiers).
//
// The program calls advance() every frame. Scripts and tests change the simulated state.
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

    // Applies to the next advertisements, and to the reward of the one on screen.
    void setAdvertisementOutcome(Advertisements::Outcome outcome);
    std::optional<double> advertisementSecondsLeft() const;  // empty when no advertisement is on screen
    void closeAdvertisement();                               // the player gets no reward
    void setConnected(bool connected);                       // to the internet
    void install(const std::string& packageId);              // pretends that another game is installed
    void setCountry(const std::string& code);                // a two-letter code
    void setRemoteValue(const std::string& key, const std::string& value);
    void fetchRemoteValues();  // simulates a fetch, whose end is reported to the game
    std::vector<Notification> notifications() const;
    bool clickNotification(int id);  // false when no notification has this id

private:
    struct Method;
    static const std::map<std::string, Method, std::less<>>& methods();
    void log(std::string_view className, std::string_view method, const Arguments& arguments, bool nameOnly);

    mutable std::mutex guard;  // needed because the game's start-up worker calls the host too
    std::string home;
    std::ofstream logFile;
    Advertisements advertisements;
    KeyValues remoteValues;
    std::map<int, Notification> pendingNotifications;
    std::string country;
    std::set<std::string> installedGames;
    bool isConnected = true;
    double fetchLeft = 0;  // remaining time of a running fetch
};

}  // namespace host
