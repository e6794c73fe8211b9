// What the tower, the pillars, the floating islands and the rescue share: the player drags his dragon onto an enemy, or
// taps one, and the two fight. A game builds its scenery on the board and says where everybody stands.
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
        float charge = 0;  // how far the dragon runs at its enemy; 0: it strikes from where it stands
        bool allBreatheFire = true;  // else only the last enemy
        float pauseAfterWin = 0;     // until the next move
    };
    // The place of one enemy. Points are those of `ground`, a child of the board that may move, with the dragon on it.
    struct Stand {
        WeakPtr<Node> ground;
        Rect target;                  // for the finger
        Vec2 playerSpot, winnerSpot;  // before the fight and after it
        float stepAside = 0;          // the enemy makes this much room
        WeakPtr<DuelDragon> enemy, guard;
        WeakPtr<Node> highlight;  // shows while the dragon is held over it
    };
    static constexpr int playerZ = 50, effectZ = 60, tutorialZ = 200;

    bool initDuel(const Setup& setup, const Style& style, DuelMatch match);
    // The board's origin is the middle of its lower edge. `slack` is the share of spare height that lies below it.
    void loadBoard(Size design, float slack);
    Node* addGround(Vec2 place, int z);
    // For the next enemy of the match.
    Stand& addStand(Node& ground, Rect target, Vec2 enemySpot, Vec2 playerSpot);
    void loadPlayer(Node& ground, Vec2 spot);
    void showTutorialHand();  // from the dragon to the weakest enemy

    // Before the fight; gives the seconds that the fight must wait.
    virtual float prepareFight(int /*index*/) { return 0; }
    virtual void removeEnemy(int index);
    virtual void afterWonFight() {}
    // The dragon has been hit, and is free of its ground. Gives the seconds until the end panel.
    virtual float showPlayerDeathAnimation() = 0;
    virtual void storeWin() = 0;
    virtual void reportEnd() {}

    // An opening: that enemy blows the dragon off his stand, onto its first place.
    void dropInFrom(int index);
    float tumbleHome(bool countsDown);  // onto its first place, where it vanishes
    void vanish();

    // A tower's step between two fights: the stand that was cleared last is torn down and those above it slide into the
    // gap, while the player's own tower grows by a floor. Gives the seconds that this takes; 0 before the first win.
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
    void showWayTo(int index);
    int standAt(Vec2 place) const;
    void highlight(int index);
    void standOn(Node& ground, Vec2 spot);
    void leaveGround();

    void placePlayer(int index);
    void startBattle(int index, float wait);
    void loadPlayerAttackAnimation(int index, bool onGuard, float wait);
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
    WeakPtr<Node> carrier;  // holds the dragon and follows the ground that it stands on
    WeakPtr<Node> playerGround;
    bool isOnGround = true;
    Vec2 restingPoint, home;
    Vec2 highestPlayerCell;
    std::optional<int> clearedStand;  // that of the last beaten enemy
};
