// The minesweeper. A tap opens a cell, and a long press sets or removes a flag. When all safe cells are
// open, a key frees the dragon from the cage above the board.
#pragma once

#include "engine/scene/ProgressBar.h"
#include "game/minigames/frame/Minigame.h"
#include "game/minigames/minesweeper/MineField.h"

class Block;
class DesignCanvas;

class MineSweeperBoard : public Minigame {
public:
    static MineSweeperBoard* create() { return make<MineSweeperBoard>(); }
    bool init() override;
    const MineField& mineField() const { return field; }

private:
    void loadDragon(Vec2 place, float size);
    void createBoard(Vec2 place, int mines);
    void loadProgressBar(Vec2 place);
    void loadInfoButton();
    void loadTutorial();
    void updateTutorialCount();

    bool fingerDown(Vec2 place) override;
    void fingerUp(Vec2) override;
    void blockTapCallback(int cell);
    void showCells(int tapped);
    void printBoard() const;
    void timeUpdate(float);

    void showMineExplosion(int cell);
    void showKeyAnimation();
    void storeWin() const;

    MineField field;
    int touchedIndex = 0, elapsedSeconds = 0;
    bool isLongPress = false;
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<Node> caseBack, caseFront;  // the cage, behind and in front of the dragon
    WeakPtr<Node> progressIcon, infoButton, tutorialHand;
    WeakPtr<ProductBody> dragonBody;
    WeakPtr<Label> timeLabel;
    WeakPtr<ProgressBar> progressFill;
    std::vector<WeakPtr<Block>> blocks;
};
