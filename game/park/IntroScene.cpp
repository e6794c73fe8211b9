#include "game/park/IntroScene.h"

#include <cmath>
#include <string>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "engine/scene/Scene.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/LocalizationManager.h"
#include "game/park/GameNode.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/ui/Layout.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float minSeconds = 5, dotSeconds = 0.5f;
constexpr size_t maxDots = 3;
constexpr Color3B textOutline{12, 110, 0}, textGlow{255, 220, 120};
constexpr float buttonBottom = 10, buttonTextSize = 50, loadingTextSize = 60, loadingHeight = 90;

// The pictures that the island needs first.
constexpr const char* pictures[] = {
    "Replace/Theme/Island/newisland1.png",
    "Replace/Theme/Island/newisland2.png",
    "Replace/Theme/Island/newisland3.png",
    "Replace/Theme/Island/newisland4.png",
    "Replace/Theme/Island/newislandbottom.png",
    "Replace/Theme/Island/newislandtop.png",
    "Replace/Theme/sky-background.jpg",
    "Replace/Decor/Outer/d1001.png",
    "Replace/Decor/Outer/d1002.png",
    "Replace/Decor/Outer/d1003.png",
    "Replace/Decor/Outer/d1004.png",
    "Replace/Decor/Outer/d1005.png",
    "Replace/Decor/Outer/d1006.png",
    "Replace/Store/Messege/speech-box.png",
    "Replace/ProductLand/l7.png",
    "Replace/Decor/Nursery/d986.png",
    "Replace/Decor/BreedLab/d971.png",
    "Replace/SkeletalAnimation/Rig/7312/7312a.png",
};

WeakPtr<IntroScene> currentIntro;

}  // namespace

Scene* IntroScene::createScene() {
    Scene* scene = Scene::create();
    scene->addChild(ColorLayer::create({white, 127}), -1);
    if (IntroScene* intro = make<IntroScene>()) scene->addChild(intro);
    return scene;
}

IntroScene* IntroScene::sharedManager() {
    return currentIntro.get();
}

bool IntroScene::init() {
    if (!StorePanel::init()) return false;
    currentIntro = this;
    setPosition(Stage::safeArea().origin());
    loadTitlePicture();
    loadPlayButton();
    scheduleOnce(&IntroScene::callInitializeOthersThread, 0);
    scheduleOnce(&IntroScene::animationComplete, minSeconds);
    return true;
}

// The animated title under which our other games promote this one, if this build contains it.
void IntroScene::loadTitlePicture() {
    const CrossPromoUnit unit = CrossPromoUnit::create({.packageId = application->storePackageId});
    if (unit.hasLogo()) {
        add(unit.getAnimationLogo(), {panelSize.width / 2, 0}, 1)->setScale(deviceScale());
        return;
    }
    loadBackground(storePath + "IntroScene-bg.png");
    addFallingPetals();
}

// Petals fall from the trees, so that the title isn't static. Their positions are fixed, because taking
// random numbers here would change all later ones.
void IntroScene::addFallingPetals() {
    constexpr int petals = 24;
    constexpr float goldenRatio = 0.618f, size = 2, flatness = 0.55f, drift = 130, margin = 20,
                    fallSeconds = 7, turnSeconds = 2.5f;
    constexpr Color3B pink{255, 160, 200};
    const float top = panelSize.height + scaled(margin), bottom = -scaled(margin);
    for (int i = 0; i < petals; ++i) {
        const float fallenShare = static_cast<float>(i) / petals, column = std::fmod(goldenRatio * i, 1.f);
        const float seconds = fallSeconds * (1 + column / 2);
        const Vec2 end{column * panelSize.width, bottom}, start{end.x + scaled(drift), top};
        Sprite* petal = add(Sprite::create(imagesParticlesPath + "par-circle-small.png"),
                            end + (start - end) * fallenShare, 1);
        petal->setColor(pink);
        petal->setScale(scaled(size), scaled(size * flatness));
        petal->run(forever(rotateBy(turnSeconds * (1 + fallenShare), 360)));
        petal->run(sequence(moveTo(seconds * fallenShare, end), call([petal, start, end, seconds] {
                                petal->run(forever(sequence(moveTo(0, start), moveTo(seconds, end))));
                            })));
    }
}

void IntroScene::loadPlayButton() {
    const float scale = deviceScale();
    playButton = createButton(buttonPath + "btn-green-ad.png");
    playButton->setTag(0);
    playButton->setScale(scale);
    playButton->setCallback([this](MenuItem*) { playCallBack(); });
    const Vec2 place{panelSize.width / 2, scaled(buttonBottom) + sizeInParent(*playButton).height / 2};
    playButton->run(forever(sequence(delay(0.5f), scaleTo(0.85f, 0.85f * scale), scaleTo(1, scale))));
    pulse(*playButton);

    Label* text = createLabel("Play", buttonTextSize);
    text->setPosition(playButton->middle() + Vec2{0, 10});
    text->setOutline(textOutline, 3);
    playButton->addChild(text, 0, "lblCenterText");
    Menu* menu = Menu::create({playButton.get()});
    menu->setPosition(place);
    addChild(menu, 2);

    // Left-aligned where the centred text begins, so that the letters don't move with the number of dots.
    loadingLabel = createLabel("Loading...", scaled(loadingTextSize));
    loadingLabel->setPosition(place.x + (panelSize.width - loadingLabel->size().width) / 2, place.y);
    loadingLabel->setBox({panelSize.width, scaled(loadingHeight)});
    loadingLabel->setAlignment(HAlign::left, VAlign::center);
    loadingLabel->setOutline(textOutline, scaled(4));
    loadingLabel->run(forever(sequence(tintTo(0.5f, textGlow), tintTo(0.5f, white), delay(0.1f))));
    addChild(loadingLabel.get(), 2);

    playButton->setVisible(false);
    loadingLabel->setVisible(false);
}

void IntroScene::callInitializeOthersThread(float) {
    // Called on the worker thread, which must not access the scene.
    application->setCompletionHandler([](bool finished) {
        runOnEngineThread([finished] {
            if (!currentIntro || !finished) return;
            currentIntro->startupDone = true;
            currentIntro->goOnWhenReady();
        });
    });
    application->runInitializeOthersOnWorker();
    loadNextPicture();
}

void IntroScene::loadNextPicture() {
    if (nextPicture == std::size(pictures)) {
        picturesLoaded = true;
        return goOnWhenReady();
    }
    cacheImages(pictures[nextPicture++], [scene = WeakPtr<IntroScene>(this)](bool) {
        if (scene) scene->loadNextPicture();
    });
}

void IntroScene::animationComplete(float) {
    minimumTimeElapsed = true;
    if (!startupDone || !picturesLoaded) playButton->setVisible(true);
    goOnWhenReady();
}

void IntroScene::playCallBack() {
    playButton->setVisible(false);
    loadingLabel->setVisible(true);
}

void IntroScene::visibleLoading() {
    loadingLabel->setVisible(true);
    schedule(&IntroScene::updateLoading, dotSeconds);
}

void IntroScene::updateLoading(float) {
    loadingLabel->setText(localized("Loading") + std::string(loadingStep++ % (maxDots + 1), '.'));
}

// Called when each condition is met; only the last call switches scenes.
void IntroScene::goOnWhenReady() {
    if (!startupDone || !picturesLoaded || !minimumTimeElapsed) return;
    runOnEngineThread([scene = WeakPtr<IntroScene>(this)] {
        if (!scene) return;
        LocalNotificationManager::cancelLocalNotification(0);
        callGameNode();
    });
}

void IntroScene::callGameNode() {
    if (currentIntro) currentIntro->removeFromParentAndCleanup(true);
    Stage::runScene(GameNode::createScene());
}

void IntroScene::onClose() {
    unscheduleAll();
    currentIntro = nullptr;
}
