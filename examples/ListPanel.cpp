#include "examples/ListPanel.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/scene/ColorLayer.h"
#include "examples/ListButton.h"

using namespace engine;

namespace {

constexpr const char* font = "fonts/Baloo2 Bold.ttf";
constexpr float barHeight = 100, rowHeight = 150;
constexpr int tabCount = 5;
constexpr int dragons[] = {2317, 2337, 2338, 2348, 2375, 2376, 2406, 2801, 2802, 2803, 2806};

Label* outlined(std::string_view text, float size) {
    Label* label = Label::create(text, font, size);
    label->setOutline({74, 36, 20}, 3);
    return label;
}

}  // namespace

bool ListPanel::init() {
    const Size window = Stage::windowSize();
    const Vec2 top{window.width / 2, window.height - barHeight / 2};
    addChild(ColorLayer::create({110, 58, 28}));
    list = add(TableView::create(this, {window.width, window.height - 2 * barHeight}), {0, barHeight});
    add(Sprite::create("Replace/Store/top-bar.png"), top);
    title = add(outlined("", 44), top);

    auto* close = ImageItem::create("Replace/Button/btn-cross-normal.png", "",
                                    [this](MenuItem*) { removeFromParent(); });
    add(Menu::create({close}), {window.width - 50, top.y});
    addTabs();

    addTouchListener({.began = [](Touch*, Event*) { return true; }});  // swallows all touches
    return true;
}

void ListPanel::addTabs() {
    const Vec2 bottom{Stage::windowSize().width / 2, barHeight / 2};
    add(Sprite::create("Replace/Store/top-bar.png"), bottom)->setScale(1, -1);
    Menu* tabs = add(Menu::create(), bottom);
    for (int i = 1; i <= tabCount; ++i) {
        const std::string picture = "Replace/Store/Tab/btn-tab-element-" + std::to_string(i);
        // The open tab is disabled and looks selected.
        auto* tab = ImageItem::create(picture + ".png", "", picture + "-selected.png",
                                      [this](MenuItem* sender) { showTab(sender); });
        tab->setTag(i);
        tabs->addChild(tab);
    }
    tabs->alignInRow(20);
    showTab(tabs->child<MenuItem>(1));
}

void ListPanel::showTab(MenuItem* tab) {
    if (openTab) openTab->setEnabled(true);
    tab->setEnabled(false);
    openTab = tab;
    title->setText("Island " + std::to_string(tab->tag()));
    list->reload();
    list->scrollToStart();
}

std::ptrdiff_t ListPanel::numberOfCellsInTableView(TableView*) {
    return std::size(dragons);
}

Size ListPanel::cellSizeForTable(TableView*) {
    return {Stage::windowSize().width, rowHeight};
}

TableViewCell* ListPanel::tableCellAtIndex(TableView* table, std::ptrdiff_t index) {
    TableViewCell* cell = table->freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();

    const float y = rowHeight / 2;
    cell->add(Sprite::create("Images/Store/leaderboard-cell-bg.png"), {Stage::windowSize().width / 2, y})
        ->setScale(1.05f, 1.7f);
    const std::string id = std::to_string(dragons[index]);
    Sprite* dragon =
        cell->add(Sprite::create("Replace/SkeletalAnimation/Animal/FrontFace/" + id + "b.png"), {110, y});
    dragon->setScale(120 / dragon->size().height);
    cell->add(outlined("Dragon " + id, 30), {190, y})->setAnchor(0, 0.5f);

    auto* price =
        ListButton::create("Replace/Store/Button/buy-bg.png", [this](Node* button) { buy(button); });
    cell->add(price, {490, y});
    price->add(outlined(std::to_string(100 * (index + 1)), 28), price->middle());
    return cell;
}

void ListPanel::buy(Node* button) {
    title->setText("Bought " + std::to_string(++bought));
    button->run(sequence(scaleTo(0.1f, 1.15f), scaleTo(0.1f, 1)));
}
