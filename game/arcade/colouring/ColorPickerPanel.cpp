#include "game/arcade/colouring/ColorPickerPanel.h"

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/arcade/colouring/PlayerHolder.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float cellHeight = 100, unselectedScale = 0.9f, numberSize = 42;
constexpr Vec2 doneMarkPlace{24, -22};
constexpr Color4B selectedBackground{255, 214, 102};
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
    return {scaled(stripWidth), scaled(cellHeight)};
}

TableViewCell* ColorPickerPanel::tableCellAtIndex(TableView* table, std::ptrdiff_t index) {
    TableViewCell* cell = table->freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    const ColorNum& entry = playerHolder->colorNums()[static_cast<std::size_t>(index)];
    const bool chosen = index == selectedIndex;
    ScrollableButton* button =
        ScrollableButton::create(imagesPaintNumbersPath + (chosen ? "counter-selected.png" : "counter.png"));
    button->setName("colour-" + std::to_string(entry.number));
    button->setButtonColor(entry.color);
    button->setScale(scaled(chosen ? 1 : unselectedScale));
    button->setCallback([this, index](Ref*) { btnBuyCallBack(index); });
    addLabelOutline(button->add(createLabel(std::to_string(entry.number), numberSize), {}, 1));
    if (entry.isCompleted) button->add(Sprite::create(imagesPaintNumbersPath + "ok.png"), doneMarkPlace, 2);
    if (chosen) cell->addChild(ColorLayer::create(selectedBackground, cellSizeForTable(table)));
    cell->add(button, cellSizeForTable(table).middle());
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
