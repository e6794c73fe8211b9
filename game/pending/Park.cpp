#include "game/pending/Park.h"

#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "game/app/GameApplication.h"

engine::Scene* IntroScene::createScene() {
    engine::Scene* scene = engine::Scene::create();
    scene->addChild(engine::make<IntroScene>());
    return scene;
}

bool IntroScene::init() {
    scheduleOnce(&IntroScene::callInitializeOthersThread, 0);
    return true;
}

void IntroScene::callInitializeOthersThread(float) {
    GameApplication* application = GameApplication::sharedApplication();
    application->setCompletionHandler([](bool finished) {
        if (finished) engine::runOnEngineThread(callGameNode);
    });
    application->runInitializeOthersOnWorker();
}

void IntroScene::callGameNode() {
    engine::Stage::runScene(GameNode::createScene());
}

engine::Scene* GameNode::createScene() {
    engine::Scene* scene = engine::Scene::create();
    scene->addChild(engine::make<GameNode>());
    return scene;
}

bool GameNode::init() {
    GameApplication::sharedApplication()->gameNode = this;
    return true;
}

void GameHud::updateUserInfo(const std::string& className) {
    if (GameApplication* application = GameApplication::sharedApplication()) {
        application->lastClassName = className;
    }
}

void GameHud::loadStorePanel(int index) {
    engine::logLine("Panel {} is not built yet", index);
}
