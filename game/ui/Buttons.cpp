#include "game/ui/Buttons.h"

#include <utility>

#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PricePlate.h"

namespace {

constexpr float titleRise = 0.03f;  // share of the picture's height

// Moves down a little while pressed, with its children.
class PushButton : public ImageItem {
public:
    void setPressed(bool on) override {
        if (on == pressed()) return;
        ImageItem::setPressed(on);
        if (parent()) parent()->setY(parent()->y() + (on ? -pushDepth : pushDepth));
    }
    void onClose() override {
        if (menu && !menu->isClosed() && menu->children().empty()) menu->removeFromParent();
    }
    WeakPtr<Menu> menu;  // each button has its own menu

private:
    static constexpr float pushDepth = 3;
};

}  // namespace

ImageItem* addButton(Node& parent, const ButtonLook& look, std::function<void()> pressed) {
    auto* button = make<PushButton>(Sprite::create(look.picture), nullptr, nullptr,
                                    [pressed = std::move(pressed)](MenuItem*) {
                                        if (pressed) pressed();
                                    });
    button->setName(look.name);
    button->setScale(look.scale);
    button->setPosition(look.at);
    if (!look.title.empty()) {
        Label* title = PanelTexts::createLabel(look.title, look.titleSize);
        PanelTexts::addLabelOutline(title);
        title->shrinkToFit({button->size().width * buttonTitleShare, button->size().height});
        title->setName("lblTitle");
        button->add(title, button->middle() + Vec2{0, button->size().height * titleRise}, 1);
    }
    button->menu = parent.add(Menu::create({button}), {}, look.z);
    return button;
}

ImageItem* addPriceButton(Node& parent, ButtonLook look, const ResourceList& price,
                          std::function<void()> pressed) {
    if (look.picture.empty()) look.picture = pricePlatePicture(price);
    const std::string textWhenFree = std::exchange(look.title, {});
    ImageItem* button = addButton(parent, look, std::move(pressed));
    writePrice(*button, price, textWhenFree, look.titleSize);
    return button;
}
