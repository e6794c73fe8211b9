// Measures a player's value for the advertisement that brought him: a number from 0 to 63 that grows with
// watched videos, more slowly the larger it is. It is only sent for some time after its first growth (remote
// value, usually a day). Engine thread only.
#pragma once

class PLOMTenjinManager {
public:
    static PLOMTenjinManager* sharedManager();
    PLOMTenjinManager();

    void incrementConversionValueForImpression();

    float conversionValue;

private:
    void storeAndUpdateConversionValue();
    void checkAndUpdateConversionTracking();
};
