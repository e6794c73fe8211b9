#include "game/arcade/slots/SpinStock.h"

#include <algorithm>
#include <charconv>
#include <optional>

#include "engine/files/Settings.h"
#include "game/EngineNames.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/Trade.h"
#include "game/ui/NumberTexts.h"

namespace {

constexpr int maxExtraSpins = 1'000'000;

std::optional<int> wholeNumber(const std::string& text) {
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc{} || end != text.data() + text.size()) return std::nullopt;
    return number;
}

// "01:02:05", "09:59", or "45s" in the last minute.
std::string timeFormatter(int seconds) {
    const std::string clock = NumberTexts::getShortClockTimeString(seconds);
    return seconds < 60 ? localized("%@s", clock.substr(clock.find(':') + 1)) : clock;
}

}  // namespace

void SpinStock::load() {
    *this = SpinStock(rules);
    const auto pieces = componentsSeparatedByString(Settings::getText(rules.storageKey), "_");
    if (pieces.size() != 3 ||
        !std::ranges::all_of(pieces, [](const auto& piece) { return wholeNumber(piece).has_value(); }))
        return;
    stamp = *wholeNumber(pieces[0]);
    const int away = secondsSince(stamp),
              periods = rules.refillInterval > 0 ? away / rules.refillInterval : 0;
    stamp = nowMinus(away);  // corrects a stamp in the future, if the clock was set back
    spinCount = std::min(std::clamp(*wholeNumber(pieces[1]), 0, rules.maxSpins) + periods, rules.maxSpins);
    extraSpinCount = std::clamp(*wholeNumber(pieces[2]), 0, maxExtraSpins);
    refillFromExtraSpins();
    if (spinCount == rules.maxSpins) return;
    stamp = nowMinus(away - periods * rules.refillInterval);
    save();
}

bool SpinStock::isPeriodOver() const {
    return secondsSince(stamp) > rules.refillInterval;
}

void SpinStock::refillIfDue() {
    if (spinCount == rules.maxSpins || !isPeriodOver()) return;
    // Periods before the last one passed while the game was in the background. Each gives one spin.
    const int missed = rules.refillInterval > 0 ? secondsSince(stamp) / rules.refillInterval - 1 : 0;
    spinCount = std::min(spinCount + std::max(missed, 0) + rules.refillAmount, rules.maxSpins);
    save();
}

void SpinStock::spend() {
    Trade::change(*this);
    if (extraSpinCount > 0)
        --extraSpinCount;
    else
        spinCount = std::max(0, spinCount - 1);
    save();
}

void SpinStock::add(int spins) {
    Trade::change(*this);
    extraSpinCount += spins;
    refillFromExtraSpins();
    save();
}

void SpinStock::refillFromExtraSpins() {
    const int moved = std::min(extraSpinCount, rules.maxSpins - spinCount);
    spinCount += moved;
    extraSpinCount -= moved;
}

// A period begins when the first spin is spent; spending more doesn't restart it.
void SpinStock::save() {
    if (stamp == 0 || (spinCount < rules.maxSpins && isPeriodOver())) stamp = getTime();
    Settings::setText(rules.storageKey, std::to_string(stamp) + "_" + std::to_string(spinCount) + "_" +
                                            std::to_string(extraSpinCount));
}

std::string SpinStock::getRemainingTimeLabel() const {
    if (extraSpinCount > 0) return localized("+%@ extra spins", extraSpinCount);
    if (spinCount == rules.maxSpins) return localized("Full");
    return localized(
        rules.refillLine, rules.refillAmount,
        timeFormatter(isPeriodOver() ? rules.refillInterval : secondsLeftOf(rules.refillInterval, stamp)));
}
