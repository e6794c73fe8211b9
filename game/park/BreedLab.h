// The temple from which the cross-breed panel opens. While a breeding runs, its parents stroll in front of it and are not
// seen in their habitats.
#pragma once

#include "game/park/DecorBuilding.h"

class BreedLab : public DecorBuilding {
public:
    static BreedLab* create(int index) { return make<BreedLab>(index); }
    bool init(int index);

    // Puts the dragons of the island where the breeding wants them, after it has begun or ended.
    static void showBreeding();
    // Ends it without an egg of its own. May be among the writes of a trade.
    static void finishCrossBreed();

    // A button over the roof while a video could shorten the breeding.
    static bool isAdViewAvialble();
    void showBreedLabViewAdIcon();
    void removeBreedLabViewAdIcon();
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    PlacedDecor& record() const override { return *IslandRecords::breedLabs[objectIndex]; }
    std::vector<PLOMButtonItem> menuButtons() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "breed-tap.mp3"; }

private:
    void loadCrossBreedProduct();
    void offerVideoLater();
    void showWaitingEgg();

    WeakPtr<Node> parentBodies, videoIconButton;
};
