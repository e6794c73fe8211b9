#include "game/campaign/ChooseTeamSlot.h"

#include "game/ui/RisingNotice.h"
#include "game/ui/StorePanel.h"

namespace {

constexpr RisingNotice::Look slotInfoLook{white, 30, 0, 50, 1};

}  // namespace

bool ChooseTeamSlot::init(MakeFigure maker) {
    makeFigure = std::move(maker);
    return Node::init();
}

void ChooseTeamSlot::showTeam(const Row& slots, const ChosenTeam& team) {
    for (size_t place = 0; place < slots.size(); ++place) slots[place]->setProductData(team.places()[place]);
}

void ChooseTeamSlot::setProductData(const ProductData::Pointer& dragon) {
    if (dragon == shown) return;
    shown = dragon;
    removeAllChildren();
    if (dragon) addChild(makeFigure(*dragon), 0, "iconImage");
}

void ChooseTeamSlot::showSlotInfo(std::string_view text) {
    StorePanel* panel = ancestor<StorePanel>();
    RisingNotice::show(panel, text, slotInfoLook)->setPosition(panel->toNode(toWorld({})));
}
