// Shows what VIP brings and sells the way to it. Not built yet.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

class VIPBenefitsPopUp : public engine::Node {
public:
    static VIPBenefitsPopUp* create(std::function<void()> /*onBought*/) { return nullptr; }
};
