#include "engine/widget/LabelItem.h"

namespace engine {

LabelItem* LabelItem::create(Label* label, Callback callback) {
    return make<LabelItem>(label, std::move(callback));
}

bool LabelItem::init(Label* label, Callback function) {
    if (!label || !MenuItem::init()) return false;
    callback = std::move(function);
    text = label;
    pictureContainer().addChild(label);
    setSize(label->size());
    return true;
}

void LabelItem::setText(std::string_view words) {
    text->setText(words);
    setSize(text->size());
}

}  // namespace engine
