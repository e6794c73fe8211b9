#include "engine/core/Log.h"

#include <cstdio>
#include <mutex>
#include <set>

namespace engine {
namespace {

struct LogState {
    std::mutex mutex;
    std::set<std::string, std::less<>> seenKeys;
    std::function<void(const std::string&)> output;
    std::string missing;
};

LogState& state() {
    static LogState instance;
    return instance;
}

}  // namespace

std::string formatText(std::string_view pattern, std::initializer_list<std::string> pieces) {
    std::string text;
    auto piece = pieces.begin();
    while (piece != pieces.end()) {
        const std::size_t place = pattern.find("{}");
        if (place == std::string_view::npos) break;
        text.append(pattern.substr(0, place)).append(*piece++);
        pattern.remove_prefix(place + 2);
    }
    text.append(pattern);
    for (; piece != pieces.end(); ++piece) text.append(" ").append(*piece);
    return text;
}

void writeLogLine(const std::string& line) {
    std::function<void(const std::string&)> output;
    {
        std::lock_guard lock(state().mutex);
        output = state().output;
    }
    if (output) {
        output(line);
    } else {
        std::fprintf(stderr, "%s\n", line.c_str());
    }
}

bool isFirstLogOf(std::string_view key) {
    std::lock_guard lock(state().mutex);
    if (state().seenKeys.contains(key)) return false;
    state().seenKeys.emplace(key);
    return true;
}

void logMissing(std::string_view kind, std::string_view name) {
    const std::string line = formatText("Missing or broken {}: {}", {std::string(kind), std::string(name)});
    if (!isFirstLogOf(line)) return;
    writeLogLine(line);
    std::lock_guard lock(state().mutex);
    state().missing += (state().missing.empty() ? "" : "; ") + line;
}

std::string missingAssets() {
    std::lock_guard lock(state().mutex);
    return state().missing;
}

void setLogOutput(std::function<void(const std::string& line)> output) {
    std::lock_guard lock(state().mutex);
    state().output = std::move(output);
}

}  // namespace engine
