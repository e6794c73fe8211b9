// Two help pages about the pass, turned with arrows.
#pragma once

#include "game/battlepass/PassParts.h"

class RoyalPassInfo : public PassPopUp {
public:
    static RoyalPassInfo* create() { return make<RoyalPassInfo>(); }
    bool init() override;

private:
    void turnTo(int page);

    WeakPtr<Node> pageRow;
    WeakPtr<ImageItem> previous, next;
};
