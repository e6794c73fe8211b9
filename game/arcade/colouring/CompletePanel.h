// Shows a picture that was just finished, framed on an easel. "Color Again" deletes the progress and
// opens the picture again.
#pragma once

#include "game/ui/StorePanel.h"

class CompletePanel : public StorePanel {
public:
    static constexpr int hudZ = 300;

    static CompletePanel* create(int pictureId) { return make<CompletePanel>(pictureId); }
    bool init(int id);
    void onClose() override;

private:
    void loadBgFrame();
    void loadButtons();
    void colorAgain();

    int pictureId = 0;
};
