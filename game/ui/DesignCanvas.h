// A node on which everything is placed in points of the design, counted from its origin, and drawn in the order of its
// adding. So a screen's layout can stand as a table at the top of its file:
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
    Size room{};                    // the text shrinks into it; with a height it wraps first
    HAlign align = HAlign::center;  // also says which end of it `at` is
};

struct PicturePlace {
    Vec2 at;
    float width = 0;  // 0: its own
};

class DesignCanvas : public Node {
public:
    // On a parent that counts in points of the window.
    static DesignCanvas& addTo(Node& parent, Vec2 origin, int z = 1);
    // On one that is scaled already: a canvas, a card, a button.
    static DesignCanvas& within(Node& parent, Vec2 origin, int z = 0);
    // For a layout that must be seen whole on every window. It is `design` large, counts from its lower left corner, and
    // is fitted into the middle of a room that begins at the parent's origin.
    static DesignCanvas& fitInto(Node& parent, Size design, Size room, int z = 1);
    // All 640 x 960 points of the design, fitted into a panel and counted from its middle.
    static DesignCanvas& stageOf(Node& panel, int z = 1);

    Sprite* picture(std::string_view file, PicturePlace place = {});
    Label* text(std::string_view words, const TextPlace& place);      // white with an outline
    Label* darkText(std::string_view words, const TextPlace& place);  // for parchment
    // A trough and its fill, which grows from the left.
    ProgressBar* bar(std::string_view trough, std::string_view fill, Vec2 at, float percentage);
    ImageItem* button(ButtonLook look, std::function<void()> pressed);
    ScrollableButton* listButton(const ButtonLook& look, std::function<void()> pressed);  // in what scrolls

    // Any label as `text` places its own.
    template <class T>
    T* text(T* label, const TextPlace& place) requires std::derived_from<T, Label> {
        put(*label, place, true);
        return label;
    }

private:
    void put(Label& label, const TextPlace& place, bool outlined);
};

// 0 when there is no whole.
inline float percentageOf(int part, int whole) {
    return whole > 0 ? 100.f * static_cast<float>(part) / static_cast<float>(whole) : 0;
}
