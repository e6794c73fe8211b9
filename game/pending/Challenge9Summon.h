// The summon panel of a fight challenge, not built yet.
#pragma once

#include "engine/scene/Node.h"

class ChallengeData;

class Challenge9Summon : public engine::Node {
public:
    static Challenge9Summon* create(ChallengeData* /*challenge*/) { return nullptr; }
};
