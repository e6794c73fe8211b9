// Keeps what a panel shows of the player's dragons true. They may come, go or grow while other panels lie above it: an offer
// that is bought there brings a dragon, for example.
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
    // The panel owns the watch. `changed` runs when the panel can be reached again.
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
    std::vector<Dragon> shown;
};
