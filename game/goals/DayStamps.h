// Arithmetic on time stamps for the daily rewards, whose rules must tell a clock that was set back from one that stands.
// It stays right when the stamps run over in 2038.
#pragma once

#include <cstdint>

#include "game/app/Times.h"

namespace DayStamps {

inline constexpr int daySeconds = 86400;

inline int after(int stamp, int seconds) {
    return static_cast<int>(std::int64_t{stamp} + seconds);
}

// Negative once the stamp has passed.
inline int secondsUntil(int stamp) {
    return static_cast<int>(std::int64_t{stamp} - getTime());
}

}  // namespace DayStamps
