// Asks players, at certain levels and once at each, whether advertisers may follow them across apps. This platform counts
// as answered, so nothing is asked here. Engine thread only.
#pragma once

#include <vector>

class AppTrackingManager {
public:
    static AppTrackingManager* sharedManager();
    AppTrackingManager();

    void decideToShowPopUp();

    // The answers: to the system's question, to our alert, and to the explanation that the app shows.
    void didTrackingAuthorized(bool allowed);
    void nativeAlertClicked(int buttonIndex);

private:
    bool isLevelToAsk(int level);

    std::vector<int> levels;  // read once in a run
};
