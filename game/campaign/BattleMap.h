// The base of the maps of the campaigns and the tower: a land of two pictures, one above the other, that
// scrolls under a top bar, and at some battles a chest for watching a video.
//
// Everything on the land is positioned relative to its lower left corner, as if the pictures were 640 wide,
// and scaled with them, so that buttons stay on the painted road in every window.
#pragma once

#include "engine/widget/ScrollView.h"
#include "game/campaign/ChestAdsPopUp.h"
#include "game/ui/ScrollableButton.h"
#include "game/ui/StorePanel.h"

class BattleMap : public StorePanel {
protected:
    static constexpr float landWidth = 640;
    enum LandZ { dotZ = 1, buttonZ, figureZ, chestZ = 10 };

    // The chest of one mode. Its state is stored: once taken, it returns only after a battle without a chest.
    struct Chest {
        const char* stateKey;
        const char* showEvent;  // null: no event
        ChestAdsPopUp::CallFrom caller;
        int popUpZ;
    };

    // Call it after loading the top bar.
    void loadLand(const std::string& lowerPicture, const std::string& upperPicture);
    void loadHealthBar();
    float pictureHeight() const { return land->size().height / 2; }
    // Scrolls to the part of the land at `height`, which then is in the middle of the view. `speed` is in
    // points per second.
    void scrollTo(float height, float speed);

    ScrollableButton* addLandButton(std::string_view name, std::string_view picture, Vec2 place,
                                    std::function<void()> pressed, std::string_view pressedPicture = {});
    static void addNumber(Node& button, const std::string& text);
    // Adds the "Fight" button below a battle's button.
    ScrollableButton* addFightButton(std::string_view picture, Vec2 battlePlace,
                                     std::function<void()> pressed);
    // Adds the chest at the current battle. `isOffered`: whether this battle has a chest; `isShown`:
    // false hides the chest, for example while no video is ready.
    void loadChestAdsBtn(const Chest& chest, Vec2 battlePlace, bool isOffered, bool isShown);

    static bool isChestTaken(const char* stateKey);

    WeakPtr<Node> land;

private:
    void chestAdsCallBack(const Chest& chest);
    // Marks the chest as taken, even if the map has been closed in the meantime.
    static void ChestAdsDelegateCallBack(const char* stateKey, WeakPtr<Node> button);

    WeakPtr<ScrollView> scrollView;
    WeakPtr<Node> chestButton;
};
