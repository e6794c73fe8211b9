#include "game/arcade/colouring/ColorPickerPanel.h"

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/arcade/colouring/PlayerHolder.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float counterHeight = 100, restingScale = 0.9f, numberSize = 42;
constexpr Vec2 doneMarkPlace{24, -22};
constexpr Color4B chosenGround{255, 214, 102};
constexpr int tableZ = 10;

}  // namespace

ColorPickerPanel* ColorPickerPanel::create(PlayerHolder* canvas) {
    return make<ColorPickerPanel>(canvas);
}

bool ColorPickerPanel::init(PlayerHolder* canvas) {
    if (!StorePanel::init()) return false;
    playerHolder = canvas;
    loadSmallBackground(imagesPaintNumbersPath + "no-thanks.png");
    // The strip extends to the edges of the screen.
    const Size window = Stage::windowSize();
    const Rect safe = Stage::safeArea();
    background->setScale((scaled(stripWidth) + window.width - safe.right()) / background->size().width,
                         window.height / background->size().height);
    background->setAnchor(0, 0);
    background->setPosition(panelSize.width - scaled(stripWidth), -safe.y);
    loadTableView();
    return true;
}

void ColorPickerPanel::loadTableView() {
    tableView = TableView::create(this, {scaled(stripWidth), panelSize.height});
    tableView->setName("palette");
    tableView->setDirection(ScrollView::Direction::vertical);
    add(tableView.get(), {panelSize.width - scaled(stripWidth), 0}, tableZ);
}

void ColorPickerPanel::loadUpdatedData() {
    tableView->reload();
}

const ColorNum* ColorPickerPanel::selectedColor() const {
    return selectedIndex < 0 ? nullptr : &playerHolder->colorNums()[static_cast<std::size_t>(selectedIndex)];
}

std::ptrdiff_t ColorPickerPanel::numberOfCellsInTableView(TableView*) {
    return playerHolder ? std::ssize(playerHolder->colorNums()) : 0;
}

Size ColorPickerPanel::cellSizeForTable(TableView*) {
    return {scaled(stripWidth), scaled(counterHeight)};
}

TableViewCell* ColorPickerPanel::tableCellAtIndex(TableView* table, std::ptrdiff_t index) {
    TableViewCell* cell = table->freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    const ColorNum& entry = playerHolder->colorNums()[static_cast<std::size_t>(index)];
    const bool chosen = index == selectedIndex;
    ScrollableButton* counter =
        ScrollableButton::create(imagesPaintNumbersPath + (chosen ? "counter-selected.png" : "counter.png"));
    counter->setName("colour-" + std::to_string(entry.number));
    counter->setButtonColor(entry.color);
    counter->setScale(scaled(chosen ? 1 : restingScale));
    counter->setCallback([this, index](Ref*) { btnBuyCallBack(index); });
    addLabelOutline(counter->add(createLabel(std::to_string(entry.number), numberSize), {}, 1));
    if (entry.isCompleted) counter->add(Sprite::create(imagesPaintNumbersPath + "ok.png"), doneMarkPlace, 2);
    if (chosen) cell->addChild(ColorLayer::create(chosenGround, cellSizeForTable(table)));
    cell->add(counter, cellSizeForTable(table).middle());
    return cell;
}

void ColorPickerPanel::btnBuyCallBack(std::ptrdiff_t index) {
    selectedIndex = index;
    if (playerHolder->isPaintable) {
        playerHolder->markColor(selectedColor()->color);
        playerHolder->changeTexture();
    }
    loadUpdatedData();
}
