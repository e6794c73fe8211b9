// Short vibrations for rewards and impacts. The phone decides how each kind feels.
#pragma once

#include "host/Host.h"

struct FeedbackHelper {
    static void giveHapticFeedback(int kind) { host::call("HapticFeedback", "generateFeedback", {kind}); }
};
