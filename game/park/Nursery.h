// Hatches eggs: has up to three places with a nest each. An egg whose time is over waits in its nest until
// the player chooses a habitat for the dragon; only then it hatches. Of the stored dragons, the latest is
// shown beside the nursery.
#pragma once

#include <array>
#include <vector>

#include "game/park/Building.h"

class DBProductInfo;
class NurseryData;
class ProductData;

class Nursery : public Building {
public:
    static Nursery* create(int index) { return make<Nursery>(index); }
    bool init(int index);

    // Points to a nursery with a free place, where a tap buys the egg. Returns false when all are full.
    static bool setNurseryAddEgg(const DBProductInfo& kind);
    int freeSlotIndex() const;
    static int getSlotIndex(const ProductData& egg);

    // Shows a new egg, given by its index in eggProducts, and starts its timer.
    void loadActiveProductOfIndex(int egg);
    std::vector<int> allProductsObject() const;  // indices of the eggs in this nursery

    // --- dragons without a home ---
    void loadInventoryProduct();                   // shows the latest of them beside the nursery
    void inventoryCallBackForIndex(int position);  // lets the player choose a home for the one at this index
    int getInventoryIndex(const ProductData& dragon) const;  // -1 when the dragon has a home
    // Lets the player choose another habitat for the dragon.
    static void setProductMove(const std::shared_ptr<ProductData>& dragon, int currentHabitat);

    void callSubFunction(Call code) override;
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    std::string displayName() const override;
    std::string displayLevel() const override;
    Footprint savedFootprint() const override;
    void saveCell(Cell cell) override;
    std::vector<PLOMButtonItem> menuButtons() override;
    void fillMenu() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "nursery-tab.mp3"; }
    bool endsGuidance() const override;
    bool isHit(Vec2 world) const override;
    bool awaitsSpecialTap(int gameState) override;
    bool handleSpecialTap(int gameState) override;
    void saveFinished(int slot) override;

private:
    NurseryData& record() const;
    int capacity() const;
    int eggAt(int slot) const;  // index in eggProducts, -1 when the slot is empty
    bool isReadyToHatch(int slot) const { return !isSlotRunning(slot); }
    void addSprite();
    void addHatchSprite();
    void setEggHatchComplete(int slot);
    void activeProductCallBack(int slot);
    void chooseHabitat(int slot);
    void moveToHabitat(int slot, int habitat);
    void showHatching(int slot, int habitat);

    std::array<WeakPtr<Sprite>, slotCount> eggSprites;
    WeakPtr<Node> inventoryNode;
    int shownInventoryDragon = 0;  // key of the dragon shown beside the nursery
    // The homeless dragon in the button bar: the one that the guide leads to, or else the latest.
    std::shared_ptr<ProductData> offeredDragon;
};
