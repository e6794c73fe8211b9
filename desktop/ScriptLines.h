// The remaining lines of a script: queued ones first, then those of a file or pipe, each read only when
// needed. The remaining lines can be passed to a new process, so that a script continues after the game was
// restarted or killed.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class ScriptLines {
public:
    struct Line {
        std::string origin;  // such as "line 3"
        std::string text;
    };
    // `prefix` is put before each origin.
    static std::vector<Line> split(std::string_view text, const std::string& prefix = {});

    ScriptLines() = default;
    ~ScriptLines();
    ScriptLines(const ScriptLines&) = delete;
    ScriptLines& operator=(const ScriptLines&) = delete;

    // "-" means standard input. After restartProcess, reading continues where the old process stopped.
    bool open(const std::string& path);
    const std::string& path() const { return file; }  // empty when none is open
    std::optional<Line> next();
    void putInFront(const std::vector<Line>& lines);

    // Replaces this process by a new one with these arguments, without any clean-up. Returns only on failure.
    void restartProcess(char** arguments) const;

private:
    std::deque<Line> queued;
    std::string file;
    int source = -1;  // descriptor of the file or pipe
    int linesRead = 0;
};
