// The pin games, not built yet.
#pragma once

struct PullThePin {
    static void loadPullThePinLevel() {}
};
