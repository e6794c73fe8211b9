// All times that the save holds, in its tables and settings, for a clock that turns out to have been wrong.
#pragma once

#include <cstdint>

namespace SavedStamps {

// Moves those later than `after` back by so many seconds. Among the writes of a trade, and before anything of the save is in
// memory. False when a statement failed.
[[nodiscard]] bool moveBack(std::int64_t after, std::int64_t seconds);

}  // namespace SavedStamps
