// Ten icons of a resource that fly from the place where it was collected to its place in the resource bar. Stands in the
// island, keeps its size at every zoom, and removes itself.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class CollectCoinsNode : public Node {
public:
    static CollectCoinsNode* create(int resourceId) { return make<CollectCoinsNode>(resourceId); }
    using Node::init;
    virtual bool init(int resourceId);

private:
    void launch(float);
    int resource = 0, launched = 0;
};
