// Attribution: reports which advertisement brought a player. Started only if the remote values say so.
#pragma once

#include <string>

#include "host/Host.h"

class PLOMTenjin {
public:
    static void initTenjin(const std::string& sdkKey) { host::call("TenjinManager", "initTenjin", {sdkKey}); }
    static void sendAnalyticsEvent(const std::string& name, const std::string& value, int number) {
        host::call("TenjinManager", "logAnalyticEvent", {name, value, number});
    }
    static void updateConversionValue(int) {}  // other platforms only
};
