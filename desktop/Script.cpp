#include "desktop/Script.h"

#include <functional>
#include <iostream>
#include <map>
#include <sstream>
#include <vector>

#include "desktop/ScreenSearch.h"
#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"

namespace {

using Words = std::vector<std::string>;

// Where a word was quoted, its first character says so: `tap "360 640"` is a text.
constexpr char quoteMark = '"';

// The words of a line. Quotes keep blanks together; a "#" outside of them begins a comment.
Words wordsOf(const std::string& line) {
    Words words;
    for (size_t i = 0; i < line.size();) {
        if (line[i] == ' ' || line[i] == '\t' || line[i] == '\r') {
            ++i;
        } else if (line[i] == '#') {
            break;
        } else if (line[i] == quoteMark) {
            const size_t end = std::min(line.find(quoteMark, i + 1), line.size());
            words.push_back(line.substr(i, end - i));
            i = end + 1;
        } else {
            const size_t end = std::min(line.find_first_of(" \t\r#", i), line.size());
            words.push_back(line.substr(i, end - i));
            i = end;
        }
    }
    return words;
}

// A command with what it works on.
struct Call {
    Player& player;
    Program& program;
    Words words;  // after the name

    bool isQuoted(size_t index) const { return words[index].starts_with(quoteMark); }
    std::string text(size_t index) const { return isQuoted(index) ? words[index].substr(1) : words[index]; }
    float number(size_t index) const { return engine::toFloat(words[index]); }
    int whole(size_t index) const { return engine::toInt(words[index]); }
    engine::Vec2 point(size_t index) const { return {number(index), number(index + 1)}; }
};

struct Command {
    size_t leastWords;
    std::function<std::string(const Call&)> run;
    bool forDevelopers = false;
};

std::string tap(const Call& call) {
    const bool isPoint = call.words.size() > 1 && !call.isQuoted(0);
    return isPoint ? call.player.tap(call.point(0)) : call.player.tap(call.text(0));
}

std::string pressKey(const Call& call) {
    return call.text(0) == "back" ? call.player.backKey() : "the only key is back";
}

std::string printTree(const Call&) {
    std::cout << ScreenSearch::tree() << std::flush;
    return {};
}

std::string setClock(const Call& call) {
    const std::string first = call.text(0);
    if (first.starts_with('+') || first.starts_with('-')) return call.player.moveClock(call.number(0));
    return call.player.setClock(first + (call.words.size() > 1 ? " " + call.text(1) : ""));
}

std::string connect(const Call& call) {
    call.program.host().setConnected(call.text(0) != "off");
    return {};
}

std::string setRemoteValue(const Call& call) {
    call.program.host().setRemoteValue(call.text(0), call.text(1));
    call.program.host().fetchRemoteValues();
    return {};
}

std::string seed(const Call& call) {
    engine::Random::seed(call.whole(0));
    return {};
}

std::string quit(const Call&) {
    engine::Stage::end();
    return {};
}

constexpr bool developers = true;

const std::map<std::string, Command, std::less<>>& commands() {
    static const std::map<std::string, Command, std::less<>> all = {
        {"wait", {1, [](const Call& call) { return call.player.wait(call.number(0)); }}},
        {"tap", {1, tap}},
        {"drag",
         {5,
          [](const Call& call) { return call.player.drag(call.point(0), call.point(2), call.number(4)); }}},
        {"pinch", {3, [](const Call& call) { return call.player.pinch(call.point(0), call.number(2)); }}},
        {"key", {1, pressKey}},
        {"type", {1, [](const Call& call) { return call.player.type(call.text(0)); }}},
        {"expect", {1, [](const Call& call) { return call.player.expect(call.text(0)); }}},
        {"refuse", {1, [](const Call& call) { return call.player.refuse(call.text(0)); }}},
        {"until", {2, [](const Call& call) { return call.player.until(call.text(0), call.number(1)); }}},
        {"shot", {1, [](const Call& call) { return call.player.shot(call.text(0)); }}},
        {"tree", {0, printTree}},
        {"ad", {1, [](const Call& call) { return call.player.advertisement(call.text(0)); }}},
        {"net", {1, connect}},
        {"remote", {2, setRemoteValue}},
        {"background", {1, [](const Call& call) { return call.player.leaveFor(call.number(0)); }}},
        {"quit", {0, quit}},
        {"clock", {1, setClock, developers}},
        {"seed", {1, seed, developers}},
        {"open", {1, [](const Call& call) { return call.player.openPanel(call.whole(0)); }, developers}},
        {"give",
         {2, [](const Call& call) { return call.player.give(call.whole(0), call.whole(1)); }, developers}},
        {"reward",
         {2, [](const Call& call) { return call.player.reward(call.whole(0), call.whole(1)); }, developers}},
        {"level", {1, [](const Call& call) { return call.player.setLevel(call.whole(0)); }, developers}},
    };
    return all;
}

std::string playLine(const Words& words, Player& player, Program& program) {
    const auto found = commands().find(words[0]);
    if (found == commands().end()) return "there is no command " + words[0];
    const Command& command = found->second;
#ifndef WYVERN_DEVELOPER
    if (command.forDevelopers) return "only in developers' builds";
#endif
    const Call call{player, program, {words.begin() + 1, words.end()}};
    if (call.words.size() < command.leastWords) return "something is missing after " + words[0];
    return command.run(call);
}

}  // namespace

std::string Script::play(std::string_view script, Program& program) {
    Player player(program);
    std::istringstream lines{std::string(script)};
    std::string line;
    for (int number = 1; std::getline(lines, line); ++number) {
        const Words words = wordsOf(line);
        if (words.empty()) continue;
        const std::string reason = playLine(words, player, program);
        if (!reason.empty()) return "line " + std::to_string(number) + ", " + line + ": " + reason;
        if (engine::Stage::ending()) break;
    }
    return "";
}
