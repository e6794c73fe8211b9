#include "game/park/PLOMMenu.h"

#include <algorithm>
#include <map>

#include "engine/app/Stage.h"
#include "engine/draw/Textures.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Texts.h"
#include "game/park/GameHud.h"
#include "game/ui/Capitals.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr float barY = 260, gap = 5, rowStep = 115;  // rowStep: a button including the gap
constexpr float sideInset = 20;
constexpr float captionSize = 20, captionDrop = 40, captionWidth = 98;  // in the button's own points

WeakPtr<PLOMMenu> shownMenu;

}  // namespace

PLOMMenu* PLOMMenu::create(const std::vector<PLOMButtonItem>& items,
                           Delegate<ButtonCallBackDelegate> delegate) {
    if (shownMenu) shownMenu->removeMenu();
    shownMenu = make<PLOMMenu>(items, delegate);
    GameHud* hud = GameHud::current();
    if (shownMenu && hud) hud->addChild(shownMenu.get(), 0);
    return shownMenu.get();
}

PLOMMenu* PLOMMenu::sharedManager() {
    return shownMenu.get();
}

bool PLOMMenu::init(const std::vector<PLOMButtonItem>& items, Delegate<ButtonCallBackDelegate> delegate) {
    if (!Node::init()) return false;
    const float safe = Stage::safeArea().width;
    // Large habitats have more buttons than fit in a row.
    const float width = static_cast<float>(items.size()) * rowStep,
                room = safe / deviceScale() - 2 * sideInset;
    barScale = std::min(1.f, room / std::max(width, 1.f));
    Menu* menu = Menu::create();
    menu->setScale(barScale);
    for (const PLOMButtonItem& item : items) {
        ImageItem* button = PanelTexts::createButton(item.imageName + ".png");
        button->setScale(deviceScale());
        button->setName(item.actionName);
        button->setCallback([delegate](MenuItem* sender) {
            if (const auto receiver = delegate.lock()) receiver->menuCallBack(sender);
        });
        menu->addChild(button);
        buttons.emplace_back(button);
        setButtonName(button, getStaticName(item.actionName));
        loadBackgroundImage(button, item);
    }
    menu->setPosition(safe / 2, scaled(barY));
    menu->alignInRow(scaled(gap));
    addChild(menu);
    return true;
}

void PLOMMenu::removeMenu() {
    removeFromParentAndCleanup(true);
    if (shownMenu == this) shownMenu = nullptr;
}

ImageItem* PLOMMenu::getButtonAtIndex(int index) const {
    return index >= 0 && index < static_cast<int>(buttons.size()) ? buttons[index].get() : nullptr;
}

void PLOMMenu::setButtonName(int index, std::string_view caption) {
    if (ImageItem* button = getButtonAtIndex(index)) setButtonName(button, caption);
}

void PLOMMenu::setButtonName(ImageItem* button, std::string_view caption) const {
    constexpr const char* name = "lblButtonName";
    const std::string text = inCapitals(localized(caption));
    if (auto* label = button->child<Label>(name)) return label->setText(text);
    Label* label = PanelTexts::createLabel(text, captionSize / barScale);
    label->shrinkToFit({captionWidth, 0});
    label->setPosition(button->middle() - Vec2{0, captionDrop});
    button->addChild(label, 0, name);
}

void PLOMMenu::loadBackgroundImage(ImageItem* button, const PLOMButtonItem& item) {
    Sprite* background =
        Sprite::create(Textures::load(buttonPath + "btn-bg.png"),
                       getRectForPngImage(item.backgroundImage, buttonPath + "btn-bg.plist"));
    background->setPosition(button->middle());
    button->addChild(background, -1, "imgBackground");
}

std::string_view PLOMMenu::getStaticName(std::string_view actionName) {
    static const std::map<std::string_view, std::string_view> captions = {
        {"set", "OK"},
        {"move", "MOVE"},
        {"colosseum", "BATTLE"},
        {"reset", "CANCEL"},
        {"food-grow", "FOOD"},
        {"breed-cross", "BREED"},
        {"outer-decor-remove", "REMOVE"},
        {"fusion", "FUSION"},
        {"inventroy-place", "PLACE"},
        {"collect-coin", "COLLECT"},
        {"info", "INFO"},
    };
    const auto found = captions.find(actionName);
    return found == captions.end() ? "" : found->second;
}
