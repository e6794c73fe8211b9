#include "game/ui/NamePlate.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"

namespace {

constexpr float narrowest = 0.94f, endRoom = 0.08f;     // shares of the button's width
constexpr float plateHeight = 1.45f, textRise = 0.07f;  // shares of the text's size
constexpr int plateZ = 20;
constexpr const char* plateName = "namePlate";

}  // namespace

Label* addNamePlate(Node& button, std::string_view text, PlateLook look) {
    Label* caption = PanelTexts::createLabel(text, look.textShare * button.size().width);
    addNamePlate(button, caption, look);
    return caption;
}

void addNamePlate(Node& button, Label* caption, PlateLook look) {
    const float width = button.size().width, textSize = look.textShare * width;
    caption->setFontSize(textSize);
    caption->shrinkToFit({(look.widest - 2 * endRoom) * width, 0});
    PanelTexts::addLabelOutline(caption);
    const float needed =
        caption->text().empty() ? look.widest : sizeInParent(*caption).width / width + 2 * endRoom;
    Node* plate = PanelWidgets::createPlate(
        imagesButtonPath + "name-plate-" + std::string(look.colour) + ".png",
        {std::clamp(needed, narrowest, look.widest) * width, plateHeight * textSize});
    plate->add(caption, plate->middle() + Vec2{0, textRise * textSize});
    button.add(plate, {button.middle().x, plate->size().height / 2}, plateZ)->setName(plateName);
}

Label* nameOn(const Node& button) {
    const Node* plate = button.childByName(plateName);
    return plate ? dynamic_cast<Label*>(plate->children().back()) : nullptr;
}
