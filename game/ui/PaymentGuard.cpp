#include "game/ui/PaymentGuard.h"

namespace {

constexpr float readingSeconds = 2, longestSeconds = 3;
constexpr const char *timer = "paymentGuard", *latestEndTimer = "paymentGuardAtLast";

void endProtection(Node& button) {
    button.unschedule(timer);
    button.unschedule(latestEndTimer);
    button.setColor(white);
}

void endProtectionAfter(Node& button, const char* timerName, float seconds) {
    button.scheduleOnce(timerName, [&button](float) { endProtection(button); }, seconds);
}

}  // namespace

void PaymentGuard::protect(Node& button) {
    button.setTintsChildren(true);
    button.setColor(standardGrey);
    endProtectionAfter(button, timer, readingSeconds);
    endProtectionAfter(button, latestEndTimer, longestSeconds);
}

bool PaymentGuard::allows(Node& button) {
    if (!button.isScheduled(timer)) return true;
    button.setColor(standardGrey);  // a list button becomes white when the finger is lifted
    endProtectionAfter(button, timer, readingSeconds);
    return false;
}
