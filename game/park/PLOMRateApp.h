// Asks the player to rate the game. Reaching certain levels makes the question due; it is asked at the next
// touch on the island. All state is stored in the settings.
#pragma once

class PLOMRateApp {
public:
    static void updateAppRatingPopUpShow(int level);   // call it when the player reaches a level
    static void setAppRatingPopUpShownValue(int due);  // 1: the question is due; 0: it is not
    static void loadAlert();                           // asks if it is due and no goal is guiding the player
    static void showAlertForAppRate();
    // After an update the player is asked again, depending on how many levels he has reached since. Also
    // called on the start-up worker.
    static void setAppRatingVersionUpdated(bool updated);
    static void loadLeaderBoard();  // opens the system's dialog for ratings
};
