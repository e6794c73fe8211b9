#include "game/battle/simulation/FSProductList.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/data/DBProductInfo.h"
#include "game/ui/CanvasList.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr int kindsInRow = 6;
constexpr float columnStep = 96, rowHeight = 120, iconWidth = 72;
constexpr TextPlace selectedText{{0, -40}, 17, {80, 0}}, levelText{{}, 34};
constexpr float controlsDrop = 140, listDrop = 185;  // below the top of the window
constexpr Vec2 minusPlace{-95, 0}, plusPlace{95, 0}, removePlace{-220, 0};

}  // namespace

bool FSProductList::init(int slotKind, int slotLevel, Picked picked) {
    if (!initWindow("FSProductList", "Select Dragons")) return false;
    kind = slotKind;
    level = slotLevel;
    whenPicked = std::move(picked);
    canvas->setY(panelSize.height - scaled(controlsDrop));
    loadLevel();
    canvas->button({"remove", simulationPath + "bg-level.png", "Remove", 24, removePlace},
                   [this] { productCallBack(0); });
    loadProductList();
    return true;
}

void FSProductList::loadProductList() {
    const int rows =
        (static_cast<int>(DBProductInfo::getAllProductInfo().size()) + kindsInRow - 1) / kindsInRow;
    addChild(CanvasList::create(
        {panelSize.width, panelSize.height - scaled(listDrop)},
        {rows, [](int) { return rowHeight; }, [this](DesignCanvas& cell, int row) { loadRow(cell, row); }}));
}

void FSProductList::loadRow(DesignCanvas& cell, int row) {
    const auto& kinds = DBProductInfo::getAllProductInfo();
    for (int column = 0; column < kindsInRow && row * kindsInRow + column < std::ssize(kinds); ++column) {
        const int id = kinds[row * kindsInRow + column].productid;
        DesignCanvas& card = DesignCanvas::within(cell, {(column - (kindsInRow - 1) / 2.f) * columnStep, 0});
        card.listButton(
            {.name = "kind-" + std::to_string(id), .picture = simulationPath + "btn-product-cell.png"},
            [this, id] {
                if (id != kind) productCallBack(id);
            });
        card.picture(DragonPictures::productIcon(id), {{}, iconWidth});
        if (id == kind) card.text("Selected", selectedText);
    }
}

void FSProductList::loadLevel() {
    canvas->picture(simulationPath + "bg-level.png");
    levelLabel = canvas->darkText(std::to_string(level), levelText);
    canvas->button({.name = "minus", .picture = simulationPath + "btn-level-minus.png", .at = minusPlace},
                   [this] { plusMinusCallBack(-1); });
    canvas->button({.name = "plus", .picture = simulationPath + "btn-level-plus.png", .at = plusPlace},
                   [this] { plusMinusCallBack(1); });
}

void FSProductList::plusMinusCallBack(int step) {
    level = std::max(1, level + step);
    levelLabel->setText(std::to_string(level));
    if (whenPicked) whenPicked(kind, level);
}

void FSProductList::productCallBack(int pickedKind) {
    close();
    if (whenPicked) whenPicked(pickedKind, level);
}
