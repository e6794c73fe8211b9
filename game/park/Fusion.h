// The stone ring from which the fusion panel opens. A fusion that runs is a RunningFusion.
#pragma once

#include "game/park/DecorBuilding.h"

class Fusion : public DecorBuilding {
public:
    static Fusion* create(int index) { return make<Fusion>(index); }
    bool init(int index);

    static bool isAdViewAvialble();  // a video could shorten a fusion now

protected:
    PlacedDecor& record() const override { return *IslandRecords::fusions[objectIndex]; }
    std::vector<PLOMButtonItem> menuButtons() override;
    void menuPressed(const std::string& action) override;
    const char* tapSound() const override { return "fusion-tap.mp3"; }
    std::string selfInformation() const override { return {}; }
    Vec2 placeOfButton() const override { return placeOfIcon(); }  // at the ring; its picture is higher
};
