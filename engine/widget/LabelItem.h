// A text that works as a button.
#pragma once

#include "engine/text/Label.h"
#include "engine/widget/MenuItem.h"

namespace engine {

class LabelItem : public MenuItem {
public:
    static LabelItem* create(Label* label, Callback callback);
    bool init(Label* label, Callback callback);
    Label* label() const { return text.get(); }
    void setText(std::string_view words);  // resizes the button

private:
    RefPtr<Label> text;
};

}  // namespace engine
