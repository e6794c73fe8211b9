// The stone ring that opens the fusion panel. See RunningFusion for the fusion itself.
#pragma once

#include "game/park/DecorBuilding.h"

class Fusion : public DecorBuilding {
public:
    static Fusion* create(int index) { return make<Fusion>(index); }
    bool init(int index);

    static bool isAdViewAvialble();  // whether a video could shorten a running fusion; currently unused

protected:
    PlacedDecor& record() const override { return *IslandRecords::fusions[objectIndex]; }
    std::vector<PLOMButtonItem> menuButtons() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "fusion-tap.mp3"; }
    std::string selfInformation() const override { return {}; }
    Vec2 placeOfButton() const override { return placeOfIcon(); }  // at the ring, not above its picture
};
