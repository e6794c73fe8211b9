// A button for scrolling lists and table cells. It lets touches through, so that a finger on the button can
// scroll the list; such a touch doesn't press the button. Only one ScrollableButton can be pressed at a time
// in the whole game.
//
// Anchored at the centre of its picture.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class ScrollableButton : public Node {
public:
    enum class State { normal = 0, pressed = 1 };

    // With the same picture for both states, the button and its children darken while pressed.
    static ScrollableButton* create(std::string_view picture);
    static ScrollableButton* create(std::string_view normal, std::string_view pressed);
    static ScrollableButton* create(std::string_view picture, std::string_view title, float fontSize);
    static ScrollableButton* create(std::string_view normal, std::string_view pressed, std::string_view title,
                                    float fontSize);
    static ScrollableButton* create(Sprite* picture);
    static ScrollableButton* create(Sprite* normal, Sprite* pressed);
    bool init(Sprite* normal, Sprite* pressed, std::string_view normalFile, std::string_view pressedFile);

    void setCallback(std::function<void(Ref*)> function) { callback = std::move(function); }
    // Makes transparent parts of the picture ignore touches. Only for buttons created from files.
    void enableAlphaDetection() { ignoresTransparentParts = true; }
    void disableAlphaDetection() { ignoresTransparentParts = false; }

    void setImage(std::string_view file, State state);
    Sprite* getImage() const { return shown.get(); }
    void setButtonColor(Color3B color);
    void setButtonColorEnable(Color3B color);  // the pressed state keeps the previous colour

    void onExit() override;

private:
    bool isUnder(Vec2 world) const;
    void show(State state);
    void letGo();
    bool onTouchBegan(Touch* touch);
    void onTouchMoved(Touch* touch);
    void onTouchEnded(Touch* touch);

    RefPtr<Sprite> shown, normalPicture, pressedPicture;
    std::string normalFile;
    std::function<void(Ref*)> callback;
    Color3B normalColor;
    std::optional<Color3B> pressedColor;
    bool hasOnePicture = false, ignoresTransparentParts = false, cancelled = false;
};
