#include "game/app/PLOMTenjinManager.h"

#include <algorithm>
#include <cmath>
#include <typeinfo>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/PLOMTenjin.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"

namespace Settings = engine::Settings;

namespace {

constexpr float largestValue = 63;
constexpr int bands = 9;

// Returns the growth for a watched video: 1 below the threshold, 1/2 in the first band above it, half as
// much in each further band, and 0 above the last.
float growthForVideo(float value) {
    const auto threshold = static_cast<float>(TagManager::getInitialCVThresholdForImpression());
    const auto step = static_cast<float>(TagManager::getCVStepForImpression());
    if (value < threshold) return 1;
    for (int band = 0; band < bands; ++band) {
        if (value < threshold + static_cast<float>(band + 1) * step) return std::ldexp(1.0f, -(band + 1));
    }
    return 0;
}

}  // namespace

PLOMTenjinManager* PLOMTenjinManager::sharedManager() {
    return singleton<PLOMTenjinManager>();
}

PLOMTenjinManager::PLOMTenjinManager() : conversionValue(Settings::getFloat("ConversionValue")) {
    updateUserInfo(typeid(PLOMTenjinManager*).name());
}

void PLOMTenjinManager::incrementConversionValueForImpression() {
    conversionValue += growthForVideo(conversionValue);
    storeAndUpdateConversionValue();
}

void PLOMTenjinManager::storeAndUpdateConversionValue() {
    conversionValue = std::min(conversionValue, largestValue);
    Settings::setFloat("ConversionValue", conversionValue);
    if (Settings::getInt("LastSentConversionValue") < static_cast<int>(conversionValue)) {
        checkAndUpdateConversionTracking();
    }
}

void PLOMTenjinManager::checkAndUpdateConversionTracking() {
    const int tracked = Settings::getInt("IsInstallTracked");
    if (tracked == 0) {
        Settings::setInt("IsInstallTracked", 1);
        Settings::setText("InstallDateTime", std::to_string(getTime()));
    } else if (tracked == 1) {
        const std::int64_t seconds =
            timeOf(getTime()) - timeOf(engine::toInt(Settings::getText("InstallDateTime")));
        if (seconds < 0 || seconds > TagManager::getConversionValueLifetime() * 3600) return;
        const int value = static_cast<int>(conversionValue);
        PLOMTenjin::updateConversionValue(value);
        Settings::setInt("LastSentConversionValue", value);
    }
}
