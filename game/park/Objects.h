// The base of all objects on the island. Inherits place, kind and selection from PlacedNode, timed work from
// TimedObject, and moving to other cells from MovableObject. Adds taps, and what is shown above an object:
// the action icon, the watch-video icon, the arrow of a goal and the name banner.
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
    // What can be collected; determines the icon.
    enum ActionKind { noAction = 0, clearedAway = 2, coinsReady = 3, foodReady = 6 };

    bool init() override;
    void removeFromParentAndCleanup(bool cleanup) override;

    // Whether the point is strictly inside the picture's rectangle.
    static bool checkSpriteTouch(const Sprite& sprite, Vec2 world);
    // Whether the picture is opaque at this point. Takes mirrored sprites into account.
    static bool detect_alpha(const Sprite& sprite, Vec2 world, std::string_view picture);

    void addAction(ActionKind kind);
    virtual void actionCallBack();  // called when the action icon was tapped; removes it
    void placeIcons();              // updates the icons' positions when something below them has changed
    void hideIcon(bool hidden);     // temporarily hides the action icon

    // Shows the arrow of the current goal.
    void showArrowSprite();
    void removeArrowSprite();

    // Shows a button that offers gems for a video; only one object has it at a time.
    void showViewAdIcon();
    void removeViewAdIcon();
    static void adViewAdReward();  // call it after the video: delays the next such button

protected:
    void listenForTaps();
    virtual bool isHit(Vec2 world) const = 0;
    // Whether the object accepts a touch at this point. While it is being moved, it accepts all.
    virtual bool takesTouch(Vec2 world) const { return isHit(world); }
    virtual bool onTouchBegan(Touch* touch) = 0;
    virtual void onTouchEnded(const Touch& touch) = 0;
    // Counts taps in quick succession.
    void countTap();
    // Starts to track a finger, one per object. If `isExclusive`, other objects ignore touches meanwhile.
    void trackTouch(Touch* touch, bool isExclusive);
    bool isTouchedBy(const Touch& touch) const { return trackedTouch == &touch; }
    bool isTouched() const { return static_cast<bool>(trackedTouch); }
    void letGo() override;
    // A finger that moves away no longer counts as a tap. If the object was grabbed, it follows the finger.
    void dragTo(const Touch& touch);
    // Whether the point is on the action icon or on the goal's arrow.
    bool checkActiontouch(Vec2 world) const;

    // Shows the selected object's name near the lower edge of the screen.
    void showInformation(std::string_view name, std::string_view level);
    // Shows two lines of text above the object, `other` over `name`, `rise` points above the place of its
    // icons.
    void loadSelfInformationLayer(std::string_view name, std::string_view other, float rise = 80);
    void removeInformationLayer();  // removes the texts of the two functions above
    virtual void resetHighLight();  // called when it is deselected

    std::string imageName;  // picture used for the hit test
    bool isDragged = false;
    int tapCount = 0;
    ActionKind actionKind = noAction;

private:
    TouchListener tapListener();
    void listenForSignTaps(Node& sign);
    void viewAdCallBack();

    WeakPtr<Touch> trackedTouch;
    bool isIconHidden = false;
    WeakPtr<Sprite> actionIcon;
    WeakPtr<Node> arrowSprite, actionHolder, videoHolder, infoLayer, selfInfoLayer;
};
