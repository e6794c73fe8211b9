// The island and its screens, not built yet: a loading scene and an empty island, enough to run the start-up.
#pragma once

#include <string>

#include "engine/scene/Node.h"
#include "engine/scene/Scene.h"

class IntroScene : public engine::Node {
public:
    static engine::Scene* createScene();
    bool init() override;
    static void callGameNode();  // goes on to the island

private:
    void callInitializeOthersThread(float);
};

class GameNode : public engine::Node {
public:
    static engine::Scene* createScene();
    bool init() override;
    void endTouch() {}  // of a drag in progress
};

class GameHud : public engine::Node {
public:
    static void updateUserInfo(const std::string& className);
    static void loadStorePanel(int index);
    static void loadDailyBonus() {}
    static void checkNotification(int /*id*/, const std::string& /*text*/) {}
};

class SoundPanel {
public:
    static void setSoundVolume() {}
};

class InAppLand : public engine::Node {
public:
    static void restoreInAppIsland() {}
};
