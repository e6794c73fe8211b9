// Analytics sent at each start: the player, the days since the first start, and whether a notification was
// tapped.
#pragma once

struct HudReports {
    static void loggedUser();            // passes the player's id to the crash reports
    static void setGameRetentionData();  // reports the days since the first start, once per calendar day
    static void checkNotification(int id);
};
