// The base of every panel: shops, pop-ups, boards, minigames and fights. A panel covers the safe area,
// swallows all touches while it is open, and cleans up in onClose, which is called exactly once, even for
// nested panels.
//
// A panel's init calls one of the three base inits, then loads its window parts. The factories for texts,
// buttons, resource chips and dragon cards are static members, so that any code can call
// StorePanel::createLabel(...).
#pragma once

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Node.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/Panels.h"
#include "game/ui/Buttons.h"
#include "game/ui/DragonCards.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/Sounds.h"

class GameApplication;

class StorePanel : public Node,
                   public NumberTexts,
                   public PanelTexts,
                   public PanelWidgets,
                   public ResourceChip,
                   public DragonCards {
public:
    // All three record the panel's class for crash reports.
    bool init() override;        // ignores touches: for parts of larger panels
    bool initWithTouch();        // takes all touches: for panels on the whole screen
    bool initWithSmallWindow();  // the same, but a tap outside the small background closes it
    void setTouchEnable();

    void close() { removeFromParent(); }
    void removeFromParentAndCleanup(bool cleanup) final { Node::removeFromParentAndCleanup(cleanup); }
    // The newest open panel of a class, or null:
    //     static MyBook* sharedManager() { return findOpen<MyBook>(); }
    template <class T>
    static T* findOpen() {
        return static_cast<T*>(
            findOpen([](StorePanel* panel) { return dynamic_cast<T*>(panel) != nullptr; }));
    }

    // Whether this is a running game that is soon lost without the player's finger. After an absence it waits for a tap.
    virtual bool needsFinger() const { return false; }

    // Window parts. Loading one replaces the previous one; panels may change it afterwards.
    void loadBackgroundColor();  // darkens the screen behind the panel
    // Fills the window without distortion; the rest is cut off.
    void loadBackground(std::string_view picture = "Replace/Store/bg-store-panel-large.png");
    void loadSmallBackground(std::string_view picture);
    void loadTopBar(std::string_view picture = "Replace/Store/bg-store-panel-large-top.png");
    void loadBottomBar(std::string_view picture = "Replace/Store/bg-store-panel-large-down.png");
    void loadTitle(std::string_view text);
    void loadBarTitle(std::string_view text);  // in white letters on the ribbon of the top bar
    void loadWallet(int resource);             // the player's amount, at the top right
    void loadCrossButton(std::string_view picture = crossPicture);
    void loadBackButton(std::string_view picture = crossPicture);  // always at the panel's top left

    virtual void crossCallBack(MenuItem* sender);
    void backCallBack(MenuItem* sender);  // closes without a sound

    // A stored flag, currently unused.
    static bool getPackOfferOnly();
    static void setPackOfferOnly(bool only);

protected:
    static constexpr std::string_view crossPicture = "Replace/Button/btn-cross-normal.png";

    virtual bool onTouchBegan(Touch*, Event*) { return true; }
    virtual void onTouchMoved(Touch*, Event*) {}
    virtual void onTouchEnded(Touch* touch, Event* event);

    // Whether a loaded part still exists; panels may remove parts themselves.
    template <class T>
    bool has(const WeakPtr<T>& part) const {
        return hasChild(part.get());
    }

    GameApplication* application = nullptr;
    Size panelSize;  // size of the safe area
    bool isSmallWindow = false;
    // Scale of title, close button and small background; pop-ups use popUpScale().
    float windowScale = deviceScale();
    WeakPtr<ColorLayer> backgroundColorLayer;
    WeakPtr<Sprite> background, topBar, bottomBar;
    WeakPtr<Label> titleLabel;
    WeakPtr<ImageItem> crossButton;
    WeakPtr<Menu> crossMenu;
    WeakPtr<Node> wallet;

private:
    static StorePanel* findOpen(bool (*isWanted)(StorePanel*));
    template <class T>
    void replace(WeakPtr<T>& part, T* by, int z);
    Sprite* makeBar(std::string_view picture) const;
    void extendBar(Sprite& bar, bool upwards) const;
    ImageItem* makeCloseButton(std::string_view picture);
    Menu* addAtCorner(ImageItem* button, Rect window);
    Rect smallWindow() const;  // the small background's rectangle, in the panel's points
};
