#include "game/ui/AlertView.h"

#include "engine/app/Stage.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Scene.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/park/GameHud.h"
#include "game/ui/Buttons.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int hudZ = 1000;
constexpr uint8_t dimOpacity = 127;
constexpr float titleSize = 30, titleHeight = 40, titleDrop = 40;
constexpr float messageSize = 30, messageMargin = 50, messageHeight = 200, messageRise = 20;
constexpr float buttonDrop = 140, buttonGap = 25, closeInset = 5;
constexpr float captionSize = 24;  // inside the button, in its own points
constexpr Vec2 adCaptionOffset{25, 7};

}  // namespace

AlertView* AlertView::create(std::string_view title, std::string_view message, Node* owner) {
    return make<AlertView>(title, message, owner);
}

bool AlertView::init(std::string_view titleText, std::string_view messageText, Node* asker) {
    if (!Node::init()) return false;
    const Rect safe = Stage::safeArea();
    const Vec2 middle = safe.size().middle();
    title = titleText;
    message = messageText;
    owner = asker;
    hasOwner = asker != nullptr;
    updateUserInfo("P9AlertView");

    setSize(safe.size());
    setAnchor(0.5f, 0.5f);
    setPosition(middle);

    ColorLayer* dim = ColorLayer::create({black, dimOpacity}, Stage::windowSize());
    dim->setPosition(-safe.origin());
    addChild(dim);

    background = Sprite::create(imagesStorePath + "bg-sub-window-back.png");
    background->setScale(deviceScale());
    background->setPosition(middle);
    addChild(background.get());
    const Size window = shownSize(*background);

    titleLabel = PanelTexts::createLabel(title, scaled(titleSize));
    titleLabel->setBox({window.width, scaled(titleHeight)});
    titleLabel->setPosition(middle.x, middle.y + window.height / 2 - scaled(titleDrop));
    titleLabel->setOutline(black, 2);
    addChild(titleLabel.get());

    messageLabel = PanelTexts::createLabel(message, scaled(messageSize));
    messageLabel->setBox({window.width - 2 * messageMargin, scaled(messageHeight)});
    messageLabel->setPosition(middle.x, middle.y + scaled(messageRise));
    addChild(messageLabel.get(), 1);

    buttonMenu = Menu::create();
    buttonMenu->setPosition(middle.x, middle.y - scaled(buttonDrop));
    addChild(buttonMenu.get());

    loadCrossButton();
    addTouchListener({.began = [](Touch*, Event*) { return true; },
                      .ended = [this](Touch* touch, Event*) { onTouchEnded(touch); }});
    return true;
}

AlertView::Answer AlertView::guarded(Answer answer) const {
    return answer && hasOwner ? Answer(whileAlive(owner.get(), std::move(answer))) : answer;
}

ImageItem* AlertView::addAnswer(std::string_view picture, Answer answer) {
    ImageItem* button = PanelTexts::createButton(picture);
    button->setScale(deviceScale());
    button->setName("alert-" + std::to_string(buttonCount++));
    button->setCallback([this, answer = guarded(std::move(answer))](MenuItem*) {
        PLOMApplicationWrapper::log("title: " + title + " message: " + message, "AlertView");
        if (answer) answer();
        removeFromParent();
    });
    buttonMenu->addChild(button);
    return button;
}

void AlertView::addButtonWithTitle(std::string_view text, Answer answer) {
    ImageItem* button = addAnswer(imagesButtonPath + "btn-alert-view2.png", std::move(answer));
    Label* label = PanelTexts::createLabel(text, captionSize);
    label->setBox(button->size());
    label->setPosition(button->middle());
    label->setOutline(black, 1);
    button->addChild(label);
}

void AlertView::addAdButtonWithTitle(std::string_view text, Answer answer) {
    ImageItem* button = addAnswer(imagesButtonPath + "btnAd.png", std::move(answer));
    Label* label = PanelTexts::createLabel(text, captionSize);
    label->setBox({button->size().width - 60, 50});
    label->setPosition(button->middle() + adCaptionOffset);
    label->setOutline(black, 2);
    label->setLineHeight(captionSize);
    button->addChild(label);
}

void AlertView::loadCrossButton() {
    crossButton = addButton(*this, {.name = "close", .picture = buttonPath + "btn-cross-normal.png"},
                            [this] { crossCallBack(); });
    const Rect window = background->boundingBox();
    const Vec2 inset = shownSize(*crossButton).middle() + scaled(closeInset, closeInset);
    crossButton->setPosition(window.x + inset.x, window.top() - inset.y);
}

void AlertView::show() {
    if (buttonCount == 0) addButtonWithTitle("OK");
    buttonMenu->alignInRow(scaled(buttonGap));
    if (parent()) return;
    // What goes wrong at the start is told before there is an island.
    if (GameApplication::sharedApplication()->hud) return showOnHud(this, hudZ);
    if (Scene* scene = Stage::runningScene()) scene->addChild(this, hudZ);
}

void AlertView::onClose() {
    if (closed) closed();
}

void AlertView::crossCallBack() {
    playSound("market-cross.mp3");
    removeFromParentAndCleanup(true);
}

void AlertView::onTouchEnded(Touch* touch) {
    if (touch && !background->boundingBox().contains(toNode(touch->location()))) crossCallBack();
}

AlertView* showAlert(std::string_view title, std::string_view message,
                     const std::vector<AlertButton>& buttons, Node* owner) {
    AlertView* alert = AlertView::create(title, message, owner);
    for (const AlertButton& button : buttons) alert->addButtonWithTitle(button.title, button.answer);
    alert->show();
    return alert;
}
