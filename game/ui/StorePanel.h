// The base of every panel: shops, pop-ups, boards, minigames and fights. A panel covers the safe area, takes every touch
// while it is open, and tidies up in onClose, which runs exactly once, also for a panel inside a panel.
//
// A panel's init calls one of the three base inits, then loads its window parts and fills them. The factories for texts,
// buttons, resource chips and dragon cards are static members, so that everybody may say StorePanel::createLabel(...).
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
    // Each of the three inits reports the class of the panel for crash reports.
    bool init() override;        // takes no touches: for parts of larger panels
    bool initWithTouch();        // the whole screen
    bool initWithSmallWindow();  // a touch outside the small background closes it
    void setTouchEnable();

    void close() { removeFromParent(); }
    void removeFromParentAndCleanup(bool cleanup) final { Node::removeFromParentAndCleanup(cleanup); }
    // The open panel of a class, the newest of several, or null:
    //     static MyBook* sharedManager() { return findOpen<MyBook>(); }
    template <class T>
    static T* findOpen() {
        return static_cast<T*>(
            findOpen([](StorePanel* panel) { return dynamic_cast<T*>(panel) != nullptr; }));
    }

    // Window parts. Each replaces the one loaded before; its look is the panel's to change afterwards.
    void loadBackgroundColor();  // dims what lies below
    // Fills the window in its own shape: what doesn't fit is cut off.
    void loadBackground(std::string_view picture = "Replace/Store/bg-store-panel-large.png");
    void loadSmallBackground(std::string_view picture);
    void loadTopBar(std::string_view picture = "Replace/Store/bg-store-panel-large-top.png");
    void loadBottomBar(std::string_view picture = "Replace/Store/bg-store-panel-large-down.png");
    void loadTitle(std::string_view text);
    void loadBarTitle(std::string_view text);  // in the white letters of the ribbon on the top bar
    void loadWallet(int resource);             // what the player has of it, at the top right
    void loadCrossButton(std::string_view picture = crossPicture);
    void loadBackButton(std::string_view picture = crossPicture);  // always at the panel's top left

    virtual void crossCallBack(MenuItem* sender);
    void backCallBack(MenuItem* sender);  // without a sound

    static bool getPackOfferOnly();
    static void setPackOfferOnly(bool only);

protected:
    static constexpr std::string_view crossPicture = "Replace/Button/btn-cross-normal.png";

    virtual bool onTouchBegan(Touch*, Event*) { return true; }
    virtual void onTouchMoved(Touch*, Event*) {}
    virtual void onTouchEnded(Touch* touch, Event* event);

    // Whether a part that was loaded is still there; panels may take parts out themselves.
    template <class T>
    bool has(const WeakPtr<T>& part) const {
        return hasChild(part.get());
    }

    GameApplication* application = nullptr;
    Size panelSize;  // the safe area
    bool isSmallWindow = false;
    // Of title, close button and small background; pop-ups have popUpScale().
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
    Rect smallWindow() const;  // the small background, in the panel's points
};
