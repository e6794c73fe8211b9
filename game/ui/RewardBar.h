// The player's amount of a resource, at the top right of a screen that grants it. Rewards fly to it and are
// counted up.
#pragma once

#include "game/ui/CountUp.h"

class RewardBar : public Node {
public:
    // Rows are counted from the top.
    static RewardBar* addTo(Node& panel, int resource, int row);
    bool init(int resource);

    // Call it after the grant. `from` is in the panel's space. `counted` is called when the player has had
    // time to read the total, so that the screen may close.
    void receive(Vec2 from, std::function<void()> counted = {});
    void countAfter(float seconds);  // counts to the player's current amount after this delay
    Vec2 iconInWorld() const { return icon->toWorld(icon->middle()); }

    void show(int now) { amount.set(now); }  // without counting

private:
    void playArrivalAfter(float seconds, std::function<void()> counted = {});
    void showResourceScaleEffect();

    int resource = 0;
    WeakPtr<Node> icon;
    WeakPtr<Label> label;
    CountUp amount{*this, "count", [this](int now) { showAmount(now); }};
    void showAmount(int now);
};
