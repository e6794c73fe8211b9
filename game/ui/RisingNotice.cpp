#include "game/ui/RisingNotice.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr const char* noticeName = "risingNotice";
constexpr int noticeZ = 100;
constexpr float boxWidth = 500, easing = 1.5f, fadeSeconds = 1;
constexpr Size stripMargin{110, 24};  // large, because the strip's ends fade out

// Adds a nearly opaque background, so that the text stays readable.
void addStrip(Label& label) {
    const Rect text = label.textArea();
    Sprite* strip = Sprite::create(storeDailyBonusPath + "line.png");
    strip->setSize({text.width + scaled(stripMargin.width), text.height + scaled(stripMargin.height)});
    label.add(strip, text.middle(), -1);
    label.setTintsChildren(true);
}

}  // namespace

Label* RisingNotice::show(Node* parent, std::string_view text, const Look& look) {
    if (Node* last = parent->childByName(noticeName)) last->removeFromParent();
    Label* label = PanelTexts::createLabel(text, scaled(look.size));
    label->setName(noticeName);
    label->setBox({scaled(boxWidth), 0});
    label->setTextColor(look.color);
    PanelTexts::addLabelOutline(label);
    addStrip(*label);
    parent->add(label, parent->toNode(Stage::windowSize().middle() + scaled(0, look.start)), noticeZ);
    label->run(sequence(easeOut(moveBy(look.seconds, scaled(0, look.rise)), easing), fadeOut(fadeSeconds),
                        removeSelf()));
    return label;
}
