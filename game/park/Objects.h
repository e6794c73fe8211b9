// The base of every kind of object that stands on the island. Its layers, from below: PlacedNode (place, kind, selection),
// TimedObject (work that takes time), MovableObject (moving to other cells). This one adds what the player taps and sees
// over an object: touch tests, the action icon, the watch-video icon, the arrow of a goal and the name banner.
#pragma once

#include <string>
#include <string_view>

#include "engine/input/Touch.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Sprite.h"
#include "game/park/MovableObject.h"
#include "game/ui/DragonPictures.h"

class Objects : public MovableObject, public DragonPictures {
public:
    // What waits to be collected, and which picture says so.
    enum ActionKind { noAction = 0, clearedAway = 2, coinsReady = 3, foodReady = 6 };

    bool init() override;
    void removeFromParentAndCleanup(bool cleanup) override;

    // Strictly inside the picture's rectangle.
    static bool checkSpriteTouch(const Sprite& sprite, Vec2 world);
    // Whether the picture is solid there; mirrored sprites are mirrored in the test too.
    static bool detect_alpha(const Sprite& sprite, Vec2 world, std::string_view picture);

    void addAction(ActionKind kind);
    virtual void actionCallBack();  // the icon was tapped: it goes
    void placeIcons();              // anew, when what stands below them has changed
    void hideIcon(bool hidden);     // what waits to be collected goes on waiting

    // The goal of the moment points here.
    void showArrowSprite();
    void removeArrowSprite();

    // A button that offers gems for a video; one object carries it at a time.
    void showViewAdIcon();
    void removeViewAdIcon();
    static void adViewAdReward();  // the video of that button was watched

protected:
    void listenForTaps();
    virtual bool isHit(Vec2 world) const = 0;
    virtual bool onTouchBegan(Touch* touch) = 0;
    virtual void onTouchEnded(const Touch& touch) = 0;
    // Counts the taps that follow one another quickly.
    void countTap();
    // An object has one finger at a time; `alone` keeps it from the other objects too.
    void hold(Touch* touch, bool alone);
    bool isHeldBy(const Touch& touch) const { return heldBy == &touch; }
    bool isHeld() const { return static_cast<bool>(heldBy); }
    void letGo() override;
    // A finger that leaves its place no longer taps. It moves the object, if it has taken hold of it.
    void dragTo(const Touch& touch);
    bool checkActiontouch(Vec2 world) const;

    // The selected object's name, near the lower edge.
    void showInformation(std::string_view name, std::string_view level);
    // Two lines over the selected object itself, so many points above the far corner of its ground.
    void loadSelfInformationLayer(std::string_view name, std::string_view other, float rise = 80);
    void removeInformationLayer();  // both
    virtual void resetHighLight();  // no longer selected

    std::string imageName;  // of the main picture, for the pixel test
    bool isDragged = false;
    int tapCount = 0;
    ActionKind actionKind = noAction;

private:
    TouchListener tapListener();
    void listenForIconTaps();
    void viewAdCallBack();

    WeakPtr<Touch> heldBy;
    bool isHeldAlone = false, isIconHidden = false;
    WeakPtr<Sprite> actionIcon;
    WeakPtr<Node> arrowSprite, actionHolder, videoHolder, infoLayer, selfInfoLayer;
};
