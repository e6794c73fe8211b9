// What the HUD tells the makers at each start: who plays, how many days after the first start, and whether a notification
// brought him here.
#pragma once

struct HudReports {
    static void loggedUser();            // for crash reports
    static void setGameRetentionData();  // once on each calendar day
    static void checkNotification(int id);
};
