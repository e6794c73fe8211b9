// The game's own video, not built yet.
#pragma once

#include "engine/core/Delegate.h"
#include "engine/scene/Node.h"
#include "game/ads/AdDelegates.h"

class OwnAdPanel : public engine::Node {
public:
    static OwnAdPanel* create() { return nullptr; }  // null when there is no film to show
    engine::Delegate<OwnAdPanelDelegate> delegate;
};
