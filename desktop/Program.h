// The game as a desktop program: folders, window, the simulated phone, and the loop.
//
// With a window it runs in real time. Headless, each frame is exactly 1/60 s of game time and runs as fast as
// possible; each frame waits for background work, and date, random seed and language are fixed, so that the same
// script gives the same pictures. Advertisements pause the game.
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
    float inset = 0;   // distance of the safe area from the window's edges
    std::string home;  // folder for everything that the game writes
    std::string assets;
};

class Program {
public:
    explicit Program(ProgramOptions options);
    ~Program();
    Program(const Program&) = delete;
    Program& operator=(const Program&) = delete;

    // The default is the machine's language, and English when headless. Call it before start().
    void setLanguage(std::string code) { language = std::move(code); }
    bool hasStarted() const { return launched; }
    // False when headless. If true, the player may close the window at any moment.
    bool hasWindow() const { return !options.headless; }
    bool start();  // false when the game can't run here; the reason is logged
    // Runs the game for this long, or until `done` returns true. Returns false when the program ended before
    // that.
    bool play(float seconds, const std::function<bool()>& done = {});
    void playToTheEnd();
    // Simulates switching to another app for this long.
    void leaveFor(double seconds);

    // Unless these are set, play() closes the wizard's speeches and the jigsaw as soon as they open.
    bool keepsSpeechesOpen = false, keepsJigsawOpen = false;

    host::DesktopHost& host() { return *phone; }

private:
    // Logs the reason and shows it to the player. Always returns false.
    bool refuseToStart(const std::string& reason) const;
    bool frame();          // returns false when the program has ended
    float waitForFrame();  // returns the seconds since the last frame
    void waitForWorkers();
    void updateAdvertisementScreen();

    ProgramOptions options;
    std::string language;
    engine::FolderLock homeLock;  // destroyed after `application`, which keeps the save open
    std::shared_ptr<host::DesktopHost> phone;
    GameApplication application;
    engine::WeakPtr<AdvertisementScreen> advertisementScreen;
    std::chrono::steady_clock::time_point frameBegan;
    float elapsed = 0;  // duration of the last frame
    bool launched = false;
};
