#include "game/market/CreationSlot.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/market/FreeCardPlaces.h"
#include "game/market/FusionPanel.h"
#include "game/ui/CardList.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size listSize{460, 580};
constexpr CardList::Grid grid{.rowHeight = 116, .columnDistance = 114, .columns = 4, .enlargesCards = true};
constexpr float listRise = 28, cardWidth = 106;
constexpr Vec2 selectPlace{0, -304};
constexpr TextPlace emptyText{{}, 30, {430, 120}};

}  // namespace

bool CreationSlot::init(const FusionCreationInfo& slotInfo, int slot) {
    if (!initWindow(storeProductUpdatePath + "bg-product-evolve-popup.png", "Creation", Closing::crossOnly))
        return false;
    slotIndex = slot;
    neededDragons = slotInfo.count;
    candidates = slotInfo.candidates();
    const Size view = listSize * windowScale;
    tableView = add(CardList::create(view, grid, [this](int position) { return makeCard(position); }),
                    middle() - view.middle() + Vec2{0, listRise * windowScale}, 2);
    tableView->showCards(candidates.empty() ? 0 : placesInList(*tableView, grid, candidates.size()));
    if (candidates.empty()) canvas->text("Required Dragon is unavailable.", emptyText);
    canvas->button({.name = "select",
                    .picture = buttonPath + "btn-rect-green.png",
                    .title = "Select",
                    .titleSize = 28,
                    .at = selectPlace},
                   [this] { selectBtnCallBack(); });
    return true;
}

void CreationSlot::updateSelectedData() {
    if (const auto* fusion = findOpen<FusionPanel>()) choice = fusion->getCreationData(slotIndex);
    tableView->reload();
}

Node* CreationSlot::makeCard(int position) {
    if (position >= std::ssize(candidates)) return makeFreeCardPlace();
    Node* card = loadProductInfo(*candidates[position], true);
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, scaled(cardWidth));
    for (const char* mark : {"selShadeSpr", "selMarkSpr"})
        card->childByName(mark)->setVisible(std::ranges::count(choice, candidates[position]) > 0);
    card->child<ScrollableButton>("btnProductInfo")->setCallback([this, position](Ref*) {
        buttonCallBack(position);
    });
    return card;
}

void CreationSlot::buttonCallBack(int position) {
    playSound("click.mp3");
    if (std::erase(choice, candidates[position]) == 0 && std::ssize(choice) < neededDragons)
        choice.push_back(candidates[position]);
    tableView->reload();
}

void CreationSlot::selectBtnCallBack() {
    if (auto* fusion = findOpen<FusionPanel>()) fusion->updateCreationData(choice, slotIndex);
    close();
}
