// Help pages: full pictures with arrows to the previous and next one. A tap outside closes the panel.
#pragma once

#include <string>
#include <vector>

#include "game/ui/StorePanel.h"

class InfoPanelTapNext : public StorePanel {
public:
    // Null when there are no pages.
    static InfoPanelTapNext* create(const std::vector<std::string>& pictures) {
        return make<InfoPanelTapNext>(pictures);
    }
    bool init(const std::vector<std::string>& pictures);

private:
    void showPage(int number);

    std::vector<std::string> pages;
    int page = 0;
    WeakPtr<ImageItem> forwardArrow, backwardArrow;
};
