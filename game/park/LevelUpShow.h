// Announces a new player level. Shows its number and one of the dragons that it unlocks in the market. A tap
// closes it; from a certain level on there is also a button to the shop.
#pragma once

#include "game/ui/StorePanel.h"

class LevelUpShow : public StorePanel {
public:
    static LevelUpShow* create() { return make<LevelUpShow>(); }
    static LevelUpShow* sharedManager() { return findOpen<LevelUpShow>(); }
    bool init() override;

protected:
    void onTouchEnded(Touch* touch, Event* event) override;

private:
    enum Button { ok = 1, shop = 2 };
    struct Entrance {
        WeakPtr<Node> part;
        float wait, scale;
    };

    void celebrateOnceSeen(float = 0);
    void enterAfter(float seconds, Node& part);
    void loadUserLevel(int level, float badgeFoot);
    void loadButtons();
    void loadUserLevelProduct(const DBProductInfo& kind);
    void buttonCallBack(MenuItem* sender);

    std::vector<Entrance> entrances;
    Vec2 badgeMiddle;
};
