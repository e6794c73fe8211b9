// Measures a player's value for the advertisement that brought him: a number from 0 to 63 that grows with
// every watched video, fast at first. It is only sent during the first day after its first growth. Engine
// thread only.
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
