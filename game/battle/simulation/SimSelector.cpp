#include "game/battle/simulation/SimSelector.h"

#include <algorithm>

#include "engine/scene/ColorLayer.h"
#include "game/ui/CanvasList.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float plateScale = 1.4f, listDrop = 46, listWidth = 200, rowHeight = 64, maxRowsShown = 5.5f;
constexpr TextPlace nameText{{}, 22, {115, 0}};
constexpr Color4B listGround{40, 24, 40, 235};

}  // namespace

bool SimSelector::init(Choice from) {
    if (!Node::init()) return false;
    choice = std::move(from);
    DesignCanvas& plate = DesignCanvas::addTo(*this, {});
    plate.setScale(scaled(plateScale));
    plate.button({.name = "selector", .picture = choice.picture}, [this] { dropDownMenuCallBack(); });
    caption = &DesignCanvas::within(plate, {});
    showSelected();
    return true;
}

void SimSelector::showSelected() {
    caption->removeAllChildren();
    caption->darkText(choice.names.empty() ? choice.textWhenEmpty : choice.names[choice.selected], nameText);
}

void SimSelector::dropDownMenuCallBack() {
    if (hasChild(openList.get())) return openList->removeFromParent();
    const int count = static_cast<int>(choice.names.size());
    if (count == 0) return;
    const Size view{scaled(listWidth), scaled(rowHeight * std::min<float>(count, maxRowsShown))};
    const auto fill = [this](DesignCanvas& cell, int row) {
        cell.listButton({.name = "choice-" + std::to_string(row), .picture = choice.picture},
                        [this, row] { buttonClicked(row); });
        cell.darkText(choice.names[row], nameText);
    };
    openList =
        add(ColorLayer::create(listGround, view), {-view.width / 2, -view.height - scaled(listDrop)}, 2);
    openList->addTouchListener(
        {.began = [this](Touch* touch, Event*) { return openList->worldBox().contains(touch->location()); }});
    openList->addChild(CanvasList::create(view, {count, [](int) { return rowHeight; }, fill}));
}

void SimSelector::buttonClicked(int row) {
    choice.selected = row;
    showSelected();
    openList->removeFromParent();
    if (choice.changed) choice.changed();
}
