// Panel 18, the activities hub: a garden with a large button for each daily feature and side game. Its badges are
// those of the moment it opened.
#pragma once

#include "engine/widget/ScrollView.h"
#include "game/activities/BoardPanel.h"

class MiniGamePanel : public BoardPanel {
public:
    static MiniGamePanel* create() { return make<MiniGamePanel>(); }
    static MiniGamePanel* createChosenLayout();  // this one or the strip, as the remote values say
    bool init() override;
    void onClose() override;

    static bool canCollectGifts();  // something waits in the hub

protected:
    struct Activity;
    static std::vector<Activity> activities();
    ScrollView* loadScrollView();  // the garden as an empty strip that scrolls sideways
    Vec2 spreadOut(Vec2 place) const;
    void dressButton(Node& button, Vec2 middle, const Activity& activity);
    void mainMenuCallBack(const Activity& activity);
    static void reportOpening(const std::string& className);

private:
    void offerFreeGems();

    WeakPtr<Node> freeGemsFace, videoInfoIcon;
};

// The same as a strip that scrolls sideways, with room for the dice board and the gacha box.
class MiniGamePanel_New : public MiniGamePanel {
public:
    static MiniGamePanel_New* create() { return make<MiniGamePanel_New>(); }
    bool init() override;
};
