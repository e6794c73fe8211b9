// The game as a desktop program: folders, window, the stand-in for the phone, and the loop.
//
// With a window, time is real. Headless there is none: each frame lasts exactly 1/60 s of game time, as fast as the
// machine can, and work in the background is waited for, and date and chance begin the same each time, so the same script gives the same pictures. The game stands
// still while an advertisement is shown.
#pragma once

#include <chrono>
#include <functional>
#include <memory>
#include <string>

#include "desktop/AdvertisementScreen.h"
#include "engine/core/Geometry.h"
#include "engine/platform/FolderLock.h"
#include "game/app/GameApplication.h"
#include "host/desktop/DesktopHost.h"

struct ProgramOptions {
    bool headless = false;
    engine::Size size{720, 1280};
    float inset = 0;   // of the safe area, on all four sides
    std::string home;  // for everything that the game writes
    std::string assets;
};

class Program {
public:
    explicit Program(ProgramOptions options);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    // Instead of the machine's; before the start.
    void setLanguage(std::string code) { language = std::move(code); }
    bool hasStarted() const { return launched; }
    // Somebody looks on, who may close the window at any moment.
    bool hasWindow() const { return !options.headless; }
    bool start();  // false, with the reason in the log, when the game can't run here
    // Plays for so long, or until `done` says so. False when the program ended before.
    bool play(float seconds, const std::function<bool()>& done = {});
    void playToTheEnd();
    // The player turns to another app for so long.
    void leaveFor(double seconds);

    // While `play` runs, the wizard's speeches are put away as they come, unless the player is to hear them.
    bool hearsSpeeches = false, seesJigsaw = false;

    host::DesktopHost& host() { return *phone; }

private:
    bool refuseToStart(const std::string& reason) const;
    bool frame();
    float waitForFrame();  // the seconds since the last one
    void waitForWorkers();
    void followAdvertisement();

    ProgramOptions options;
    std::string language;
    engine::FolderLock homeLock;  // outlives the application, which has the save open
    std::shared_ptr<host::DesktopHost> phone;
    GameApplication application;
    engine::WeakPtr<AdvertisementScreen> advertisement;
    std::chrono::steady_clock::time_point frameBegan;
    float elapsed = 0;  // in the last frame
    bool launched = false;
};
