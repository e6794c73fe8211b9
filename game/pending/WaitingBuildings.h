// The breed lab and the fusion building. They stand on the island and can be moved; their own work is not built yet, and
// their panels say so.
#pragma once

#include "game/Panels.h"
#include "game/data/BuildingData.h"
#include "game/park/Building.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"

template <class Self, class Record>
class WaitingBuilding : public Building {
public:
    static Self* create(int index) { return engine::make<Self>(index); }
    using Objects::init;
    virtual bool init(int index) {
        if (!Objects::init()) return false;
        objectIndex = index;
        objectType = Self::kind;
        tileRect = savedFootprint();
        imageName = std::string(Self::folder) + "d" + std::to_string(record().decorInfo.decorid) + ".png";
        Sprite* picture = Sprite::create(imageName);
        const float width =
            PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(tileRect.width);
        picture->setScale(deviceScale());
        picture->setAnchor(0.5f, 0);
        picture->setPosition(width / 2, 0);
        setSize({width, shownSize(*picture).height});
        addPicture(picture, 0);
        settle();
        return true;
    }

protected:
    std::string displayName() const override { return record().decorInfo.name; }
    Footprint savedFootprint() const override {
        return {{record().activeDecor.tilex, record().activeDecor.tiley},
                record().decorInfo.width,
                record().decorInfo.height};
    }
    void saveCell(Cell cell) override {
        record().activeDecor.tilex = cell.x;
        record().activeDecor.tiley = cell.y;
        record().activeDecor.updateDatabase();
    }
    std::vector<PLOMButtonItem> menuButtons() override {
        return {{std::string("Images/Button/") + Self::button, Self::action},
                {"Images/Button/btn-move", "move"}};
    }
    void menuPressed(const std::string&) override { loadStorePanel(Self::panel); }
    const char* tapSound() const override { return Self::sound; }

private:
    Record& record() const { return *Record::records()[objectIndex]; }
};

class BreedLab : public WaitingBuilding<BreedLab, BreedLabData> {
public:
    static constexpr int kind = breedLab, panel = Panel::crossBreed;
    static constexpr const char *folder = "Replace/Decor/BreedLab/", *button = "btn-breed-cross",
                                *action = "breed-cross", *sound = "breed-lab.mp3";
};

class Fusion : public WaitingBuilding<Fusion, FusionData> {
public:
    static constexpr int kind = fusionBuilding, panel = Panel::fusion;
    static constexpr const char *folder = "Replace/Decor/Fusion/", *button = "btn-fusion", *action = "fusion",
                                *sound = "fusion-village.mp3";
};
