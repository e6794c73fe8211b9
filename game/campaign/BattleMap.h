// What the maps of the campaigns and the tower have in common: a land of two pictures, one above the other, that scrolls
// under a top bar, and the chest for a video that waits at some battles.
//
// All that stands on the land is placed in the points of a picture 640 wide and is scaled with it, so buttons stay on the
// painted road in every window.
#pragma once

#include "engine/widget/ScrollView.h"
#include "game/campaign/ChestAdsPopUp.h"
#include "game/ui/ScrollableButton.h"
#include "game/ui/StorePanel.h"

class BattleMap : public StorePanel {
protected:
    static constexpr float landWidth = 640;
    enum LandZ { dotZ = 1, buttonZ, figureZ, chestZ = 10 };

    // The chest of one mode. Its state outlasts the map: once taken it is gone until a battle without a chest is reached.
    struct Chest {
        const char* stateKey;
        const char* showEvent;  // null for none
        ChestAdsPopUp::CallFrom caller;
        int popUpZ;
    };

    // After the top bar.
    void loadLand(const std::string& lowerPicture, const std::string& upperPicture);
    void loadHealthBar();
    float pictureHeight() const { return land->size().height / 2; }
    // Glides until that height of the land is in the middle of the view; `speed` in points a second.
    void scrollTo(float height, float speed);

    ScrollableButton* addLandButton(std::string_view name, std::string_view picture, Vec2 place,
                                    std::function<void()> pressed, std::string_view pressedPicture = {});
    static void addNumber(Node& button, const std::string& text);
    // Below the button of a battle.
    ScrollableButton* addFightButton(std::string_view picture, Vec2 battlePlace,
                                     std::function<void()> pressed);
    // For the current battle. `isOffered`: it is one that has a chest; `canBeShown`: that can be had right now.
    void loadChestAdsBtn(const Chest& chest, Vec2 battlePlace, bool isOffered, bool canBeShown);

    WeakPtr<Node> land;

private:
    void chestAdsCallBack(const Chest& chest);
    // Marks the chest as taken, also when the map has closed meanwhile.
    static void ChestAdsDelegateCallBack(const char* stateKey, WeakPtr<Node> button);

    WeakPtr<ScrollView> scrollView;
    WeakPtr<Node> chestButton;
};
