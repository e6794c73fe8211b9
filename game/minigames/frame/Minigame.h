// The base of all minigames: background, music, reports, a close button that appears after 15 seconds, one
// finger at a time, and exactly one end, followed by the end panel. A game adds its nodes and its rules:
//
//     bool MergeGrid::init() {
//         if (!initMinigame({.id = MinigameId::mergeGrid, .name = "MergeGrid", .event = "merge_grid",
//                            .background = imagesMinigameMergeGridPath + "sky.png"})) return false;
//         ...
//     }
//     win(1.5f, [] { storedLevel.set(storedLevel.next()); });
//
// Each game needs a line in MinigamesPanels.cpp, otherwise it isn't found. Put scrolling content on a
// separate node; never scroll the panel itself.
#pragma once

#include <functional>
#include <string>

#include "game/data/StoredNumber.h"
#include "game/minigames/frame/HintHand.h"
#include "game/minigames/frame/MinigameId.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/StorePanel.h"

class ProductBody;

class Minigame : public StorePanel {
public:
    static constexpr int closeButtonZ = 2000;

    // The dragon chosen on the entry screen.
    static ProductBody* createChosenDragon(int ageLevel);
    // Plays a file from the minigames' sound folder; `file` includes the extension.
    static int playGameSound(std::string_view file, bool loop = false);

    // The first call of win or lose decides the game; later ones are ignored. Touches are ignored from then
    // on and the close button disappears. After `seconds` the end panel replaces the game. A win first calls
    // `storeProgress` and increases the progress count of all games, in one transaction.
    void win(float seconds, std::function<void()> storeProgress);
    void lose(float seconds = 0);
    bool isDecided() const { return decided; }

    void crossCallBack(MenuItem* sender) override;
    void onClose() override;  // overrides must call it

protected:
    struct Setup {
        MinigameId id;
        std::string name;        // class name
        std::string event;       // name for the server and analytics
        std::string background;  // a path; none when empty
        std::string music = "bg-music-minigames.mp3";
        bool endPanelSeesOldCount = false;  // creates the end panel before the win is stored
    };
    bool initMinigame(const Setup& setup);

    // Points are in the panel's space. Return true from `fingerDown` to follow a finger; until it ends with
    // `fingerUp` or `fingerLost`, all others are ignored.
    virtual bool fingerDown(Vec2) { return false; }
    virtual void fingerMoved(Vec2) {}
    virtual void fingerUp(Vec2) {}
    virtual void fingerLost() {}                        // the app was left, or touches were disabled
    Touch* finger() const { return heldFinger.get(); }  // also valid inside fingerDown and fingerUp
    void setTouchAllowed(bool allowed);
    bool isTouchAllowed() const { return touchAllowed && !decided; }
    WeakPtr<Node> hintHand;  // hidden while a finger is followed; remove it after the first success

    void after(float seconds, std::function<void()> step);
    // Adds a hint above the lower edge, translated and fitted to the width; remove it like any node.
    Label* addHintText(std::string_view text, float size = 32);
    // Shows the game's target on a plate at the top right.
    Label* addGoalText(std::string_view text);
    // Adds a node for a layout of this size, scaled to fit the panel. Its origin is the middle of its lower
    // edge. `slack` is the share of the panel's spare height that is below it.
    Node* addBoard(Size design, float slack = 0.5f);

private:
    void addFingerListener();
    void follow(Touch* finger);  // null to stop
    void releaseFinger();
    bool decide();  // false if the game is already decided or closed
    void finish(bool won, const std::function<void()>& storeProgress);

    MinigameId id{};
    RefPtr<Touch> heldFinger;
    bool touchAllowed = true, isLifting = false, decided = false, endPanelSeesOldCount = false;
};
