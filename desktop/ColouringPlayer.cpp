#include "desktop/ColouringPlayer.h"

#include "desktop/Player.h"
#include "engine/app/Stage.h"
#include "game/arcade/colouring/SketchPanel.h"

namespace {

constexpr float fillSeconds = 0.3f;  // a tap fills its field only when no double tap can follow any more

std::string chooseColor(Player& player, const ColorNum& color) {
    const std::string colorButton = "colour-" + std::to_string(color.number);
    const std::string error = player.scrollTo(colorButton);
    return error.empty() ? player.tap(colorButton) : error;
}

bool fillFirstField(Player& player, const PlayerHolder& canvas, const ColorNum& color) {
    const std::size_t openFields = color.points.size();
    const Vec2 point{static_cast<float>(color.points[0].x), static_cast<float>(color.points[0].y)};
    const Vec2 world = canvas.toWorld(canvas.fromPicture(point));
    player.tap(Vec2{world.x, Stage::windowSize().height - world.y});
    player.wait(fillSeconds);
    return color.points.size() < openFields;
}

}  // namespace

std::string ColouringPlayer::fill(Player& player, int fields) {
    const SketchPanel* screen = StorePanel::findOpen<SketchPanel>();
    if (!screen || !screen->canvas()->isPaintable) return "no picture can be coloured now";
    const PlayerHolder& canvas = *screen->canvas();
    for (const ColorNum& color : canvas.colorNums()) {
        if (color.isCompleted || fields == 0) continue;
        if (std::string error = chooseColor(player, color); !error.empty()) return error;
        for (; fields > 0 && !color.isCompleted; --fields)
            if (!fillFirstField(player, canvas, color))
                return "a field of colour " + std::to_string(color.number) + " stays open";
    }
    return {};
}
