// The temple that opens the cross-breed panel. During a breeding the parents walk in front of it instead of
// in their habitats.
#pragma once

#include "game/park/DecorBuilding.h"

class BreedLab : public DecorBuilding {
public:
    static BreedLab* create(int index) { return make<BreedLab>(index); }
    bool init(int index);

    // Moves the dragons' figures to where they belong after a breeding has started or ended.
    static void showBreeding();
    // Ends the breeding, but doesn't place its egg. May be called inside a transaction.
    static void finishCrossBreed();

    // For the button above the roof, which is shown while a video could shorten the breeding.
    static bool isAdViewAvialble();
    void showBreedLabViewAdIcon();
    void removeBreedLabViewAdIcon();  // if the breeding continues, shows it again after two minutes
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    PlacedDecor& record() const override { return *IslandRecords::breedLabs[objectIndex]; }
    std::vector<PLOMButtonItem> menuButtons() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "breed-tap.mp3"; }

private:
    void loadCrossBreedProduct();  // shows the parents of the running breeding
    void offerVideoLater();
    void showWaitingEgg();

    WeakPtr<Node> parentBodies, videoIconButton;
};
