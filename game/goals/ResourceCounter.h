// What the player has of a resource, on a panel that pays it: the number follows once the reward has flown there.
// Its place is its middle.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/ui/CountUp.h"

class ResourceCounter : public Node {
public:
    static ResourceCounter* create(int resource) { return make<ResourceCounter>(resource); }
    using Node::init;
    virtual bool init(int resource);

    void countAfter(float seconds);
    Vec2 iconInWorld() const { return icon->toWorld(icon->middle()); }

private:
    void arrive();

    int resource = 0;
    WeakPtr<Sprite> icon;
    WeakPtr<Label> amount;
    CountUp count{*this, "count", [this](int shown) { show(shown); }};
    void show(int shown);
};
