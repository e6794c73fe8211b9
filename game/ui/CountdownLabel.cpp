#include "game/ui/CountdownLabel.h"

#include <algorithm>
#include <limits>
#include <utility>

#include "engine/core/Clock.h"
#include "game/app/Constants.h"
#include "game/ui/PanelTexts.h"

CountdownLabel* CountdownLabel::create(float size, Format format) {
    auto* label = make<CountdownLabel>("", fontsPath + PanelTexts::getFontName(true), size);
    label->setAlignment(HAlign::center, VAlign::center);
    label->format = std::move(format);
    return label;
}

void CountdownLabel::runUntil(std::int64_t endTime, std::function<void()> over) {
    // The end time may come from a 32-bit stamp that has overflowed: use the nearest matching time.
    const std::int64_t now = WallClock::now();
    end = now + static_cast<std::int32_t>(endTime - now);
    whenFinished = std::move(over);
    show();
    schedule(&CountdownLabel::tick);
}

void CountdownLabel::stop() {
    unschedule(&CountdownLabel::tick);
}

int CountdownLabel::secondsLeft() const {
    return static_cast<int>(
        std::clamp<std::int64_t>(end - WallClock::now(), 0, std::numeric_limits<int>::max()));
}

void CountdownLabel::show() {
    shownSeconds = secondsLeft();
    setText(format(shownSeconds));
}

void CountdownLabel::tick(float) {
    if (secondsLeft() != shownSeconds) show();
    if (shownSeconds > 0) return;
    stop();
    if (const auto over = std::exchange(whenFinished, {})) over();
}
