#include "game/ui/FreshPrice.h"

namespace {

constexpr float readingSeconds = 1;
constexpr const char* timer = "freshPrice";

}  // namespace

void FreshPrice::appearOn(Node& button) {
    button.setPassesLooks(true);
    button.setColor(standardGrey);
    button.scheduleOnce(
        timer, [&button](float) { button.setColor(white); }, readingSeconds);
}

bool FreshPrice::takesPayment(Node& button) {
    if (!button.isScheduled(timer)) return true;
    appearOn(button);
    return false;
}
