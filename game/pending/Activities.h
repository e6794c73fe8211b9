// The event boards, not built yet.
#pragma once

#include "engine/scene/Node.h"

class JigsawMainNode : public engine::Node {
public:
    static JigsawMainNode* create() { return nullptr; }
};

class PGBoard {
public:
    static void loadPGBoardPanel(int /*callFrom*/) {}
    static int getUnlockedKeysAmount() { return 0; }
    static void setUnlockedKeysAmount(int /*keys*/) {}
    static bool isUnlockedKeysFulled() { return false; }
};
