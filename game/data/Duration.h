#pragma once

#include <string_view>

// The seconds of a duration text: "1d 2h 3m 4s". A part with another unit counts nothing.
int durationSeconds(std::string_view duration);
