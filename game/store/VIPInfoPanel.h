// The player's profile: name, avatar, level, VIP points, and a card for each VIP level. A day of VIP can be
// bought here if a remote value allows it.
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
    // For a text field on the panel itself; currently unused. Saves the name when the keyboard closes.
    void textFieldEvent(engine::TextField* field, engine::TextField::Event event);

private:
    void loadTableView();
    Node* makeCard(int position);
    DesignCanvas& addHeader();  // its origin is the middle of the upper edge
    void loadLevelInfo(DesignCanvas& header);
    void loadProfile();
    void loadProfileEdit();

    void editProfile();
    void showOwnLevel();
    void explainLevel(const DBVIPInfo& level);
    void offerPurchaseVIP();
    void activePurchaseVIP();
    void goToMarket();

    int offerCards = 0;  // number of cards before those of the levels
    std::string typedName;
    WeakPtr<CardList> list;
    WeakPtr<Node> profile;
};
