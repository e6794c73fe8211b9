#include "desktop/ScriptLines.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <iostream>
#include <sstream>

namespace {

// The environment variable that passes the open file, the number of lines read and the queued lines (origin
// and text) to the new process.
constexpr const char* restVariable = "WYVERNHOLT_REST_OF_SCRIPT";
constexpr int maxOpenFiles = 1024;

}  // namespace

std::vector<ScriptLines::Line> ScriptLines::split(std::string_view text, const std::string& prefix) {
    std::vector<Line> lines;
    std::istringstream stream{std::string(text)};
    for (std::string line; std::getline(stream, line);)
        lines.push_back({prefix + "line " + std::to_string(lines.size() + 1), line});
    return lines;
}

ScriptLines::~ScriptLines() {
    if (source >= 0) close(source);
}

bool ScriptLines::open(const std::string& path) {
    file = path;
    if (const char* rest = std::getenv(restVariable)) {
        std::istringstream stream(rest);
        (stream >> source >> linesRead).ignore();
        for (Line line; std::getline(stream, line.origin) && std::getline(stream, line.text);)
            queued.push_back(line);
        unsetenv(restVariable);
    } else {
        source = path == "-" ? dup(STDIN_FILENO) : ::open(path.c_str(), O_RDONLY);
    }
    return source >= 0;
}

// Reads byte by byte, because the next process couldn't read text that this one has buffered.
std::optional<ScriptLines::Line> ScriptLines::next() {
    if (!queued.empty()) {
        Line line = std::move(queued.front());
        queued.pop_front();
        return line;
    }
    if (source < 0) return std::nullopt;
    std::string text;
    for (char byte = 0;;) {
        const ssize_t count = read(source, &byte, 1);
        if (count < 0 && errno == EINTR) continue;
        if (count <= 0 && text.empty()) return std::nullopt;
        if (count <= 0 || byte == '\n') return Line{"line " + std::to_string(++linesRead), text};
        text += byte;
    }
}

void ScriptLines::putInFront(const std::vector<Line>& lines) {
    queued.insert(queued.begin(), lines.begin(), lines.end());
}

void ScriptLines::restartProcess(char** arguments) const {
    std::string rest = std::to_string(source) + " " + std::to_string(linesRead) + "\n";
    for (const Line& line : queued) rest += line.origin + "\n" + line.text + "\n";
    setenv(restVariable, rest.c_str(), 1);
    // Makes execv close all other files, which also releases locks, as if the process had died.
    for (int each = STDERR_FILENO + 1; each < maxOpenFiles; ++each)
        fcntl(each, F_SETFD, each == source ? 0 : FD_CLOEXEC);
    std::cout.flush();
    execv("/proc/self/exe", arguments);
}
