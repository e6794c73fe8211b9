// The pass's button at the island's edge, with the season's time left and, for new players, an arrow.
#pragma once

#include "engine/text/Label.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

class RoyalPassButton : public ImageItem {
public:
    static RoyalPassButton* create() { return make<RoyalPassButton>(); }
    bool init() override;

    void update(float) override;
    void showTimeLeft(int seconds);
    void removeArrowSprite();

private:
    WeakPtr<Node> arrow;
    WeakPtr<Label> timeLeft;
};
