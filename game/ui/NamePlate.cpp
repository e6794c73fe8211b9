#include "game/ui/NamePlate.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {
constexpr float textSize = 19, textInset = 10, textRise = 1.5f, plateShare = 0.94f;
constexpr int plateZ = 20;
}  // namespace

Label* addNamePlate(Node& button, std::string_view text, std::string_view colour) {
    Sprite* plate = Sprite::create(imagesButtonPath + "name-plate-" + std::string(colour) + ".png");
    fitWidth(*plate, plateShare * button.size().width);
    button.add(plate, {button.middle().x, shownSize(*plate).height / 2}, plateZ);
    Label* caption = PanelTexts::createLabel(text, textSize);
    caption->shrinkToFit({plate->size().width - 2 * textInset, 0});
    PanelTexts::addLabelOutline(caption);
    return plate->add(caption, plate->middle() + Vec2{0, textRise});
}
