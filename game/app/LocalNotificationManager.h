// Schedules notifications through the app around the game, each with a picture. Engine thread only.
#pragma once

#include <string>

class LocalNotificationManager {
public:
    // Schedules a notification in `delay` seconds and replaces an earlier one with the same id. An empty text
    // or "message" uses the id's default text. Players below level 3 get none.
    static void addNewNotification(int id, int delay, const std::string& title, const std::string& text,
                                   const std::string& image);
    // Uses the default title, the id's default text and the picture of the loading scene.
    static void addNewNotification(int id, int delay);
    static void cancelLocalNotification(int id);  // 0 cancels all and removes their pictures

    // Schedules the notifications that bring absent players back. Doesn't ask for permission.
    static void requestAuthorization();

    // Grants the gift that some notifications bring. Defined in game/goals/MessageRewards.cpp.
    static void onNotificationClicked(int id);

private:
    // Draws and saves the notification's picture, then schedules the notification.
    static void saveImage(const std::string& title, const std::string& text, int delay, int id,
                          const std::string& image);
};

// Calls the host's functions of the same names.
class PLOMLocalNotifications {
public:
    static void showLocalNotification(const std::string& title, const std::string& text, int delay, int id,
                                      const std::string& imagePath);
    static void cancelLocalNotification(int id);
};
