#include "game/ui/RisingNotice.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr const char* noticeName = "risingNotice";
constexpr int noticeZ = 100;
constexpr float boxWidth = 500, easing = 1.5f, fadeSeconds = 1;

}  // namespace

Label* RisingNotice::show(Node* parent, std::string_view text, const Look& look) {
    if (Node* last = parent->childByName(noticeName)) last->removeFromParent();
    Label* label = PanelTexts::createLabel(text, scaled(look.size));
    label->setName(noticeName);
    label->setBox({scaled(boxWidth), 0});
    label->setTextColor(look.color);
    PanelTexts::addLabelOutline(label);
    parent->add(label, parent->toNode(Stage::windowSize().middle() + scaled(0, look.start)), noticeZ);
    label->run(sequence(easeOut(moveBy(look.seconds, scaled(0, look.rise)), easing), fadeOut(fadeSeconds),
                        removeSelf()));
    return label;
}
