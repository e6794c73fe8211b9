// The merge grid: the player merges eggs and dragons of a kind that he doesn't own, three at a time, until
// only one is left. It can't be lost.
#pragma once

#include "game/minigames/frame/Minigame.h"
#include "game/minigames/mergegrid/MergeBoard.h"

class MergeGrid : public Minigame {
public:
    static MergeGrid* create() { return make<MergeGrid>(); }
    bool init() override;

private:
    static constexpr int noCell = -1;

    void chooseKinds(int levelsPlayed);
    void loadCells();
    void loadItem(MergeBoard::Item item, int kindOfItem);
    void loadTutorial();
    void updateHintHand();
    void updateTutorialCount(MergeBoard::Age merged);

    Vec2 onLand(Vec2 place) const { return land->toNode(toWorld(place)); }
    int freeCellAt(Vec2 place) const;
    bool fingerDown(Vec2 place) override;
    void fingerMoved(Vec2 place) override;
    void fingerUp(Vec2 place) override;
    void fingerLost() override;
    void putDown(int cell);
    void showGlows(const std::vector<int>& cells);

    void showMerge(const MergeBoard::Merge& merge);
    void showEvolve(const MergeBoard::Merge& merge);

    MergeBoard board;
    int kind = 0, nextKind = 0, heldCell = noCell;
    WeakPtr<Node> land, tutorialLabel;
    std::array<WeakPtr<Node>, MergeBoard::cells> items, glows;  // for each cell
};
