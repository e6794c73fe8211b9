// A row of tab buttons of which one is selected. It shows the selection and tells of taps; the owner exchanges the content.
// Its place is the middle of the row, which grows with a window that is wider than the design.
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
        std::string name;  // of the button
        std::string caption, picture, selectedPicture;
    };
    struct Style {
        float scale = 1, gap = 5;  // of the design
        float captionSize = 24;
        float captionHeight = 0.5f;  // as a share of the picture
        Color3B selectedCaption = white, otherCaption{215, 205, 200};
        void (*sound)() = nullptr;  // of every tap, also one on the selected tab
    };

    // `chosen` hears of a tap on a tab that is not selected, after it has been selected.
    static TabRow* create(std::vector<Tab> tabs, Style style, std::function<void(int id)> chosen);
    bool init(std::vector<Tab> tabs, Style style, std::function<void(int id)> chosen);

    void select(int id);  // tells nobody
    int selected() const { return selectedId; }
    ImageItem* button(int id) const { return child<ImageItem>(id); }

private:
    std::vector<Tab> tabs;
    Style style;
    int selectedId = -1;
};
