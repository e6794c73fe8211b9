// A label that counts down to a wall-clock time, so it stays correct while the app is in the background.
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
    using Format = std::function<std::string(int secondsLeft)>;  // returns the translated text

    // Bold and centred, like labels created by PanelTexts.
    static CountdownLabel* create(float size, Format format = NumberTexts::getProgressTimeString);

    // Replaces a running countdown. `over` is called once when the time is up, but never during this call.
    void runUntil(std::int64_t endTime, std::function<void()> over = {});
    void stop();
    int secondsLeft() const;  // never negative

private:
    void show();
    void tick(float);

    Format format;
    std::function<void()> whenFinished;
    std::int64_t end = 0;
    int shownSeconds = -1;
};
