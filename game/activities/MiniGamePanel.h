// Panel 18, the activities hub: a garden with a large button for each daily feature and side game. The badges
// aren't updated while the panel is open.
#pragma once

#include "engine/widget/ScrollView.h"
#include "game/activities/BoardPanel.h"

class MiniGamePanel : public BoardPanel {
public:
    static MiniGamePanel* create() { return make<MiniGamePanel>(); }
    static MiniGamePanel* createChosenLayout();  // this layout or the strip, depending on the remote values
    bool init() override;
    void onClose() override;

    static bool canCollectGifts();  // whether something can be collected in the hub

protected:
    struct Activity;
    static std::vector<Activity> activities();
    ScrollView* loadScrollView();  // an empty garden that can be scrolled sideways
    Vec2 spreadOut(Vec2 place) const;
    void decorateButton(Node& button, Vec2 middle, const Activity& activity);
    void mainMenuCallBack(const Activity& activity);
    static void reportOpening(const std::string& className);

private:
    void offerFreeGems();

    WeakPtr<Node> freeGemsFace, videoInfoIcon;
};

// The same content as a strip that scrolls sideways, with the dice board and the gacha box in addition.
class MiniGamePanel_New : public MiniGamePanel {
public:
    static MiniGamePanel_New* create() { return make<MiniGamePanel_New>(); }
    bool init() override;
};
