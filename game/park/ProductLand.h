// A habitat: the dragons in it earn coins. Its picture has two layers, between which the dragons walk.
#pragma once

#include <vector>

#include "game/park/Building.h"

class DBProductInfo;
class ProductLandData;

class ProductLand : public Building {
public:
    static ProductLand* create(int index) { return make<ProductLand>(index); }
    bool init(int index);

    // --- dragons: indices in activeProducts, in the order in which they moved in ---
    const std::vector<int>& allProductsObject() const { return dragons; }
    size_t positionOf(int dragon) const;  // its index in that list
    bool isProductAddPossible(const DBProductInfo& kind) const;
    void addDragon(int dragon);  // saves the dragon's new home and lets it hop in
    void zoomOut() const;
    void removeMovingProduct(int dragon);  // removes a dragon after collecting the coins
    void resetProductAtIndex();            // reads the indices again after they have changed
    static void allResetProductAtIndex();

    // Marks the habitat as a possible home for a dragon.
    void setProductAdd();
    void resetProductAdd();

    // --- coins ---
    int calculateCollectCoin() const;
    void loadCollectCoin();             // shows the icon once the habitat is full
    void collectLandCoin(bool byIcon);  // `byIcon`: a tap on the icon, which also gives a challenge token
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    std::string displayName() const override;
    Footprint savedFootprint() const override;
    void saveCell(Cell cell) override;
    std::vector<PLOMButtonItem> menuButtons() override;
    void fillMenu() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "habitat-tab.mp3"; }
    void collect() override;
    bool canMove() override;
    bool awaitsSpecialTap(int gameState) override;
    Vec2 placeOfIcon() const override;  // over the dragons' heads
    bool handleSpecialTap(int gameState) override;
    void resetHighLight() override;

private:
    ProductLandData& record() const;
    int capacity() const;
    bool showsDragons() const;
    void addSprite();
    void addFigure(int dragon);
    void arrangeDragons();
    Vec2 originOf(int dragon) const;  // where a new dragon comes from: its old habitat, else the nursery
    void activeProductCallBack(int slot);
    void showCollected(int coins);
    void updateCoinCollection(float);

    std::vector<int> dragons;
    bool placeHere = false;
    WeakPtr<Label> coinLabel;  // on the button bar
};
