// What the player has of a resource, at the top right of a screen that pays it. A reward flies to it and is counted up.
#pragma once

#include "game/ui/CountUp.h"

class RewardBar : public Node {
public:
    // Rows count from the top.
    static RewardBar* addTo(Node& panel, int resource, int row);
    bool init(int resource);

    // After the grant. `from` is a place of the panel. `counted` follows once the whole amount could be read, so that a
    // screen may close.
    void receive(Vec2 from, std::function<void()> counted = {});
    void countAfter(float seconds);  // to what the player has, unless it shows that
    Vec2 iconInWorld() const { return icon->toWorld(icon->middle()); }

    void show(int now) { amount.set(now); }  // at once

private:
    void arriveAfter(float seconds, std::function<void()> counted = {});
    void showResourceScaleEffect();

    int resource = 0;
    WeakPtr<Node> icon;
    WeakPtr<Label> label;
    CountUp amount{*this, "count", [this](int now) { showAmount(now); }};
    void showAmount(int now);
};
