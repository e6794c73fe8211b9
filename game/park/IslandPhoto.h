// A photo of the island without the HUD. It is written to the writable folder, and a second later shown with the question
// whether to save it. Stands in the overlay above the HUD; see GameHud::captureScreenShot.
#pragma once

#include "game/ui/StorePanel.h"

class IslandPhoto : public StorePanel {
public:
    static IslandPhoto* create() { return make<IslandPhoto>(); }  // null when no photo can be taken
    bool init() override;

private:
    bool takePhoto() const;
    void saveAlert(float);
};
