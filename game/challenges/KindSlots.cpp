#include "game/challenges/KindSlots.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBProductInfo.h"
#include "game/ui/DragonCards.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float step = kindSlotWidth + 6, cardScale = 0.65f;

}  // namespace

std::vector<Node*> addKindSlots(DesignCanvas& canvas, const std::vector<int>& kinds, Vec2 middle, float width,
                                float largestScale, const std::function<void(int)>& tapped) {
    const float needed = step * static_cast<float>(kinds.size());
    DesignCanvas& row = DesignCanvas::within(canvas, middle);
    row.setScale(std::min(largestScale, width / std::max(needed, step)));
    std::vector<Node*> slots;
    for (int i = 0; i < std::ssize(kinds); ++i) {
        DesignCanvas& slot =
            DesignCanvas::within(row, {step * (static_cast<float>(i) + 0.5f) - needed / 2, 0});
        slot.picture(imagesFusionPath + "fusion-creation-slot-empty.png");
        Node* card = DragonCards::loadProductInfo(DBProductInfo::create(kinds[i]), true);
        card->setScale(cardScale);
        slot.add(card, -card->size().middle() * cardScale);
        card->childByName("levelPlate")->setVisible(false);  // it would be the same for all
        card->childByName("selShadeSpr")->setVisible(DBMyProduct::totalProductNumber(kinds[i]) == 0);
        auto* button = card->child<ScrollableButton>("btnProductInfo");
        button->setName("kind-" + std::to_string(i));
        button->setCallback([tapped, i](Ref*) { tapped(i); });
        slots.push_back(&slot);
    }
    return slots;
}
