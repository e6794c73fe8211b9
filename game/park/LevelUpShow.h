// Panel 11: the player has reached a level. Shows the new level and one of the dragons that it brings to the market. A tap
// closes it; from some level on there is also a way to the shop.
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
