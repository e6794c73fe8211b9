// The island: the ground, the grid and every object on it, in a view that the player drags and zooms. One lives from the
// end of the loading scene to the end of the run; panels and fights lie over it on the HUD.
#pragma once

#include <string_view>

#include "engine/scene/Scene.h"
#include "engine/widget/ScrollView.h"
#include "game/EngineNames.h"
#include "game/park/Cell.h"

class NewObject;

class GameNode : public Node {
public:
    static Scene* createScene();
    bool init() override;

    // While an object has the finger the view stands still.
    void stopScrolling();
    void startScrolling();
    // Moves a point of the island to the middle of the screen. A point that is near it already stays, unless forced.
    // Without a time the way decides.
    void setFocusOnPoint(Vec2 point, float seconds = 0.1f, bool force = false);
    void setScaleWithAnimation(float zoom, float seconds);
    static float zoom();  // 1 before there is an island

    // Lets the player place what he has chosen in the market: its kind is the first of pendingEggProductIds, the island's
    // state says what it is.
    void createTileSprite();

    // Full-screen panels let the dragons rest: one a step, so that no frame is long.
    void objectIsCulling(bool pause);

    // The watch-video icon that wanders between habitats comes again one interval after its video.
    void restartViewAdSchedule();
    // After the first battles, and once a second after the start.
    void loadFirstAd(float);
    void endTouch();  // of a drag in progress

private:
    void loadGround();
    void restoreObjects();
    void reportStart();
    void offerMoreSpace();

    void productLandCollectCoin(float);
    void viewAdSchedule(float);
    void startViewAdSchedule(float);
    void cullNext(float);

    bool onTouchBegan();
    void onTouchEnded();
    void onBackKey();

    WeakPtr<ScrollView> scrollView;
    size_t cullingIndex = 0;
    bool cullingPause = false, touchMoved = false;
};
