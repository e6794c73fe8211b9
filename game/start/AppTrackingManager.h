// Asks players at certain levels, once at each, for permission to track them across apps. On this platform
// the permission counts as granted, so nothing is asked. Engine thread only.
#pragma once

#include <vector>

class AppTrackingManager {
public:
    static AppTrackingManager* sharedManager();
    AppTrackingManager();

    void decideToShowPopUp();

    // Handle the answers to the system's question, to our alert, and to the app's explanation.
    void didTrackingAuthorized(bool allowed);
    void nativeAlertClicked(int buttonIndex);

private:
    bool isLevelToAsk(int level);

    std::vector<int> levels;  // read once per run
};
