// Holds an icon, a bar or a text above an object of the island. It is a child of the object, but its content
// is drawn above all objects, so that no neighbour hides it. When the player zooms out it shrinks less than
// the island, so that it stays readable and easy to tap.
#pragma once

#include <cmath>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/park/GameNode.h"
#include "game/ui/Layout.h"

class SteadyNode : public Node {
public:
    static SteadyNode* create() { return make<SteadyNode>(); }
    bool init() override {
        board = make<Board>();
        board->owner = this;
        return Node::init();
    }
    void onEnter() override {
        parent()->parent()->addChild(board.get());
        board->update(0);
    }
    void onExit() override { board->removeFromParent(); }

protected:
    Node* childHolder() const override { return board.get(); }

private:
    // Contains the children and is itself a sibling of the island's objects.
    struct Board : Node {
        void onEnter() override { scheduleUpdate(); }
        void update(float) override {
            if (!owner || !owner->parent() || !parent()) return;
            setVisible(owner->visibleInTree());
            setPosition(parent()->toNode(owner->toWorld({})));
            owner->setScale(scaled(std::pow(GameNode::zoom(), -0.6f)));
            setScale(owner->scale());
            const int order = aboveObjects + owner->z() + owner->parent()->z();
            if (z() != order) setZ(order);
        }
        void visit(Painter& painter, const Affine& parentToWorld, Color4B tint) override {
            update(0);
            Node::visit(painter, parentToWorld, tint);
        }

        WeakPtr<SteadyNode> owner;
    };

    static constexpr int aboveObjects = 50000;

    RefPtr<Board> board;
};
