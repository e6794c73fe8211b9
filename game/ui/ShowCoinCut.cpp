#include "game/ui/ShowCoinCut.h"

#include "engine/action/Action.h"
#include "engine/text/Label.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/park/GameNode.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr float chipScale = 1.25f, gap = 5, rise = 200, riseSeconds = 2, fadeSeconds = 1;

Color3B colorOf(int resource) {
    switch (resource) {
        case ResourceId::coins:
            return {255, 255, 0};
        case ResourceId::foods:
            return {252, 86, 226};
        case ResourceId::bucks:
            return {0, 255, 0};
        default:
            return {134, 171, 220};
    }
}

}  // namespace

bool ShowCoinCut::init(std::string_view resources) {
    if (!Node::init()) return false;
    setScale(1 / GameNode::zoom());
    Node* row = Node::create();
    float width = 0;
    for (const auto& [resource, amount] : RewardData::resourceReward(resources)) {
        if (amount <= 0) continue;
        Node* chip = ResourceChip::loadResourceData(resource, amount, false);
        chip->setScale(chipScale);
        auto* label = chip->child<Label>("lblResource");
        label->setText("+" + NumberTexts::getStringFromValue(amount));
        label->setTextColor(colorOf(resource));
        PanelTexts::addLabelShadow(label);
        if (width > 0) width += scaled(gap);
        const float chipWidth = shownSize(*chip).width;
        chip->setX(width + chipWidth / 2);
        width += chipWidth;
        row->addChild(chip);
    }
    row->setX(-width / 2);
    addChild(row);

    // Only the parts have looks of their own.
    setPassesLooks(true);
    row->setPassesLooks(true);
    for (Node* chip : row->children()) chip->setPassesLooks(true);
    run(sequence(easeOut(moveBy(riseSeconds, scaled(0, rise)), 1.5f), fadeOut(fadeSeconds), removeSelf()));
    return true;
}
