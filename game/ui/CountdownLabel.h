// A label that shows the time left until a moment of the wall clock, and so is right after the app was away too.
//
//     add(CountdownLabel::create(scaled(24)), place)->runUntil(endTime, [this] { close(); });
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/text/Label.h"
#include "game/EngineNames.h"
#include "game/ui/NumberTexts.h"

class CountdownLabel : public Label {
public:
    using Format = std::function<std::string(int secondsLeft)>;  // gives the text in the player's language

    // Bold and centred, like the labels of PanelTexts.
    static CountdownLabel* create(float size, Format format = NumberTexts::getProgressTimeString);

    // Replaces a running countdown. `over` is called once when no time is left, but never inside this call.
    void runUntil(std::int64_t endTime, std::function<void()> over = {});
    void stop();
    int secondsLeft() const;  // never negative

private:
    void show();
    void tick(float);

    Format format;
    std::function<void()> whenOver;
    std::int64_t end = 0;
    int shownSeconds = -1;
};
