// A habitat: dragons live in it and earn coins. Its picture is drawn in two layers, so that they walk between them.
#pragma once

#include <vector>

#include "game/park/Building.h"

class DBProductInfo;
class ProductLandData;

class ProductLand : public Building {
public:
    static ProductLand* create(int index) { return make<ProductLand>(index); }
    bool init(int index);

    // --- dragons, by their positions in activeProducts, in the order in which they moved in ---
    const std::vector<int>& allProductsObject() const { return dragons; }
    size_t positionOf(int dragon) const;  // its place in that order
    bool isProductAddPossible(const DBProductInfo& kind) const;
    void addDragon(int dragon);                        // moves in, from nowhere
    void showFromAfar() const;                         // the view draws back
    void letHopIn(int dragon);                         // from the nursery's side
    void letFlyIn(int dragon, Vec2 nest, float wait);  // from that point of the window
    void removeMovingProduct(int dragon);              // moves out; the waiting coins are collected
    void resetProductAtIndex();                        // the positions have changed
    static void allResetProductAtIndex();

    // Marks the habitat as a home for the dragon that looks for one.
    void setProductAdd();
    void resetProductAdd();

    // --- coins ---
    int calculateCollectCoin() const;
    void loadCollectCoin();             // shows the icon once the habitat is full
    void collectLandCoin(bool byIcon);  // the icon also pays the token of a challenge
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
    bool takesSpecialTouch(int gameState) override;
    Vec2 placeOfIcon() const override;  // over the dragons' heads
    bool endsSpecialTouch(int gameState) override;
    void resetHighLight() override;

private:
    ProductLandData& record() const;
    int capacity() const;
    bool showsDragons() const;
    void addSprite();
    void takeIn(int dragon);
    void arrangeDragons();
    void activeProductCallBack(int slot);
    void showCollected(int coins);
    void updateCoinCollection(float);

    std::vector<int> dragons;
    bool placeHere = false;
    WeakPtr<Label> coinLabel;  // on the button bar
};
