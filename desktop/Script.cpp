#include "desktop/Script.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <functional>
#include <iostream>
#include <map>
#include <optional>
#include <sstream>
#include <vector>

#include "desktop/ScreenSearch.h"
#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"

namespace {

struct Word {
    std::string text;
    bool isQuoted = false;  // `tap "360 640"` is a text
};
using Words = std::vector<Word>;

// The words of a line. Quotes keep blanks together; a "#" outside of them begins a comment. Nothing when a quote stays
// open.
std::optional<Words> wordsOf(const std::string& line) {
    constexpr const char* blanks = " \t\r";
    Words words;
    for (size_t i = line.find_first_not_of(blanks); i < line.size(); i = line.find_first_not_of(blanks, i)) {
        if (line[i] == '#') break;
        const bool isQuoted = line[i] == '"';
        if (isQuoted) ++i;
        const size_t end =
            isQuoted ? line.find('"', i) : std::min(line.find_first_of(" \t\r#", i), line.size());
        if (end == std::string::npos) return std::nullopt;
        words.push_back({line.substr(i, end - i), isQuoted});
        i = isQuoted ? end + 1 : end;
    }
    return words;
}

bool isNumber(const Word& word) {
    std::string_view digits = word.text;
    if (digits.starts_with('+')) digits.remove_prefix(1);
    double value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
    return !word.isQuoted && error == std::errc() && end == digits.data() + digits.size() &&
           std::isfinite(value);
}

// A command with what it works on.
struct Call {
    Player& player;
    Program& program;
    Words words;  // after the name

    const std::string& text(size_t index) const { return words[index].text; }
    float number(size_t index) const { return engine::toFloat(text(index)); }
    int whole(size_t index) const { return engine::toInt(text(index)); }
    engine::Vec2 point(size_t index) const { return {number(index), number(index + 1)}; }
};

struct Command {
    const char* form;  // what follows the name: capital words are numbers, the others texts
    std::function<std::string(const Call&)> run;
    bool forDevelopers = false;
};

std::string pressKey(const Call& call) {
    return call.text(0) == "back" ? call.player.backKey() : "the only key is back";
}

std::string setClock(const Call& call) {
    return call.words.size() == 1 ? call.player.moveClock(call.number(0))
                                  : call.player.setClock(call.text(0) + " " + call.text(1));
}

std::string connect(const Call& call) {
    const bool on = call.text(0) == "on";
    if (!on && call.text(0) != "off") return "the connection is on or off";
    call.program.host().setConnected(on);
    return {};
}

std::string setCountry(const Call& call) {
    call.program.host().setCountry(call.text(0));
    return {};
}

std::string clickNotification(const Call& call) {
    const bool isThere = call.program.host().clickNotification(call.whole(0));
    return isThere ? "" : "no notification " + call.text(0) + " waits";
}

std::string setRemoteValue(const Call& call) {
    call.program.host().setRemoteValue(call.text(0), call.text(1));
    call.program.host().fetchRemoteValues();
    return {};
}

std::string printTree(const Call&) {
    std::cout << ScreenSearch::tree() << std::flush;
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

const std::multimap<std::string, Command, std::less<>>& commands() {
    static const std::multimap<std::string, Command, std::less<>> all = {
        {"wait", {"SECONDS", [](const Call& call) { return call.player.wait(call.number(0)); }}},
        {"tap", {"X Y", [](const Call& call) { return call.player.tap(call.point(0)); }}},
        {"tap", {"text", [](const Call& call) { return call.player.tap(call.text(0)); }}},
        {"drag",
         {"X Y X Y SECONDS",
          [](const Call& call) { return call.player.drag(call.point(0), call.point(2), call.number(4)); }}},
        {"pinch",
         {"X Y ZOOM", [](const Call& call) { return call.player.pinch(call.point(0), call.number(2)); }}},
        {"key", {"name", pressKey}},
        {"type", {"text", [](const Call& call) { return call.player.type(call.text(0)); }}},
        {"expect", {"text", [](const Call& call) { return call.player.expect(call.text(0)); }}},
        {"refuse", {"text", [](const Call& call) { return call.player.refuse(call.text(0)); }}},
        {"until",
         {"text SECONDS", [](const Call& call) { return call.player.until(call.text(0), call.number(1)); }}},
        {"shot", {"file", [](const Call& call) { return call.player.shot(call.text(0)); }}},
        {"tree", {"", printTree}},
        {"ad", {"outcome", [](const Call& call) { return call.player.advertisement(call.text(0)); }}},
        {"net", {"state", connect}},
        {"country", {"code", setCountry}},
        {"notification", {"ID", clickNotification}},
        {"remote", {"key value", setRemoteValue}},
        {"background", {"SECONDS", [](const Call& call) { return call.player.leaveFor(call.number(0)); }}},
        {"quit", {"", quit}},
        {"clock", {"SECONDS", setClock, developers}},
        {"clock", {"date time", setClock, developers}},
        {"seed", {"NUMBER", seed, developers}},
        {"open",
         {"PANEL", [](const Call& call) { return call.player.openPanel(call.whole(0)); }, developers}},
        {"give",
         {"RESOURCE AMOUNT", [](const Call& call) { return call.player.give(call.whole(0), call.whole(1)); },
          developers}},
        {"reward",
         {"TYPE AMOUNT", [](const Call& call) { return call.player.reward(call.whole(0), call.whole(1)); },
          developers}},
        {"level",
         {"LEVEL", [](const Call& call) { return call.player.setLevel(call.whole(0)); }, developers}},
    };
    return all;
}

bool fits(const Words& words, const char* form) {
    std::istringstream places(form);
    size_t count = 0;
    for (std::string place; places >> place; ++count) {
        const bool wantsNumber = std::isupper(static_cast<unsigned char>(place[0])) != 0;
        if (count == words.size() || (wantsNumber && !isNumber(words[count]))) return false;
    }
    return count == words.size();
}

std::string playLine(const Words& line, Player& player, Program& program) {
    const std::string& name = line[0].text;
    const auto [first, last] = commands().equal_range(name);
    if (first == last) return "there is no command " + name;
#ifndef WYVERN_DEVELOPER
    if (first->second.forDevelopers) return "only in developers' builds";
#endif
    const Call call{player, program, {line.begin() + 1, line.end()}};
    std::string forms;
    for (auto command = first; command != last; ++command) {
        if (fits(call.words, command->second.form)) return command->second.run(call);
        forms += (forms.empty() ? "write " : " or ") + name + " " + command->second.form;
    }
    return forms;
}

}  // namespace

std::string Script::play(std::string_view script, Program& program) {
    Player player(program);
    std::istringstream lines{std::string(script)};
    std::string line;
    for (int number = 1; std::getline(lines, line) && !engine::Stage::ending(); ++number) {
        const auto words = wordsOf(line);
        if (words && words->empty()) continue;
        const std::string reason = words ? playLine(*words, player, program) : "a quote stays open";
        if (!reason.empty()) return "line " + std::to_string(number) + ", " + line + ": " + reason;
    }
    return "";
}
