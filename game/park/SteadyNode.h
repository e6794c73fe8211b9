// Holds an icon or a bar over an object of the island. It shrinks less than the island when the player looks from far away,
// so that he can still read and tap it. It hangs on the object, or follows it from outside, where no neighbour hides it.
#pragma once

#include <cmath>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/park/GameNode.h"
#include "game/ui/Layout.h"

class SteadyNode : public Node {
public:
    static SteadyNode* create() { return make<SteadyNode>(); }
    void onEnter() override { keepSize(); }
    // `place` lies in the object's own space.
    void follow(Node* object, Vec2 place) {
        leader = object;
        leaderPlace = place;
        scheduleUpdate();
        update(0);
    }
    void update(float) override {
        if (leader && parent()) setPosition(parent()->toNode(leader->toWorld(leaderPlace)));
    }
    void visit(Painter& painter, const Affine& parentToWorld, Color4B looks) override {
        keepSize();
        Node::visit(painter, parentToWorld, looks);
    }

private:
    void keepSize() { setScale(scaled(std::pow(GameNode::zoom(), -0.6f))); }

    WeakPtr<Node> leader;
    Vec2 leaderPlace;
};
