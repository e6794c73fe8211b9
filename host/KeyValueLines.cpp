#include "host/KeyValueLines.h"

#include <sstream>

#include "engine/files/Files.h"

namespace host {

namespace {

std::string trimmed(const std::string& text) {
    constexpr const char* blanks = " \t\r";
    const std::size_t first = text.find_first_not_of(blanks);
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(blanks) - first + 1);
}

}  // namespace

KeyValues readKeyValueLines(std::string_view path) {
    KeyValues values;
    std::istringstream lines(engine::Files::readText(path));
    for (std::string line; std::getline(lines, line);) {
        const std::size_t equals = line.find('=');
        if (equals == std::string::npos || trimmed(line).starts_with('#')) continue;
        values[trimmed(line.substr(0, equals))] = trimmed(line.substr(equals + 1));
    }
    return values;
}

}  // namespace host
