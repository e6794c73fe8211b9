#include "game/ui/AlertView.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Scene.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/ui/Buttons.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int alertZ = 1000;
constexpr uint8_t dimOpacity = 127;
constexpr float watchSeconds = 0.2f;
constexpr float titleSize = 34, titleDrop = 40, titleRoom = 370;
constexpr float messageSize = 30, messageMargin = 70, messageHeight = 190, messageRise = 32;
constexpr float buttonDrop = 110, buttonGap = 20, closeInset = 5;
constexpr float captionSize = 32, captionInset = 22, captionRise = 5;  // in the button's points
constexpr float playSignRoom = 50;
constexpr Color4B ribbonOutline{100, 18, 25}, greenOutline{30, 84, 15}, blueOutline{15, 63, 120};

void addCaption(Node& button, std::string_view text, float indent, Color4B outline) {
    Label* label = PanelTexts::createLabel(text, captionSize);
    label->shrinkToFit(
        {button.size().width - indent - 2 * captionInset, button.size().height - captionInset});
    PanelTexts::addLabelOutline(label, outline);
    button.add(label, button.middle() + Vec2{indent / 2, captionRise});
}

}  // namespace

AlertView* AlertView::create(std::string_view title, std::string_view message, Node* owner) {
    return make<AlertView>(title, message, owner);
}

bool AlertView::init(std::string_view titleText, std::string_view messageText, Node* requester) {
    if (!Node::init()) return false;
    const Rect safe = Stage::safeArea();
    const Vec2 middle = safe.size().middle();
    title = titleText;
    message = messageText;
    owner = requester;
    hasOwner = requester != nullptr;
    updateUserInfo("P9AlertView");

    setSize(safe.size());
    setAnchor(0.5f, 0.5f);
    setPosition(middle);
    setScale(popUpScale() / deviceScale());

    ColorLayer* dim = ColorLayer::create({black, dimOpacity}, Stage::windowSize());
    dim->setPosition(-safe.origin());
    addChild(dim);

    background = Sprite::create(imagesStorePath + "bg-sub-window-back.png");
    background->setScale(deviceScale());
    background->setPosition(middle);
    addChild(background.get());
    const Size window = sizeInParent(*background);

    titleLabel = PanelTexts::createLabel(title, scaled(titleSize));
    titleLabel->shrinkToFit({scaled(titleRoom), 0});
    titleLabel->setPosition(middle.x, middle.y + window.height / 2 - scaled(titleDrop));
    PanelTexts::addLabelOutline(titleLabel.get(), ribbonOutline);
    addChild(titleLabel.get());

    messageLabel = PanelTexts::createLabel(message, scaled(messageSize));
    const Size room{window.width - 2 * scaled(messageMargin), scaled(messageHeight)};
    messageLabel->setBox(room);
    messageLabel->shrinkToFit(room);
    messageLabel->setTextColor(parchmentInk);
    messageLabel->setPosition(middle.x, middle.y + scaled(messageRise));
    addChild(messageLabel.get(), 1);

    buttonMenu = Menu::create();
    buttonMenu->setPosition(middle.x, middle.y - scaled(buttonDrop));
    addChild(buttonMenu.get());

    loadCrossButton();
    setName(message);  // distinguishes alerts, so that a double tap doesn't answer the next one too
    addTouchListener({.began = [](Touch*, Event*) { return true; },
                      .ended = [this](Touch* touch, Event*) { onTouchEnded(touch); }});
    return true;
}

AlertView::Answer AlertView::guarded(Answer answer) const {
    return answer && hasOwner ? Answer(whileAlive(owner.get(), std::move(answer))) : answer;
}

ImageItem* AlertView::addAnswerButton(std::string_view picture, Answer answer) {
    ImageItem* button = PanelTexts::createButton(picture);
    button->setScale(deviceScale());
    button->setName("alert-" + std::to_string(buttonCount++));
    closesWithOwner |= hasOwner && answer;
    button->setCallback([this, answer = guarded(std::move(answer))](MenuItem*) {
        PLOMApplicationWrapper::log("title: " + title + " message: " + message, "AlertView");
        if (answer) answer();
        removeFromParent();
    });
    buttonMenu->addChild(button);
    return button;
}

void AlertView::addButtonWithTitle(std::string_view text, Answer answer) {
    addCaption(*addAnswerButton(imagesButtonPath + "btn-alert-view2.png", std::move(answer)), text, 0,
               greenOutline);
}

void AlertView::addAdButtonWithTitle(std::string_view text, Answer answer) {
    addCaption(*addAnswerButton(imagesButtonPath + "btnAd.png", std::move(answer)), text, playSignRoom,
               blueOutline);
}

void AlertView::loadCrossButton() {
    crossButton = addButton(*this, {.name = "close", .picture = buttonPath + "btn-cross-normal.png"},
                            [this] { crossCallBack(); });
    const Rect window = background->boundingBox();
    const Vec2 inset = sizeInParent(*crossButton).middle() + scaled(closeInset, closeInset);
    crossButton->setPosition(window.x + inset.x, window.top() - inset.y);
}

void AlertView::show() {
    if (buttonCount == 0) addButtonWithTitle("OK");
    if (closesWithOwner) schedule(&AlertView::watchOwner, watchSeconds);
    buttonMenu->alignInRow(scaled(buttonGap));
    float width = -scaled(buttonGap);
    for (const Node* button : buttonMenu->children())
        width += sizeInParent(*button).width + scaled(buttonGap);
    buttonMenu->setScale(
        std::min(1.f, (sizeInParent(*background).width - 2 * scaled(messageMargin)) / width));
    if (parent()) return;
    // Errors at start are shown before the HUD exists.
    if (GameApplication::sharedApplication()->hud) return showOnHud(this, alertZ);
    if (Scene* scene = Stage::runningScene()) scene->addChild(this, alertZ);
}

void AlertView::watchOwner(float) {
    if (!owner || owner->isClosed()) removeFromParent();
}

void AlertView::onClose() {
    if (closeCallback) closeCallback();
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
