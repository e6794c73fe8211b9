#include "game/campaign/TeamCard.h"

#include "engine/input/TouchDispatcher.h"
#include "game/ui/ScrollableButton.h"
#include "game/ui/StorePanel.h"

TableViewCell* TeamCard::emptyCell(TableView& list) {
    TableViewCell* cell = list.freeCell();
    if (!cell) return TableViewCell::create();
    cell->removeAllChildren();
    return cell;
}

Node* TeamCard::addTo(Node& cell, Vec2 middle, float width) const {
    Node* card = DragonCards::loadProductInfo(dragon, true);
    card->setName("nodeProductInfo");
    fitWidth(*card, width);
    card->childByName("selMarkSpr")->setVisible(team.has(dragon));
    auto* button = card->child<ScrollableButton>("btnProductInfo");
    button->setName("card-" + std::to_string(index));
    button->setCallback([action = pressed](Ref*) {
        if (!TouchDispatcher::isRepeatedTap()) action();
    });
    cell.add(card, middle - sizeInParent(*card).middle());
    return button;
}
