// Panels and widgets that are not built yet.
#pragma once

#include <string>

#include "engine/core/Log.h"
#include "engine/scene/Node.h"

class AlertViewDelegate {
public:
    virtual ~AlertViewDelegate() = default;
    virtual void alertViewCallBack(int /*alertTag*/, int /*buttonIndex*/) {}
};

// Says its text in the log.
class AlertView {
public:
    static AlertView* create(const std::string& title, const std::string& message, AlertViewDelegate*) {
        static AlertView alert;
        engine::logLine("Message: {}. {}", title, message);
        return &alert;
    }
    int addButtonWithTitle(const std::string&) { return 0; }
    void show() {}
    int alertTag = -1;
};

class RewardCollectPanel {
public:
    static void addRewardInGacha(int /*type*/, int /*amount*/) {}
};

class PLOMScoreBar {
public:
    static PLOMScoreBar* sharedManager() {
        static PLOMScoreBar bar;
        return &bar;
    }
    void updateScoreBar() {}
    void showStaticFightBtn() {}
};

// "Welcome Back!": offers the reward of MessageRewards. Waits for the panels.
class InAppMessagingPopup : public engine::Node {
public:
    static InAppMessagingPopup* create() { return nullptr; }
};
