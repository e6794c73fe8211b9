#include "game/park/ShowCoinCut.h"

#include "engine/action/Action.h"
#include "engine/text/Label.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/challenges/Challenge.h"
#include "game/data/Resources.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr float chipScale = 1.25f, gap = 5, rise = 200, riseSeconds = 2, fadeSeconds = 1;
constexpr float tokenRise = 100;
constexpr PicturePlace tokenIcon{{-36, 0}, 70}, pointsIcon{{-36, -64}, 50};
constexpr TextPlace tokenText{{4, 0}, 50, {}, HAlign::left}, pointsText{{4, -64}, 50, {}, HAlign::left};

ActionPtr floatAway(float height) {
    return sequence(easeOut(moveBy(riseSeconds, scaled(0, height)), 1.5f), fadeOut(fadeSeconds),
                    removeSelf());
}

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

bool ShowCoinCut::init(const ResourceList& resources) {
    if (!Node::init()) return false;
    updateUserInfo(typeid(this).name());
    Node* row = Node::create();
    float width = 0;
    for (const auto& [resource, amount] : resources) {
        if (amount <= 0) continue;
        Node* chip = ResourceChip::loadResourceData(resource, amount, false);
        chip->setScale(chipScale);
        auto* label = chip->child<Label>("lblResource");
        label->setText("+" + NumberTexts::getStringFromValue(amount));
        label->setTextColor(colorOf(resource));
        PanelTexts::addLabelShadow(label);
        if (width > 0) width += scaled(gap);
        const float chipWidth = sizeInParent(*chip).width;
        chip->setX(width + chipWidth / 2);
        width += chipWidth;
        row->addChild(chip);
    }
    row->setX(-width / 2);
    addChild(row);

    // Lets the fading affect the children, because the node itself draws nothing.
    setTintsChildren(true);
    row->setTintsChildren(true);
    for (Node* chip : row->children()) chip->setTintsChildren(true);
    run(floatAway(rise));
    return true;
}

bool ShowCoinCut::init(int amount, int resourceId, int points, const Challenge& challenge) {
    if (!Node::init()) return false;
    DesignCanvas& canvas = DesignCanvas::addTo(*this, {});
    if (amount != 0) {
        const std::string name = Resources::sharedManager()->getResourceInfo(resourceId).res_name;
        canvas.picture(challenge.imageOf(name + ".png"), tokenIcon);
        canvas.text((amount > 0 ? "+" : "") + std::to_string(amount), tokenText)
            ->setTextColor(colorOf(std::min(resourceId, ResourceId::bucks)));
    }
    if (points > 0) {
        canvas.picture(elementPath + "product-star.png", pointsIcon);
        canvas.text("+" + std::to_string(points), pointsText)->setTextColor(colorOf(ResourceId::experience));
    }
    setTintsChildren(true);
    canvas.setTintsChildren(true);
    run(floatAway(amount < 0 ? -tokenRise : tokenRise));
    return true;
}

// Compensates the island's zoom, so that the amounts are as large as on a panel.
void ShowCoinCut::onEnter() {
    Node::onEnter();
    const float unit = parent()->toWorld({1, 0}).x - parent()->toWorld({0, 0}).x;
    if (unit > 0) setScale(1 / unit);
}
