// Panel 1, a single dragon: it can be fed, evolved, moved to another habitat or sold. The rules are in
// DragonCare.
//
//     ProductUpdate::open(dragon);
#pragma once

#include <memory>

#include "game/market/LandscapePanel.h"

class DesignCanvas;
class DragonInfoCard;
class DragonStage;
class ProductData;

class ProductUpdate : public LandscapePanel {
public:
    // Null when the player doesn't own the dragon.
    static ProductUpdate* create(const std::shared_ptr<ProductData>& dragon) {
        return make<ProductUpdate>(dragon);
    }
    static void open(const std::shared_ptr<ProductData>& dragon);
    bool init(const std::shared_ptr<ProductData>& dragon);
    void onClose() override;

    void showEvolution();  // called after the pop-up has evolved the dragon

private:
    // Where the guiding arrow points.
    enum class ArrowState { none, atButton, atClose };

    void loadScenery();
    void loadProductOtherInfo();
    void loadNeighbours();
    void loadScoreBar();
    void loadProductInfo();
    void loadPlaceSellButton();
    void onTouchEnded(Touch* touch, Event*) override;

    void updateCallBack();
    void refuseLevelUp();
    void showGrowth(float wait = 0);

    void startGuidance();
    void continueGuidance();
    bool isGuidedHere() const;
    void showArrowSprite();

    void findHome();
    void sellButtonCallback();
    void sell();
    void leaveForIsland();

    std::shared_ptr<ProductData> product;
    int habitatIndex = -1;
    int shownAge = 0;
    ArrowState arrowState = ArrowState::none;

    float spare = 0;             // the page's additional height on tall screens
    WeakPtr<DesignCanvas> page;  // its origin is the middle of the lower edge
    WeakPtr<DragonStage> stage;
    WeakPtr<DragonInfoCard> infoCard;
    WeakPtr<Node> arrowSprite;
};
