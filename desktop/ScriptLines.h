// The lines of a script that are still to be played: those that were put in front, then those of a file or pipe, each
// read only when its turn has come. They outlive the process, so that a script can go on after the game was killed.
#pragma once

#include <deque>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class ScriptLines {
public:
    struct Line {
        std::string origin;  // "line 3"
        std::string text;
    };
    // `prefix` stands before each origin.
    static std::vector<Line> split(std::string_view text, const std::string& prefix = {});

    ScriptLines() = default;
    ~ScriptLines();
    ScriptLines(const ScriptLines&) = delete;
    ScriptLines& operator=(const ScriptLines&) = delete;

    // "-" is the standard input. In a process that goOnInNewProcess has made, it goes on where the old one stopped.
    bool open(const std::string& path);
    const std::string& path() const { return file; }  // empty without one
    std::optional<Line> next();
    void putInFront(const std::vector<Line>& lines);

    // Replaces this process by a new one with these arguments; nothing is tidied up or written. Returns only when it failed.
    void goOnInNewProcess(char** arguments) const;

private:
    std::deque<Line> front;
    std::string file;
    int source = -1;
    int linesRead = 0;
};
