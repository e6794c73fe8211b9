// The arena on the island. Its button opens the tournaments, and a sign shows when a match is available.
#pragma once

#include "game/park/DecorBuilding.h"

class Colosseum : public DecorBuilding {
public:
    static Colosseum* create(int index) { return make<Colosseum>(index); }
    bool init(int index);

protected:
    PlacedDecor& record() const override;
    std::string selfInformation() const override { return {}; }
    std::vector<PLOMButtonItem> menuButtons() override;
    void menuPressed(const std::string& action) override;

private:
    void addSign();
    void makeColosseumOpenWithoutGC(float);  // shows the sign once a match is available

    WeakPtr<Sprite> sign;
};
