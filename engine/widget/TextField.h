// A single line of text input. A tap opens the keyboard, which belongs to the field that opened it last. The
// platform shows the keyboard while focused() isn't null and passes on the typed text.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/scene/Node.h"
#include "engine/text/Label.h"

namespace engine {

class TextField : public Node {
public:
    // The keyboard was opened (attached) or closed, text was inserted or deleted.
    enum class Event { attached = 0, detached = 1, inserted = 2, deleted = 3 };

    TextField();
    static TextField* create(std::string_view placeholder, std::string_view font, float size);
    bool init(std::string_view placeholder, std::string_view font, float size);

    const std::string& text() const { return content; }
    void setText(std::string_view text);  // without a callback
    void setTextColor(Color4B color);
    void setTouchEnabled(bool on) { touchEnabled = on; }
    void openKeyboard();   // only while in the scene
    void closeKeyboard();  // also safe without a keyboard and after the field has left the scene
    void setCallback(std::function<void(TextField*, Event)> onEvent) { callback = std::move(onEvent); }

    // For the platform: the field that has the keyboard, or null; typed text and deletions.
    static TextField* focused();
    void type(std::string_view utf8);
    // Shows an unfinished word at the end, as in Japanese. The next call or typed text replaces it; if the
    // keyboard closes first, it stays.
    void compose(std::string_view utf8);
    void deleteBackward();
    void onExit() override;  // also closes the keyboard, without a callback

private:
    void notify(Event event);
    void showText();
    bool isHit(Vec2 world) const;
    RefPtr<Label> label;
    std::string content, placeholder;
    std::size_t unfinished = 0;  // length of the unfinished word at the end of the content, in bytes
    std::function<void(TextField*, Event)> callback;
    Color4B ink;
    bool touchEnabled = true;
};

}  // namespace engine
