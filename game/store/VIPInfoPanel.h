// The player's profile: his name, avatar and level, his VIP points, and a card for each VIP level. Here he can also buy a
// day of VIP, where that is switched on.
#pragma once

#include "engine/widget/TextField.h"
#include "game/ui/StorePanel.h"

class CardList;
class DBVIPInfo;
class DesignCanvas;

class VIPInfoPanel : public StorePanel {
public:
    static VIPInfoPanel* create() { return make<VIPInfoPanel>(); }
    bool init() override;
    // For a field in which the name is typed on the panel itself: it is stored when the keyboard closes.
    void textFieldEvent(engine::TextField* field, engine::TextField::Event event);

private:
    void loadTableView();
    Node* makeCard(int position);
    DesignCanvas& addHeader();  // from the middle of the upper edge
    void loadLevelInfo(DesignCanvas& header);
    void loadProfile();
    void loadProfileEdit();

    void editProfile();
    void showOwnLevel();
    void explainLevel(const DBVIPInfo& level);
    void offerPurchaseVIP();
    void activePurchaseVIP();
    void goToMarket();

    int offerCards = 0;  // before those of the levels
    std::string typedName;
    WeakPtr<CardList> list;
    WeakPtr<Node> profile;
};
