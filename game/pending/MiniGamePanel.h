// The activities hub, not built yet.
#pragma once

class MiniGamePanel {
public:
    static bool canCollectGifts() { return false; }
};
