// Tells what a fight challenge asks of the team, or why it refuses a dragon. Not built yet.
#pragma once

#include "engine/scene/Node.h"

class ProductData;

class Challenge9Alert : public engine::Node {
public:
    static Challenge9Alert* create(const ProductData* /*refused*/) { return nullptr; }
};
