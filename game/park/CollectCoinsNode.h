// Ten icons of a resource that fly from where it was collected to the resource bar. Belongs to the island,
// but keeps its size at every zoom.
#pragma once

#include <cmath>

#include "game/Panels.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMScoreBar.h"
#include "game/ui/Layout.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/ResourceFlight.h"

class CollectCoinsNode : public ResourceFlight {
public:
    static CollectCoinsNode* create(int resourceId) { return make<CollectCoinsNode>(resourceId); }
    bool init(int resourceId) {
        updateUserInfo(typeid(this).name());
        const float zoom = GameNode::zoom();
        resource = resourceId;
        return ResourceFlight::init(ResourceChip::pictureOf(resource), 10,
                                    {deviceScale() / zoom, Vec2{100, 200} / std::ceil(zoom)});
    }

private:
    Vec2 target() const override { return toNode(PLOMScoreBar::placeOfResource(resource)); }
    int resource = 0;
};
