// A second attribution service beside PLOMTenjin. This release doesn't start it.
#pragma once

#include "game/app/Config.h"
#include "host/Host.h"

inline void initAdjustSDK() {
    host::call("AdjustManager", "initAdjust", {Config::sharedManager()->adjustAppToken, "production"});
}
