#include "game/ui/DesignCanvas.h"

#include <algorithm>

#include "game/ui/PanelTexts.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size wholeDesign{640, 960};
constexpr float titleRise = 2;  // height of a list button's title above the button's centre

}  // namespace

DesignCanvas& DesignCanvas::addTo(Node& parent, Vec2 origin, int z) {
    DesignCanvas& canvas = within(parent, origin, z);
    canvas.setScale(deviceScale());
    return canvas;
}

DesignCanvas& DesignCanvas::within(Node& parent, Vec2 origin, int z) {
    return *parent.add(make<DesignCanvas>(), origin, z);
}

DesignCanvas& DesignCanvas::fitInto(Node& parent, Size design, Size room, int z) {
    DesignCanvas& canvas = within(parent, room.middle(), z);
    canvas.setSize(design);
    canvas.setAnchor(0.5f, 0.5f);
    canvas.setScale(std::min(room.width / design.width, room.height / design.height));
    return canvas;
}

DesignCanvas& DesignCanvas::fitWholeDesign(Node& panel, int z) {
    return within(fitInto(panel, wholeDesign, panel.size(), z), wholeDesign.middle());
}

Sprite* DesignCanvas::picture(std::string_view file, PicturePlace place) {
    Sprite* sprite = add(Sprite::create(file), place.at);
    if (place.width > 0) fitWidth(*sprite, place.width);
    return sprite;
}

void DesignCanvas::put(Label& label, const TextPlace& place, bool outlined) {
    if (outlined) PanelTexts::addLabelOutline(&label);
    label.setAlignment(place.align, VAlign::center);
    label.setAnchor(place.align == HAlign::left ? 0 : place.align == HAlign::right ? 1 : 0.5f, 0.5f);
    if (place.room.height > 0) label.setBox(place.room);
    label.shrinkToFit(place.room);
    add(&label, place.at);
}

Label* DesignCanvas::text(std::string_view words, const TextPlace& place) {
    return text(PanelTexts::createLabel(words, place.size), place);
}

Label* DesignCanvas::darkText(std::string_view words, const TextPlace& place) {
    Label* label = PanelTexts::createLabel(words, place.size);
    label->setTextColor(parchmentInk);
    put(*label, place, false);
    return label;
}

ProgressBar* DesignCanvas::bar(std::string_view trough, std::string_view fill, Vec2 at, float percentage) {
    picture(trough, {at});
    ProgressBar* progress = add(ProgressBar::create(Sprite::create(fill)), at);
    progress->setBar({0, 0.5f}, {1, 0});
    progress->setPercentage(percentage);
    return progress;
}

ImageItem* DesignCanvas::button(ButtonLook look, std::function<void()> pressed) {
    look.scale = 1;
    look.z = 0;
    return addButton(*this, look, std::move(pressed));
}

ScrollableButton* DesignCanvas::listButton(const ButtonLook& look, std::function<void()> pressed) {
    ScrollableButton* item = add(ScrollableButton::create(look.picture), look.at);
    item->setName(look.name);
    item->setCallback([pressed = std::move(pressed)](Ref*) { pressed(); });
    const float room = item->getImage()->size().width * buttonTitleShare;
    if (!look.title.empty())
        within(*item, {}, 1).text(look.title, {{0, titleRise}, look.titleSize, {room, 0}});
    return item;
}
