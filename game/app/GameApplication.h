// The application: started by the engine, told of background and return, and holder of what all screens share.
//
// The launch shows the loading scene at once. That scene runs initializeOthers on a worker thread, which opens the
// databases and loads the player's island, and goes on to the island when the completion handler is called.
// All of that stands in game/start/Launch.cpp; GameApplication.cpp answers what every part of the game may ask.
// Text, time and file helpers stand in Texts.h, Times.h and GameFiles.h, the session's clock in SessionTime.h.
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

    // Called with true once the start-up stage is over, on its thread.
    void setCompletionHandler(std::function<void(bool)> handler);
    void initializeOthers();
    void runInitializeOthersOnWorker();  // which ends before the application does
    void waitForStartUp();

    static std::string getBackSound();
    static std::string getUserDomain();  // "A" or "B": which balance of the game this install plays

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
