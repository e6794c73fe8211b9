#include "game/ui/ResumeAdPanel.h"

#include "engine/app/Stage.h"
#include "engine/scene/ColorLayer.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/Sounds.h"

namespace {

constexpr uint8_t dimOpacity = 127;
constexpr float buttonDrop = 104, buttonGap = 25, captionSize = 24, crossInset = 5;

}  // namespace

ResumeAdPanel* ResumeAdPanel::create(Delegate<ResumeAdPanelDelegate> delegate) {
    return make<ResumeAdPanel>(std::move(delegate));
}

bool ResumeAdPanel::init(Delegate<ResumeAdPanelDelegate> receiver) {
    if (!Node::init()) return false;
    updateUserInfo(typeid(this).name());
    setName("ResumeAdPanel");
    delegate = std::move(receiver);
    const Rect safe = Stage::safeArea();
    setSize(safe.size());
    add(ColorLayer::create({black, dimOpacity}, Stage::windowSize()), -safe.origin());
    background = add(Sprite::create(imagesStorePath + "resume-bg-panel.png"), middle());
    background->setScale(deviceScale());
    buttonMenu = add(Menu::create(), middle() - scaled(0, buttonDrop));
    addButton(imagesButtonPath + "btn-close-video.png", "close-video");
    addButton(imagesButtonPath + "btn-resume-video.png", "resume-video");
    addTouchListener({.began = [](Touch*, Event*) { return true; }});
    return true;
}

ImageItem* ResumeAdPanel::addButton(std::string_view picture, std::string_view buttonName) {
    const int index = static_cast<int>(buttonMenu->children().size());
    ImageItem* button = PanelTexts::createButton(picture);
    button->setName(buttonName);
    button->setScale(deviceScale());
    button->setCallback([this, index](MenuItem*) {
        if (const auto receiver = delegate.lock()) receiver->resumeAdPanelCallBack(questionTag, index);
        removeFromParent();
    });
    buttonMenu->addChild(button);
    buttonMenu->alignInRow(scaled(buttonGap));
    return button;
}

void ResumeAdPanel::addButtonWithTitle(std::string_view title) {
    ImageItem* button = addButton(imagesButtonPath + "btn-alert-view2.png", title);
    Label* caption = button->add(PanelTexts::createLabel(title, captionSize), button->middle());
    caption->shrinkToFit(button->size());
    caption->setOutline(black, 1);
}

void ResumeAdPanel::loadCrossButton(std::string_view picture) {
    ImageItem* button = PanelTexts::createButton(picture);
    button->setName("close");
    button->setScale(deviceScale());
    button->setCallback([this](MenuItem*) {
        playSound("market-cross.mp3");
        removeFromParent();
    });
    const Rect window = background->boundingBox();
    const Vec2 inset = sizeInParent(*button).middle() + scaled(crossInset, crossInset);
    add(Menu::create({button}), {window.origin().x + inset.x, window.top() - inset.y}, 2);
}

void ResumeAdPanel::show() {
    showOnHud(this, PanelZ::overEverything);
}
