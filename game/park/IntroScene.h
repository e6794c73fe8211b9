// The loading scene. Start-up runs on a worker thread while the island's pictures are loaded one by one; the
// island is shown when both are done and a minimum time has passed.
#pragma once

#include "game/ui/StorePanel.h"

namespace engine {
class Scene;
}

class IntroScene : public StorePanel {
public:
    static Scene* createScene();
    static IntroScene* sharedManager();  // null when there is none
    bool init() override;
    void onClose() override;

    static void callGameNode();  // switches to the island
    void visibleLoading();       // shows "Loading" with animated dots; currently unused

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
