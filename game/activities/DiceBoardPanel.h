// Panel 40, the dice board. DiceBoard determines the result of a tap; die and token only animate it.
#pragma once

#include <array>

#include "game/activities/BoardPanel.h"
#include "game/activities/DiceBoard.h"

class RefreshBar;

class DiceBoardPanel : public BoardPanel, public DiceBoard {
public:
    static DiceBoardPanel* create() { return make<DiceBoardPanel>(); }
    bool init() override;

private:
    enum class Board { stored, fresh };  // `fresh`: cells appear one by one, and the token is at the start

    void loadDiceRollBoard(Board board);
    void loadDiceBoardProgressStatus();
    void loadRollButton();
    void loadRefreshBar();
    void updatedRollDiceButton();
    void showStartCell(bool hasLapBegun);
    void setClaimedRewardBoardCell(int cell);
    void showDiceNumber(int face);

    bool refusesRoll();
    void startDiceRolling(bool isFree);
    void stopDiceRolling();
    void startBoardCellRound(size_t step);          // moves the token by one cell
    void completedDiceBoardRound(size_t nextStep);  // shows the new board when the token reaches the start
    void showWonPrize();
    void flyWithSound(int resource, Vec2 from);
    void showAfterDiceRollStop();
    void after(float seconds, std::function<void()> next);

    std::optional<Roll> shownRoll;  // the roll being animated
    WeakPtr<DesignCanvas> ring, cellLayer, lapRow, waitControls;
    std::array<WeakPtr<Sprite>, cellCount> cells;
    WeakPtr<Sprite> token, die, highlight;
    WeakPtr<Label> startLabel, lapLabel;
    WeakPtr<ImageItem> freeButton, videoButton;
    WeakPtr<CountdownLabel> freeClock;
    WeakPtr<RefreshBar> refreshBar;
};
