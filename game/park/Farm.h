// A farm turns coins into food: the player chooses a crop, a worker grows it, and a tap harvests.
#pragma once

#include "game/park/Building.h"

class DBFarmInfo;
class FarmData;
class ProductBody;

class Farm : public Building {
public:
    static Farm* create(int index) { return make<Farm>(index); }
    bool init(int index);

    // Pays for a crop and plants it. Shows a message if the player lacks coins.
    void startFarming(int cropId);
    bool isIdle() const;
    const FarmData& data() const { return record(); }

    void callSubFunction(Call code) override;
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    std::string displayName() const override;
    Footprint savedFootprint() const override;
    void saveCell(Cell cell) override;
    std::vector<PLOMButtonItem> menuButtons() override;
    void fillMenu() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "food-farm.mp3"; }
    void collect() override;
    void saveFinished(int slot) override;

private:
    FarmData& record() const;
    void addSprite();
    void showWork(bool works);
    void loadFarming();
    void becomeReady();
    void finishFarming();  // pays the harvest

    WeakPtr<Sprite> picture;
    WeakPtr<ProductBody> worker;
};
