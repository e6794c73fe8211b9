#include "engine/widget/TextField.h"

#include <algorithm>

namespace engine {

namespace {

constexpr std::uint8_t placeholderOpacity = 140;
constexpr const char* cursor = "|";

WeakPtr<TextField> fieldWithKeyboard;

}  // namespace

TextField::TextField() {
    setAnchor(0.5f, 0.5f);
}

TextField* TextField::create(std::string_view placeholder, std::string_view font, float size) {
    return make<TextField>(placeholder, font, size);
}

bool TextField::init(std::string_view hint, std::string_view font, float size) {
    placeholder = hint;
    Label* line = Label::create(placeholder, font, size);
    addChild(line);
    label = line;
    showText();

    const auto touchEnded = [this](Touch* touch, engine::Event*) {
        if (isHit(touch->location())) openKeyboard();
    };
    addTouchListener({.began = [this](Touch* touch, engine::Event*) { return isHit(touch->location()); },
                      .ended = touchEnded,
                      .hit = [this](Vec2 world) { return isHit(world) ? this : nullptr; },
                      .lasting = true});
    return true;
}

bool TextField::isHit(Vec2 world) const {
    return touchEnabled && visibleInTree() && covers(world);
}

void TextField::setText(std::string_view text) {
    content = text;
    unfinished = 0;
    showText();
}

void TextField::setTextColor(Color4B color) {
    ink = color;
    showText();
}

TextField* TextField::focused() {
    return fieldWithKeyboard.get();
}

void TextField::openKeyboard() {
    if (!isInScene() || fieldWithKeyboard == this) return;
    if (const RefPtr<TextField> former = fieldWithKeyboard.get()) former->closeKeyboard();
    fieldWithKeyboard = this;
    showText();
    notify(Event::attached);
}

void TextField::closeKeyboard() {
    if (!(fieldWithKeyboard == this)) return;
    fieldWithKeyboard = nullptr;
    unfinished = 0;
    showText();
    notify(Event::detached);
}

void TextField::onExit() {
    if (!(fieldWithKeyboard == this)) return;
    fieldWithKeyboard = nullptr;
    unfinished = 0;
    showText();
}

void TextField::type(std::string_view utf8) {
    compose(utf8);
    unfinished = 0;
}

// A single line: newlines and other control characters are skipped.
void TextField::compose(std::string_view utf8) {
    const std::string before = content;
    const std::size_t finished = content.size() - unfinished;
    content.resize(finished);
    std::copy_if(utf8.begin(), utf8.end(), std::back_inserter(content),
                 [](char c) { return static_cast<unsigned char>(c) >= 0x20 && c != 0x7f; });
    unfinished = content.size() - finished;
    if (content == before) return;
    showText();
    notify(Event::inserted);
}

void TextField::deleteBackward() {
    if (content.empty()) return;
    unfinished = 0;
    const auto continues = [](char c) { return (static_cast<unsigned char>(c) & 0xc0) == 0x80; };
    while (content.size() > 1 && continues(content.back())) content.pop_back();
    content.pop_back();
    showText();
    notify(Event::deleted);
}

void TextField::notify(Event event) {
    if (const auto function = callback) function(this, event);
}

void TextField::showText() {
    const bool typing = fieldWithKeyboard == this, showsPlaceholder = content.empty() && !typing;
    label->setText(showsPlaceholder ? placeholder : typing ? content + cursor : content);
    label->setTextColor(ink);
    label->setOpacity(showsPlaceholder ? placeholderOpacity : 255);
    setSize(label->size());
    label->setPosition(middle());
}

}  // namespace engine
