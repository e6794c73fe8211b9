// Asks players at certain levels, once at each, for permission to track them across apps. On this platform
// the permission counts as granted, so nothing is asked. Engine thread only.
#pragma once

#include <vector>

class AppTrackingManager {
public:
    static AppTrackingManager* sharedManager();
    AppTrackingManager();

    void decideToShowPopUp();

    void didTrackingAuthorized(bool allowed);  // handles the answer to the system's question
    void nativeAlertClicked(int buttonIndex);  // handles the answer to our explanation of that question

private:
    bool isLevelToAsk(int level);

    std::vector<int> levels;  // the levels at which players are asked; read once per run
};
