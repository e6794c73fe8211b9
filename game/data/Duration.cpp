#include "game/data/Duration.h"

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"

int durationSeconds(std::string_view duration) {
    int seconds = 0;
    for (const std::string& part : componentsSeparatedByString(duration, " ")) {
        const char unit = part.empty() ? ' ' : part.back();
        const int factor = unit == 'd' ? 86400 : unit == 'h' ? 3600 : unit == 'm' ? 60 : unit == 's' ? 1 : 0;
        seconds += engine::toInt(part) * factor;
    }
    return seconds;
}
