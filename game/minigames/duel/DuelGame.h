// The base of the tower, the pillars, the floating islands and the rescue: the player drags his dragon onto
// an enemy, or taps one, and the two fight. Derived games add the scenery and the positions.
//
// The board is laid out in the points of its pictures and scaled to fit the screen.
#pragma once

#include <optional>
#include <vector>

#include "game/minigames/duel/DuelDragon.h"
#include "game/minigames/duel/DuelMatch.h"
#include "game/minigames/duel/DuelTutorial.h"
#include "game/minigames/frame/Minigame.h"

class DuelGame : public Minigame {
public:
    static constexpr Size towerCell{250, 155};

    void update(float seconds) override;

protected:
    struct Style {
        bool tapAttacks = true;
        float charge = 0;  // distance that the dragon runs towards its enemy; 0: attacks from its place
        bool allBreatheFire = true;  // false: only the last enemy does
        float pauseAfterWin = 0;     // seconds until the next move
        float levelAside = 0;        // see DuelDragon::liftLevel; for boards without room above the enemies
    };
    // An enemy's place. Points are relative to `ground`, a child of the board that may move with the dragon.
    struct Stand {
        WeakPtr<Node> ground;
        Rect target;                  // touch area
        Vec2 playerSpot, winnerSpot;  // the player's position before and after the fight
        float stepAside = 0;          // distance that the enemy moves aside for the fight
        WeakPtr<DuelDragon> enemy, guard;
        WeakPtr<Node> highlight;  // visible while the dragon is dragged over this place
    };
    static constexpr int playerZ = 50, effectZ = 60, tutorialZ = 200;

    bool initDuel(const Setup& setup, const Style& newStyle, DuelMatch newMatch);
    // `design` is the board's size in design points; its origin is the middle of its lower edge. `slack` is
    // the share of the panel's spare height that is below the board.
    void loadBoard(Size design, float slack);
    Node* addGround(Vec2 place, int z);
    // Adds the next enemy of the match.
    Stand& addStand(Node& ground, Rect target, Vec2 enemySpot, Vec2 playerSpot);
    void loadPlayer(Node& ground, Vec2 spot);
    void showTutorialHand();  // from the dragon to the weakest enemy

    // Called before a fight; returns the delay in seconds until it starts.
    virtual float prepareFight(int /*index*/) { return 0; }
    virtual void removeEnemy(int index);
    // Called at the beginning of a won fight, so that the view has stopped moving before the next touch.
    virtual void showRemainingEnemies() {}
    // Called when the dragon was hit and detached from its ground. Returns the seconds until the end panel.
    virtual float showPlayerDeathAnimation() = 0;
    virtual void storeWin() = 0;
    virtual void reportEnd() {}

    // Opening animation: the enemy blows the dragon from the enemy's place to the player's starting place.
    void dropInFrom(int index);
    // The dragon falls to its starting place and vanishes. Returns the duration in seconds. `countsDown`: its
    // level drops to 0 meanwhile.
    float tumbleHome(bool countsDown);
    void vanish();  // hides the player's dragon in a cloud

    // For towers, between two fights: removes the last cleared floor, moves those above it down, and adds a
    // floor to the player's tower. Returns the duration in seconds; 0 before the first win.
    float collapse(float floorHeight);
    static constexpr float slideSeconds = 0.3f;
    static constexpr int rubbleZ = 10;

    DuelMatch match;
    std::vector<Stand> stands;
    WeakPtr<Node> board;
    WeakPtr<DuelDragon> player;
    WeakPtr<DuelTutorial> tutorial;

private:
    bool fingerDown(Vec2 place) override;
    void fingerMoved(Vec2 place) override;
    void fingerUp(Vec2 place) override;
    void fingerLost() override;
    void showDragging();
    int enemyAt(Vec2 place) const;
    void highlight(int index);
    void standOn(Node& ground, Vec2 spot);
    void leaveGround();

    void placePlayer(int index);  // moves the dragon to this enemy and starts the fight
    void startBattle(int index, float wait);
    void loadPlayerAttackAnimation(int index, bool againstGuard, float wait);
    void absorb(DuelDragon& enemy);
    void updatePlayerNode();
    void loadEnemyAttackAnimation(int index);
    void showFireBreath(const DuelDragon& enemy);
    void showPuff(Vec2 feet, int z);
    void showRubble(Vec2 place, int z);
    void removeEnemyCell(int index, float floorHeight);
    void addPlayerCell();
    Vec2 onBoard(const Node& node) const { return board->toNode(node.toWorld({})); }

    Style style;
    WeakPtr<Node> carrier;  // contains the dragon and follows the ground below it
    WeakPtr<Node> playerGround;
    bool isOnGround = true;
    bool isBoardSeen = false;  // before, a tap is meant for the button that opened the game, not for an enemy
    Vec2 restingPoint, home;   // the dragon's place on its ground; its starting place on the board
    Vec2 highestPlayerCell;
    std::optional<int> clearedStand;  // index of the last beaten enemy's place
};
