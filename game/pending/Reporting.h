// The rate prompt and the quit panel, not built yet.
#pragma once

#include "engine/scene/Node.h"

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
