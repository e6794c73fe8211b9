// A pop-up that counts up an amount while coins fly to it.
#pragma once

#include "engine/text/Label.h"

class RewardPopUp : public engine::Node {
public:
    static RewardPopUp* create(int amount) { return engine::make<RewardPopUp>(amount); }
    bool init(int amount);

private:
    void fly(int coin);
    void count(float seconds);
    engine::WeakPtr<engine::Label> label;
    int amount = 0;
    float shown = 0;
};
