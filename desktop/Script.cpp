#include "desktop/Script.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <regex>
#include <sstream>

#include "desktop/ScreenSearch.h"
#include "desktop/ScriptCommands.h"
#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"

using Line = ScriptLines::Line;
using Error = Player::Error;

namespace {

std::string_view nameOf(const ScriptCommand& command) {
    return command.form.substr(0, command.form.find(' '));
}

// Assigns the words of a line to the parameters of a command's form. Empty when they don't fit.
std::optional<std::vector<ScriptWords>> assignParameters(std::string_view form, const ScriptWords& words) {
    std::vector<ScriptWords> values;
    auto word = words.begin() + 1;
    std::istringstream parameters{std::string(form)};
    std::string parameter;
    for (parameters >> parameter; parameters >> parameter;) {
        if (word == words.end()) return std::nullopt;
        const bool isPair = word + 1 != words.end() && word[0].coordinate(1) && word[1].coordinate(1);
        const int count = parameter == "PLACE" && isPair ? 2 : 1;
        const bool wantsNumber =
            parameter != "PLACE" && std::isupper(static_cast<unsigned char>(parameter[0])) != 0;
        if (wantsNumber && !word->number()) return std::nullopt;
        if (parameter[0] != '\'')
            values.emplace_back(word, word + count);
        else if (!word->is(parameter.substr(1, parameter.size() - 2)))
            return std::nullopt;
        word += count;
    }
    return word == words.end() ? std::optional(values) : std::nullopt;
}

// Returns the point for a PLACE, relative to the window's top left. Empty when no visible node has this name.
std::optional<engine::Vec2> placeOf(const ScriptWords& words) {
    const engine::Size window = engine::Stage::windowSize();
    if (words.size() == 2)
        return engine::Vec2{*words[0].coordinate(window.width), *words[1].coordinate(window.height)};
    const auto world = ScreenSearch::placeOf(words[0].text);
    return world ? std::optional(engine::Vec2{world->x, window.height - world->y}) : std::nullopt;
}

Error run(const ScriptCommand& command, const std::vector<ScriptWords>& values, ScriptCall call) {
    std::istringstream parameters{std::string(command.form.substr(nameOf(command).size()))};
    for (std::string parameter; parameters >> parameter;) {
        if (parameter[0] == '\'') continue;
        const ScriptWords& value = values[call.words.size()];
        const auto place = parameter == "PLACE" ? placeOf(value) : engine::Vec2{};
        if (!place) return "nothing on screen is called \"" + value[0].text + '"';
        call.words.push_back(value[0]);
        call.places.push_back(*place);
    }
    return command.run(call);
}

bool beginsWith(const Line& line, std::string_view keyword) {
    const auto words = wordsOf(line.text);
    const std::size_t first = words && words->size() > 1 && words->front().is("try") ? 1 : 0;
    return words && words->size() > first && words->at(first).is(keyword);
}

}  // namespace

std::string Script::play(std::string_view text, Program& program) {
    ScriptLines all;
    all.putInFront(ScriptLines::split(text));
    return Script(all, program).play();
}

std::string Script::play() {
    while (end == Ending::none && !engine::Stage::ending()) {
        const auto next = lines.next();
        if (!next) break;
        line = *next;
        const auto words = wordsOf(line.text);
        if (words && words->empty()) continue;
        const Error reason = words ? playLine(*words) : "a quote stays open";
        if (program.hasWindow() && engine::Stage::ending()) break;  // closing the window isn't a failure
        if (!reason.empty()) return line.origin + ", " + line.text + ": " + reason;
    }
    return engine::missingAssets();
}

Error Script::playLine(ScriptWords words) {
    const bool mayFail = words.size() > 1 && words[0].is("try");
    if (mayFail) words.erase(words.begin());
    std::string hint;
    for (const ScriptCommand& command : scriptCommands()) {
        if (nameOf(command) != words[0].text) continue;
        const auto values = assignParameters(command.form, words);
        if (!values) {
            hint.append(hint.empty() ? "write " : " or ").append(command.form);
            continue;
        }
#ifndef WYVERN_DEVELOPER
        if (command.kind == ScriptCommand::scene || command.kind == ScriptCommand::environment)
            return "only in developers' builds";
#endif
        const bool needsGame =
            command.kind != ScriptCommand::environment && command.kind != ScriptCommand::steering;
        if (needsGame && !program.hasStarted() && !program.start()) return "the game can't start";
        if (command.kind == ScriptCommand::phone) phoneLines.push_back(line);
        const Error reason = run(command, *values, {*this, player, program});
        return mayFail ? "" : reason;
    }
    std::erase(hint, '\'');
    return hint.empty() ? "there is no command " + words[0].text : hint;
}

Error Script::requestRestart(Ending how, double secondsLater) {
    if (lines.path().empty()) return "only a script from a file or standard input can restart the game";
    end = how;
    lines.putInFront(phoneLines);
    if (!language.empty()) lines.putInFront({{line.origin, "language " + language}});
#ifdef WYVERN_DEVELOPER
    constexpr int seedCount = 1'000'000;
    lines.putInFront(
        {{line.origin, "clock at " + std::to_string(engine::WallClock::preciseNow() + secondsLater)},
         {line.origin, "seed " + std::to_string(engine::Random::system() % seedCount)}});
#else
    if (secondsLater != 0) return "only in developers' builds";
#endif
    return {};
}

// Restarts a running game, because the language can be set only before the start.
Error Script::setLanguage(const std::string& code) {
    language = code;
    if (program.hasStarted()) return requestRestart(Ending::restart, 0);
    program.setLanguage(code);
    return {};
}

Error Script::include(const std::string& file) {
    std::ifstream stream(std::filesystem::path(lines.path()).parent_path() / file);
    if (!stream) return "can't read " + file;
    lines.putInFront(ScriptLines::split(std::string(std::istreambuf_iterator<char>(stream), {}), file + " "));
    return {};
}

Error Script::repeat(int rounds, bool playsBlock) {
    std::vector<Line> block;
    for (int depth = 1; depth > 0;) {
        const auto next = lines.next();
        if (!next) return "its end is missing";
        depth += beginsWith(*next, "repeat") - beginsWith(*next, "end");
        block.push_back(*next);
    }
    if (!playsBlock) return {};
    static const std::regex count(R"((repeat\s+)\S+)");
    const std::string fewerRounds = "$01" + std::to_string(rounds - 1);
    lines.putInFront(block);
    lines.putInFront({{line.origin, std::regex_replace(line.text, count, fewerRounds,
                                                       std::regex_constants::format_first_only)}});
    block.pop_back();
    lines.putInFront(block);
    return {};
}
