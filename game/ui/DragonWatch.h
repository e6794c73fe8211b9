// Updates a panel after the player's dragons have changed, for example because an offer bought in a panel
// above it contained a dragon.
//
//     DragonWatch::addTo(*this, [this] { reloadAllData(); });
#pragma once

#include <functional>
#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/data/ProductData.h"

class DragonWatch : public Node {
public:
    // The panel owns the watch. After a change of the dragons, `changed` is called as soon as nothing covers
    // the panel's centre.
    static void addTo(Node& panel, std::function<void()> changed);

    bool init(std::function<void()> changed);
    void update(float) override;

private:
    struct Dragon {
        int id, level, tier;
        bool operator==(const Dragon&) const = default;
    };
    static std::vector<Dragon> dragonsNow();

    std::function<void()> whenChanged;
    std::vector<Dragon> knownDragons;
};
