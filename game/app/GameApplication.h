// The application: handles launch, background and foreground, and holds the state that all screens share.
//
// The launch shows the loading scene at once. That scene runs initializeOthers on a worker thread, which
// opens the databases and loads the player's island, and shows the island when the completion handler is
// called. This is implemented in game/start/Launch.cpp, general queries in GameApplication.cpp. Helpers for
// texts, times and files are in Texts.h, Times.h and GameFiles.h, session times in SessionTime.h.
#pragma once

#include <functional>
#include <string>
#include <thread>

#include "engine/app/Application.h"
#include "game/app/SharedState.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlayerState.h"

class GameApplication : public engine::Application,
                        public DeviceState,
                        public BuildState,
                        public PlayerState,
                        public BattleState,
                        public IslandRecords,
                        public EventRecords,
                        public IslandState,
                        public ScreenState,
                        public StoreState,
                        public AdvertisementState {
public:
    GameApplication();
    ~GameApplication() override;
    static GameApplication* sharedApplication();

    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override;
    void applicationWillEnterForeground() override;

    // `handler` is called on the worker thread when initializeOthers ends, with false when the databases
    // can't be opened.
    void setCompletionHandler(std::function<void(bool)> handler);
    void initializeOthers();
    void runInitializeOthersOnWorker();  // the worker ends before the application is destroyed
    void waitForStartUp();

    static std::string getBackSound();   // path of the background music
    static std::string getUserDomain();  // "A" or "B": the balancing variant of this installation

    // Modes for testers, switched on by a profile name.
    static bool isCheatProfile();
    static bool isAutoVictoryProfile();
    static bool isTestMode();

private:
    void initVariable();
    void setDeviceScale();
    void finishStart(bool loaded);

    std::function<void(bool)> completionHandler;
    std::thread startUpWorker;
};
