// Updates a panel when the player's dragons have changed while other panels were above it, for example
// because an offer bought there contained a dragon.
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
    // The panel owns the watch. After a change, `changed` is called as soon as no other
    // panel covers the panel.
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
