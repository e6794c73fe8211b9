// A second attribution service besides PLOMTenjin. Not started in this release.
#pragma once

#include "game/app/Config.h"
#include "host/Host.h"

inline void initAdjustSDK() {
    host::call("AdjustManager", "initAdjust", {Config::sharedManager()->adjustAppToken, "production"});
}
