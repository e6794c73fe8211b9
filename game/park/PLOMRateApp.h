// Asks the player to rate the game. Reaching one of the listed levels makes the question due, and the next touch on the
// island puts it. All it knows stands in the settings.
#pragma once

class PLOMRateApp {
public:
    static void updateAppRatingPopUpShow(int level);  // the player's level was set
    static void setAppRatingPopUpShownValue(int due);
    static void loadAlert();  // when it is due and no goal guides the player
    static void showAlertForAppRate();
    // After an update the player is asked again, by a list of its own. Also from the start-up worker.
    static void setAppRatingVersionUpdated(bool updated);
    static void loadLeaderBoard();

private:
};
