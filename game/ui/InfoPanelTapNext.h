// Help pages: whole pictures, one at a time, with an arrow to each neighbour. A tap beside the picture closes it.
#pragma once

#include <string>
#include <vector>

#include "game/ui/StorePanel.h"

class InfoPanelTapNext : public StorePanel {
public:
    // Null without a page.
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
