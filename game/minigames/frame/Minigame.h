// The frame of every minigame: background, music, reports, a close button that comes after 15 seconds, one finger at a
// time, and exactly one end, which leads to the end panel. A game adds its nodes and its rules:
//
//     bool MergeGrid::init() {
//         if (!initMinigame({.id = MinigameId::mergeGrid, .name = "MergeGrid", .event = "merge_grid",
//                            .background = imagesMinigameMergeGridPath + "sky.png"})) return false;
//         ...
//     }
//     win(1.5f, [] { storedLevel.set(storedLevel.next()); });
//
// It needs its line in MinigamesPanels.cpp to be found. What scrolls belongs on a node of its own, never on the panel.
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

    // The dragon that the player chose on the entry screen.
    static ProductBody* createChosenDragon(int ageLevel);
    // A file of the minigames' sound folder, with its ending.
    static int playGameSound(std::string_view file, bool loop = false);

    // The first of these calls decides and later ones are ignored. From then on no finger counts and the close button is
    // gone. After `seconds` the end panel takes the game's place; a win first runs `storeProgress` and advances the
    // progress count of all games, in one transaction.
    void win(float seconds, std::function<void()> storeProgress);
    void lose(float seconds = 0);
    bool isDecided() const { return decided; }

    void crossCallBack(MenuItem* sender) override;
    void onClose() override;  // an override calls it too

protected:
    struct Setup {
        MinigameId id;
        std::string name;        // of the class
        std::string event;       // for the server and analytics
        std::string background;  // a path; none when empty
        std::string music = "bg-music-minigames.mp3";
        bool endPanelSeesOldCount = false;  // the end panel is made before the win is stored
    };
    bool initMinigame(const Setup& setup);

    // Places are points of the panel. Only a finger that `fingerDown` accepted is followed, and while it is down no other
    // counts. It ends with either `fingerUp` or `fingerLost`.
    virtual bool fingerDown(Vec2) { return false; }
    virtual void fingerMoved(Vec2) {}
    virtual void fingerUp(Vec2) {}
    virtual void fingerLost() {}                        // the app was left, or touches were switched off
    Touch* finger() const { return heldFinger.get(); }  // also inside fingerDown and fingerUp
    void setTouchAllowed(bool allowed);
    bool isTouchAllowed() const { return touchAllowed && !decided; }

    void after(float seconds, std::function<void()> step);
    // A line of advice above the lower edge, translated and fitted; remove it like any node.
    Label* addHintText(std::string_view text, float size = 32);
    // What the game asks for, on a plate at the top right.
    Label* addGoalText(std::string_view text);
    // A node on which a layout of this size fills the panel; its origin is the middle of its lower edge. `slack` is the
    // share of the spare height that stays below it.
    Node* addBoard(Size design, float slack = 0.5f);

private:
    void listen();
    void dropFinger();
    bool decide();
    void finish(bool won, const std::function<void()>& storeProgress);

    MinigameId id{};
    RefPtr<Touch> heldFinger;
    bool touchAllowed = true, isLifting = false, decided = false, endPanelSeesOldCount = false;
};
