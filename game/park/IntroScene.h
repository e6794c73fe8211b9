// The loading scene. The start-up stage runs on a worker while the island's pictures load one after another; the island
// follows when both are done and the scene has been seen long enough.
#pragma once

#include "game/ui/StorePanel.h"

namespace engine {
class Scene;
}

class IntroScene : public StorePanel {
public:
    static Scene* createScene();
    static IntroScene* sharedManager();  // null when none lives
    bool init() override;
    void onClose() override;

    static void callGameNode();  // goes on to the island
    void visibleLoading();       // shows "Loading" with dots that come and go

private:
    void loadTitlePicture();
    void addFallingPetals();
    void loadPlayButton();
    void callInitializeOthersThread(float);
    void loadNextPicture();
    void animationComplete(float);
    void playCallBack();
    void updateLoading(float);
    void goOnWhenReady();

    size_t nextPicture = 0, loadingStep = 0;
    bool picturesLoaded = false, startupDone = false, minimumTimeElapsed = false;
    WeakPtr<Label> loadingLabel;
    WeakPtr<ImageItem> playButton;
};
