// Seven cards of the card table, face down in a row.
#pragma once

#include "game/ui/StorePanel.h"

class CGCardPanel : public StorePanel {
public:
    static CGCardPanel* create() { return make<CGCardPanel>(); }
    bool init() override;

private:
    void loadCard();
};
