// A drop-down list: a plate with the selected item; a tap opens or closes the list. Its origin is the plate's
// centre.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/ui/DesignCanvas.h"

class SimSelector : public Node {
public:
    struct Choice {
        std::string picture;
        std::vector<std::string> names;
        int selected = 0;
        std::string textWhenEmpty{};
        std::function<void()> changed{};
    };

    static SimSelector* create(Choice choice) { return make<SimSelector>(std::move(choice)); }
    bool init(Choice from);

    // The index of the selected item; -1 when the list is empty.
    int selected() const { return choice.names.empty() ? -1 : choice.selected; }

private:
    void dropDownMenuCallBack();
    void buttonClicked(int row);
    void showSelected();

    Choice choice;
    WeakPtr<DesignCanvas> caption;
    WeakPtr<Node> openList;
};
