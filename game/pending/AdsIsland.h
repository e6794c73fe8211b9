// The island that offers videos, not built yet.
#pragma once

#include "engine/scene/Node.h"

class AdsIsland : public engine::Node {
public:
    static void loadAdsIsland() {}
    void checkAdsLoading(bool /*ready*/) {}
};
