// One line that the player types. The keyboard belongs to the field that opened it.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/Node.h"
#include "engine/text/Label.h"

namespace engine {

class TextField : public Node {
public:
    enum class Event { attached = 0, detached = 1, inserted = 2, deleted = 3 };  // keyboard and text

    TextField();
    static TextField* create(std::string_view placeholder, std::string_view font, float size);
    using Node::init;
    virtual bool init(std::string_view placeholder, std::string_view font, float size);

    const std::string& text() const { return content; }
    void setText(std::string_view text);
    void setTextColor(Color4B color);
    void openKeyboard();
    void closeKeyboard();  // harmless after the field has left the scene
    void setCallback(std::function<void(TextField*, Event)> onEvent) { callback = std::move(onEvent); }

    // The platform's side: the field that has the keyboard, or null; text and deletions for it.
    static TextField* focused();
    void type(std::string_view utf8);
    void deleteBackward();
    void onExit() override;

private:
    void showText();
    WeakPtr<Label> label;
    std::string content, placeholder;
    std::function<void(TextField*, Event)> callback;
    Color4B ink;
};

}  // namespace engine
