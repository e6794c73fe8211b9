// A row of game cards on the entry screen. A tap starts a game, or offers a video to unlock it for good.
#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/minigames/frame/MinigameCard.h"

class CardStrip;
class DesignCanvas;
class PlayerSelection;

class MinigameTable : public Node {
public:
    static MinigameTable* create(MinigameRow kind, PlayerSelection& host) {
        return make<MinigameTable>(kind, &host);
    }
    bool init(MinigameRow kind, PlayerSelection* host);

    void reload();

private:
    void fillCell(DesignCanvas& cell, const MinigameCard& card);
    void buttonCallback(MinigameCard card);
    void showConditionalAds(MinigameCard card);  // shows a video that unlocks the game
    void loadScrollButtons();
    void btnScrollCallBack(float direction);
    void updateScrollArrow(float);
    void checkScrollButtonVisible(float offset);

    std::vector<MinigameCard> cards;
    WeakPtr<PlayerSelection> playerSelection;
    WeakPtr<CardStrip> tableView;
    WeakPtr<Node> leftArrow, rightArrow;
};
