// Panel 1, the dragon's own: the player admires it, feeds it, evolves it, gives it another home or sells it. It shows the
// dragon at placingProductIndex, and doesn't open without one. The rules are those of DragonCare.
#pragma once

#include <memory>

#include "game/market/LandscapePanel.h"

class DesignCanvas;
class DragonInfoCard;
class DragonStage;
class ProductData;

class ProductUpdate : public LandscapePanel {
public:
    static ProductUpdate* create() { return make<ProductUpdate>(); }
    static void open(const ProductData& dragon);
    bool init() override;
    void onClose() override;

    void showEvolution();  // the pop-up has evolved the dragon

private:
    // Where the guidance points.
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
    void showGrowth();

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

    float spare = 0;             // height beyond the least that the page needs
    WeakPtr<DesignCanvas> page;  // its origin is the middle of the lower edge
    WeakPtr<DragonStage> stage;
    WeakPtr<DragonInfoCard> infoCard;
    WeakPtr<Node> arrowSprite;
};
