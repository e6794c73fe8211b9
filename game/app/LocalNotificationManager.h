// Notifications that call the player back: scheduled with the app around the game, with a picture made for each.
// Engine thread only.
#pragma once

#include <string>

class LocalNotificationManager {
public:
    // In so many seconds from now; another one of the same id goes. An empty text or "message" means the usual text of
    // the id. Beginners (below level 3) get none.
    static void addNewNotification(int id, int delay, const std::string& title, const std::string& text,
                                   const std::string& image);
    // With the usual title, the text of its id and the picture of the loading scene.
    static void addNewNotification(int id, int delay);
    static void cancelLocalNotification(int id);  // 0 cancels all and removes their pictures

    // Schedules those that come again and again.
    static void requestAuthorization();

    // Some bring a gift: game/goals/MessageRewards.cpp.
    static void onNotificationClicked(int id);

private:
    static void saveImage(const std::string& title, const std::string& text, int delay, int id,
                          const std::string& image);
};

// The calls of the app.
class PLOMLocalNotifications {
public:
    static void showLocalNotification(const std::string& title, const std::string& text, int delay, int id,
                                      const std::string& imagePath);
    static void cancelLocalNotification(int id);
};
