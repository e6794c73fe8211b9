// The island: the ground, the grid and every object on it, in a view that the player drags and zooms. One lives from the
// end of the loading scene to the end of the run; panels and fights lie over it on the HUD.
#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/Scene.h"
#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"
#include "game/data/ResourceList.h"
#include "game/park/Cell.h"
#include "game/park/IslandView.h"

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
    // As far as there is island.
    void scrollBy(Vec2 way, float seconds = 0);
    void setScaleWithAnimation(float zoom, float seconds);
    static float zoom();  // 1 before there is an island

    // Lets the player place what he has chosen in the market: its kind is the first of pendingEggProductIds, the island's
    // state says what it is. It costs what its card said; without a card, its present price.
    void createTileSprite(const ResourceList& cardPrice = {});
    // Gives up what the player was about to place, buy or move: he has turned to something else.
    static void cancelPlacing();

    // Full-screen panels let the dragons rest: one a step, so that no frame is long.
    void objectIsCulling(bool pause);

    // The watch-video icon that wanders between habitats comes again one interval after its video.
    void restartViewAdSchedule();
    // After the first battles, and once a second after the start.
    void loadFirstAd(float);
    void endTouch();  // of a drag in progress

private:
    void showNearestTree();
    void loadGround();
    void restoreObjects();
    void reportStart();
    void offerMoreSpace();

    void productLandCollectCoin(float);
    void viewAdSchedule(float);
    void startViewAdSchedule(float);
    void cullNext(float);

    bool onTouchBegan();
    void onBackKey();

    WeakPtr<IslandView> scrollView;
    std::vector<WeakPtr<Sprite>> ground;
    size_t cullingIndex = 0;
    bool cullingPause = false;
};
