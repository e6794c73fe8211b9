// Opened by the back key: asks whether to leave, and shows our other games.
#pragma once

#include "game/ui/StorePanel.h"

class DesignCanvas;
struct TextPlace;

class QuitPromoPanel : public StorePanel {
public:
    enum class Shows { allGames, oneGame };

    static QuitPromoPanel* create(Shows shows = Shows::allGames) { return make<QuitPromoPanel>(shows); }
    static QuitPromoPanel* sharedManager() { return findOpen<QuitPromoPanel>(); }
    bool init(Shows shows);

protected:
    void onEnter() override;
    void onClose() override;

private:
    void addText(DesignCanvas& page, std::string_view words, const TextPlace& place) const;
    void loadMoreGameType(DesignCanvas& page, float width);
    void loadDefault(DesignCanvas& page);
    void loadOtherButtons(DesignCanvas& page);
    void ExitCallBack(bool quit);

    bool isMultiple = true;
};
