// The arena on the island. Its button leads to the tournaments, and a sign shows when a match is due.
#pragma once

#include "game/park/Building.h"

class ColosseumData;

class Colosseum : public Building {
public:
    static Colosseum* create(int index) { return make<Colosseum>(index); }
    using Objects::init;
    virtual bool init(int index);

protected:
    std::string displayName() const override;
    std::string selfInformation() const override { return {}; }
    Footprint savedFootprint() const override;
    void saveCell(Cell cell) override;
    std::vector<PLOMButtonItem> menuButtons() override;
    void menuPressed(const std::string& action) override;

private:
    ColosseumData& record() const;
    void addSprite();
    void makeColosseumOpenWithoutGC(float);

    WeakPtr<Sprite> sign;
};
