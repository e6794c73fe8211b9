// The seconds of a duration text: "1d 2h 3m 4s". A part with another unit counts nothing.
#pragma once

#include <string_view>

int durationSeconds(std::string_view duration);
