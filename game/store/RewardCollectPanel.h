// Panel 3: shows the rewards that wait in the queue. A chest opens, a pack deals them out as cards, each resource flies to
// its bar, and dragons come last. Only when the player has seen them all may he take them, which closes the panel.
#pragma once

#include <memory>

#include "game/ui/CountUp.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/StorePanel.h"

class RewardCollectPanel : public StorePanel, public RewardQueue {
public:
    // The open one while there is one; it opens again for what was queued meanwhile.
    static RewardCollectPanel* create();
    bool init() override;
    void clearGacha();  // takes what it shows out of the queue, and brings no dragon

private:
    struct Bar {
        int resource;
        WeakPtr<Node> node;
        std::unique_ptr<CountUp> amount;  // the bar of VIP points has none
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

    Place placeInRow(size_t index, size_t count, float width, float largest) const;
    int stillToCome(int resource) const;  // on cards that are not dealt yet

    std::vector<Entry> rewardEntries;  // all that the panel takes out of the queue
    std::vector<Entry> cards;          // one for each resource
    std::vector<int> dragons;          // their kinds
    size_t cardIndex = 0, dragonIndex = 0;
    std::vector<Bar> bars;
    WeakPtr<Sprite> pack;
    WeakPtr<Node> chest, cardRow, dragon;
    bool isAskedAgain = false;
};
