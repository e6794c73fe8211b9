// Measures how much a player is worth to the advertisement that brought him: a value from 0 to 63 that grows with every
// watched video, fast at first, and is passed on within a day of its first growth. Engine thread only.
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
