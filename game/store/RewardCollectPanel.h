// Panel 3, the reward reveal: shows the rewards waiting in the queue. A chest opens, a pack turns into cards,
// each resource flies to its bar, and dragons come last. Only then can the player take the rewards, which
// closes the panel.
#pragma once

#include <memory>

#include "game/ui/CountUp.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/StorePanel.h"

class RewardCollectPanel : public StorePanel, public RewardQueue {
public:
    // Returns the open panel if there is one; it opens again after closing if more rewards were queued.
    static RewardCollectPanel* create();
    bool init() override;
    void clearGacha();  // removes the shown rewards from the queue, without giving dragons

private:
    struct Bar {
        int resource;
        WeakPtr<Node> node;
        std::unique_ptr<CountUp> amount;  // null for VIP points
    };

    struct Place {
        float x, scale;
    };

    void loadRewardData();
    void loadScoreBar();
    void loadInAppImage();
    void showNextCard();
    Node* rewardResource(const Entry& reward) const;
    void startRewardAnimation(Node* card);
    void placeBars();
    void setVisibleScoreBar(const Entry& reward);
    void loadProductFront();
    void moveCards(float factor, float height, float seconds);
    void vipPointsAddedShow();
    void loadOkButton();
    void okBtnCallBack();

    Place placeInRow(size_t index, size_t count, float width, float maxScale) const;
    int stillToCome(int resource) const;  // amount on cards that haven't been shown yet

    std::vector<Entry> rewardEntries;  // all rewards that the panel removes from the queue
    std::vector<Entry> cards;          // one for each type of reward but dragons; at most five
    std::vector<int> dragons;          // kinds of dragons
    size_t cardIndex = 0, dragonIndex = 0;
    std::vector<Bar> bars;
    WeakPtr<Sprite> pack;
    WeakPtr<Node> chest, cardRow, dragon;
    bool isRequestedAgain = false;
};
