// Reports to the server and the rate prompt, not built yet.
#pragma once

#include <string>

class PLOMNetworking {
public:
    static PLOMNetworking* getInstance() {
        static PLOMNetworking client;
        return &client;
    }
    void sendCustomEvent(const std::string& /*eventName*/) {}
};

class ResourceEventsManager {
public:
    static ResourceEventsManager* getInstance() {
        static ResourceEventsManager manager;
        return &manager;
    }
    void addGeneralBuckEvent(const std::string&, const std::string&, const std::string&, int /*amount*/) {}
    void addGeneralEvoEvent(const std::string&, const std::string&, const std::string&, int /*amount*/) {}
    void addEvent(const std::string&, const std::string&, const std::string&, int /*amount*/) {}
    void addEventForFood(const std::string&, const std::string&, const std::string&, int /*amount*/) {}
    void addEventForEvo(const std::string&, const std::string&, const std::string&, int /*amount*/) {}
};

class PLOMRateApp {
public:
    static void setAppRatingVersionUpdated(bool /*updated*/) {}
    static void updateAppRatingPopUpShow(int /*level*/) {}
};
