// A row of tab buttons with one selected. It shows the selection and reports taps; the caller replaces the
// content. Anchored at its centre; it grows in a window that is wider than the design.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

class TabRow : public Menu {
public:
    struct Tab {
        int id;
        std::string name;  // name of the button
        std::string caption, picture, selectedPicture;
    };
    struct Style {
        float scale = 1, gap = 5;  // both for a 640 x 960 window
        float captionSize = 24;
        float captionHeight = 0.5f;  // the caption's y position, as a share of the button's height
        Color3B selectedCaptionColor = white, otherCaptionColor{215, 205, 200};
        void (*sound)() = nullptr;  // played for every tap, even on the selected tab
    };

    // `chosen` is called after a tap has selected another tab.
    static TabRow* create(std::vector<Tab> tabs, Style style, std::function<void(int id)> chosen);
    bool init(std::vector<Tab> tabs, Style style, std::function<void(int id)> chosen);

    void select(int id);  // doesn't call `chosen`
    int selected() const { return selectedId; }
    ImageItem* button(int id) const { return child<ImageItem>(id); }

private:
    std::vector<Tab> tabs;
    Style style;
    int selectedId = -1;
};
