// A figure that walks back and forth, hops, and hops higher when it is tapped.
#pragma once

#include "engine/skeleton/Skeleton.h"

class Walker : public engine::Node {
public:
    static Walker* create() { return engine::make<Walker>(); }
    bool init() override;

private:
    void hop(float height);
    void greet();
    engine::WeakPtr<engine::Skeleton> figure;
};
