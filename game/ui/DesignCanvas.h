// A node whose children are placed in design points, relative to its origin, and drawn in the order in which
// they are added. So a screen's layout can be a table at the top of its file:
//
//     constexpr TextPlace heading{{0, 110}, 30, {450, 0}};
//     DesignCanvas::addTo(*this, panelSize.middle()).text("VIP Benefits", heading);
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/ProgressBar.h"
#include "engine/text/Label.h"
#include "game/ui/Buttons.h"

class ScrollableButton;

struct TextPlace {
    Vec2 at;
    float size = 24;
    Size room{};                    // the text shrinks to fit; with a height it is wrapped first
    HAlign align = HAlign::center;  // also determines which end of the text is at `at`
};

struct PicturePlace {
    Vec2 at;
    float width = 0;  // 0: the picture's own width
};

class DesignCanvas : public Node {
public:
    // For a parent that isn't scaled, such as a panel. `origin` is the canvas's origin in the parent's space.
    static DesignCanvas& addTo(Node& parent, Vec2 origin, int z = 1);
    // For a parent that is already scaled, such as another canvas, a card or a button.
    static DesignCanvas& within(Node& parent, Vec2 origin, int z = 0);
    // For a layout that must be fully visible in every window. The canvas has the size `design` and its
    // origin at the lower left corner. It is scaled to fit `room`, which begins at the parent's origin, and
    // centred there.
    static DesignCanvas& fitInto(Node& parent, Size design, Size room, int z = 1);
    // The whole 640 x 960 design, scaled to fit a panel, with the origin in its centre.
    static DesignCanvas& fitWholeDesign(Node& panel, int z = 1);

    Sprite* picture(std::string_view file, PicturePlace place = {});
    Label* text(std::string_view words, const TextPlace& place);      // white with an outline
    Label* darkText(std::string_view words, const TextPlace& place);  // for parchment
    // Adds a progress bar that grows from the left, with pictures for the empty and the full bar.
    ProgressBar* bar(std::string_view trough, std::string_view fill, Vec2 at, float percentage);
    ImageItem* button(ButtonLook look, std::function<void()> pressed);
    ScrollableButton* listButton(const ButtonLook& look, std::function<void()> pressed);  // for scroll views

    // Adds an existing label of any class, with an outline.
    template <class T>
    T* text(T* label, const TextPlace& place)
        requires std::derived_from<T, Label>
    {
        put(*label, place, true);
        return label;
    }

private:
    void put(Label& label, const TextPlace& place, bool outlined);
};

inline float percentageOf(int part, int whole) {
    return whole > 0 ? 100.f * static_cast<float>(part) / static_cast<float>(whole) : 0;
}
