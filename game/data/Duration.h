// Converts a duration text such as "1d 2h 3m 4s" to seconds. Ignores parts with other units.
#pragma once

#include <string_view>

int durationSeconds(std::string_view duration);
