#include "game/ui/PaymentGuard.h"

namespace {

constexpr float readingSeconds = 1, longestSeconds = 2;
constexpr const char *timer = "paymentGuard", *lastTimer = "paymentGuardAtLast";

void endProtection(Node& button) {
    button.unschedule(timer);
    button.unschedule(lastTimer);
    button.setColor(white);
}

void wait(Node& button, const char* until, float seconds) {
    button.scheduleOnce(until, [&button](float) { endProtection(button); }, seconds);
}

}  // namespace

void PaymentGuard::protect(Node& button) {
    button.setTintsChildren(true);
    button.setColor(standardGrey);
    wait(button, timer, readingSeconds);
    wait(button, lastTimer, longestSeconds);
}

bool PaymentGuard::allows(Node& button) {
    if (!button.isScheduled(timer)) return true;
    wait(button, timer, readingSeconds);
    return false;
}
