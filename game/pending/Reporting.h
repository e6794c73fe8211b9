// Reports to the server and the rate prompt, not built yet.
#pragma once

#include <string>

#include "engine/scene/Node.h"

class PLOMNetworking {
public:
    static PLOMNetworking* getInstance() {
        static PLOMNetworking client;
        return &client;
    }
    void sendCustomEvent(const std::string& /*eventName*/) {}
    void sendUnPaidUserCurrentStatus() {}
    void sendUserIDFV() {}
    void sendUserActivity(const std::string& /*stage*/) {}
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
    static void loadAlert() {}
    static void setAppRatingVersionUpdated(bool /*updated*/) {}
    static void updateAppRatingPopUpShow(int /*level*/) {}
};

class QuitPromoPanel : public engine::Node {
public:
    static QuitPromoPanel* sharedManager() { return nullptr; }
    static QuitPromoPanel* create() { return nullptr; }
};
