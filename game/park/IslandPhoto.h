// Takes a photo of the island without the HUD. Writes it to the writable folder, shows it a second later and
// asks whether to save it. Shown in the overlay above the HUD; see GameHud::captureScreenShot.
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
