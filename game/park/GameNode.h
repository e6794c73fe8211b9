// The island: the ground, the grid and all objects on it, in a view that can be scrolled and zoomed. Exists
// from the end of the loading scene to the end of the run; panels and battles are shown above it, on the HUD.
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

    // Disables scrolling while an object is being dragged.
    void stopScrolling();
    void startScrolling();
    // Scrolls a point of the island to the middle of the screen. Does nothing if it is already near, unless
    // `force` is set. 0 seconds jumps there; with a negative value the duration depends on the distance.
    void setFocusOnPoint(Vec2 point, float seconds = 0.1f, bool force = false);
    bool isInFocus(Vec2 point) const;  // whether it is near the middle of the screen
    // Scrolls within the area of the islands.
    void scrollBy(Vec2 distance, float seconds = 0);
    void setScaleWithAnimation(float zoom, float seconds);
    static float zoom();  // 1 before the island exists

    // Lets the player place an object chosen in the market. GameApplication::gameState determines its type,
    // and the first of GameApplication::pendingEggProductIds its kind. `cardPrice` is the price on its card;
    // if empty, the current price is used.
    void createTileSprite(const ResourceList& cardPrice = {});
    // Cancels placing, buying or moving an object, and closes all bars of buttons. Call it when the player
    // starts something else.
    static void cancelPlacing();

    // Pauses or resumes the dragons below a full-screen panel, one per step, to avoid a long frame.
    void objectIsCulling(bool pause);

    // Restarts the interval after which the watch-video icon appears on another habitat.
    void restartViewAdSchedule();
    // Starts the advertisements from a certain level on, and schedules the reminders. Called one second after
    // the start and after battles.
    void loadFirstAd(float);
    void endTouch();  // ends a drag in progress; call it before a dialog of the system opens

private:
    Vec2 offsetFor(Vec2 point) const;  // the view's offset with this point in the middle of the screen
    void showNearestTree();
    void loadGround();
    void restoreObjects();
    void reportStart();
    void suggestMakingSpace();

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
