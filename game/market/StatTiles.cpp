#include "game/market/StatTiles.h"

#include "game/app/Constants.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/Pulse.h"

namespace {

// The last caption is null, because the caller passes it.
constexpr struct {
    const char *name, *caption;
} looks[] = {{"health", "Hp"}, {"attack", "Attack"}, {"defence", "Defence"}, {"speed", nullptr}};

constexpr float distance = 126, firstX = -1.5f * distance;
constexpr TextPlace valueText{{0, -8}, 28, {96, 0}}, captionText{{0, -38}, 18, {98, 0}};

}  // namespace

bool StatTiles::init(const Values& values, std::string_view lastCaption) {
    if (!Node::init()) return false;
    tiles.reserve(values.size());
    for (size_t i = 0; i < values.size(); ++i) {
        DesignCanvas& tile = DesignCanvas::within(*this, {firstX + static_cast<float>(i) * distance, 0});
        tile.setName(looks[i].name);
        tile.picture(storeProductUpdatePath + "stat-" + looks[i].name + ".png");
        tile.text(looks[i].caption ? looks[i].caption : lastCaption, captionText);
        Label* label = tile.text("", valueText);
        label->setName("lblInfoValue");
        tiles.push_back(
            {label, CountUp(tile, "count", [label](int value) { label->setText(std::to_string(value)); })});
        tiles.back().value.set(values[i]);
    }
    return true;
}

void StatTiles::countTo(const Values& values) {
    for (size_t i = 0; i < tiles.size(); ++i) {
        if (tiles[i].value.shown() != values[i]) swell(*tiles[i].label);
        tiles[i].value.runTo(values[i]);
    }
}
