// Sells a random one of the dragons that are opponents in a fight challenge. Its close button returns to the
// fight challenges.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/widget/ScrollView.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class Challenge;

class Challenge9Summon : public StorePanel {
public:
    static Challenge9Summon* create(const Challenge* challenge) { return make<Challenge9Summon>(challenge); }
    bool init(const Challenge* challenge);

    // Chooses a number of stars at random, then a random candidate with that number. If there is none, takes
    // one with the next higher number, or else any candidate. Empty without candidates.
    static std::optional<int> randomKind(const std::vector<int>& candidates);

    void crossCallBack(MenuItem* sender) override;

private:
    void loadRewardInfo();
    void loadAllProductView(int element);
    void loadHintButton();
    void showDragon(int index);
    void updateScrollViewTimer(float);
    void buyButtonClicked();

    int challengeId = 0, selectedDragonIndex = 0;
    std::vector<int> challengeDragons;
    std::string price;
    std::vector<WeakPtr<Node>> dragonFrames;
    WeakPtr<ScrollView> dragonScrollView;
};
