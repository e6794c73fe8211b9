#include "desktop/ScriptCommands.h"

#include <fstream>
#include <iostream>

#include "desktop/ColouringPlayer.h"
#include "desktop/SceneSetup.h"
#include "desktop/ScreenSearch.h"
#include "desktop/Script.h"
#include "desktop/Tutorial.h"
#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/PanelList.h"
#include "game/data/Databases.h"
#include "game/park/DevelopmentMenus.h"
#include "game/park/GameHud.h"

namespace Settings = engine::Settings;

namespace {

using Call = const ScriptCall&;
using Error = Player::Error;
using Ending = Script::Ending;

constexpr bool shown = true, gone = false;

// A quoted word matches only texts. An unquoted word also matches the names and classes of nodes.
bool isShown(const ScriptWord& word) {
    return ScreenSearch::shows(word.text) ||
           (!word.isQuoted && !word.number() && ScreenSearch::find(word.text));
}

Error check(const ScriptWord& word, bool shouldBeShown) {
    if (isShown(word) == shouldBeShown) return {};
    return (shouldBeShown ? "the screen doesn't show \"" : "the screen shows \"") + word.text + '"';
}

Error waitUntil(Call call, bool shouldBeShown) {
    const bool stillRunning =
        call.program.play(call.number(1), [&] { return isShown(call.words[0]) == shouldBeShown; });
    return stillRunning ? check(call.words[0], shouldBeShown) : "the program has ended";
}

Error waitUntilNodeShows(Call call) {
    call.program.play(call.number(2), [&] { return ScreenSearch::shows(call.text(0), call.text(1)); });
    return call.player.expect(call.text(0), call.text(1));
}

Error repeatUntil(Call call, bool shouldBeShown) {
    const Error notYet = check(call.words[1], shouldBeShown);
    if (notYet.empty() || call.integer(0) > 0) return call.script.repeat(call.integer(0), !notYet.empty());
    call.script.repeat(0, false);  // skips the block, because after "try" the script continues
    return notYet;
}

Error compare(const std::string& value, const std::string& pattern) {
    return ScreenSearch::matches(value, pattern) ? "" : "it is \"" + value + '"';
}

// Compares the query's result, the first column of all rows joined with commas, with a pattern.
Error checkSave(Call call) {
    Statement question(Databases::save, call.text(0));
    std::string answer, cell;
    for (const char* comma = ""; question.next(); comma = ",") {
        question.read(0, cell);
        answer += comma + cell;
    }
    return question.run() ? compare(answer, call.text(1)) : "the save can't answer that";
}

Error changeSave(Call call) {
    return Databases::save.run(call.text(0)) ? "" : Databases::save.lastError();
}

void setSetting(Call call) {
    if (call.text(1) == std::to_string(call.integer(1)))
        Settings::setInt(call.text(0), call.integer(1));
    else
        Settings::setText(call.text(0), call.text(1));
}

Error checkHostLog(Call call) {
    std::ifstream log(engine::Files::writableFolder() + "host.log");
    int count = 0;
    for (std::string line; std::getline(log, line);)
        count += ScreenSearch::matches(line, "*" + call.text(0) + "*");
    const bool isExpected = call.words.size() == 1 ? count > 0 : count == call.integer(1);
    return isExpected ? "" : "host.log has " + std::to_string(count) + " such lines";
}

Error clickNotification(Call call) {
    const bool isThere = call.program.host().clickNotification(call.integer(0));
    return isThere ? "" : "no notification " + call.text(0) + " waits";
}

void setRemoteValue(Call call) {
    call.program.host().setRemoteValue(call.text(0), call.text(1));
    call.program.host().fetchRemoteValues();
}

void printPanels(Call) {
    for (const PanelEntry& entry : allPanels()) std::cout << entry.name << "\n";
    std::cout << std::endl;
}

engine::Vec2 offset(Call call) {
    return {call.number(0), call.number(1)};
}

}  // namespace

int ScriptCall::integer(std::size_t index) const {
    return engine::toInt(text(index));
}

const std::vector<ScriptCommand>& scriptCommands() {
    using enum ScriptCommand::Kind;
    // clang-format off
    static const std::vector<ScriptCommand> all = {
        {playing, "wait SECONDS",              [](Call c) { return c.player.wait(c.number(0)); }},
        {playing, "island",                    [](Call c) { return c.player.waitForIsland(); }},
        {playing, "until 'gone' text SECONDS", [](Call c) { return waitUntil(c, gone); }},
        {playing, "until text SECONDS",        [](Call c) { return waitUntil(c, shown); }},
        {playing, "until name text SECONDS",   waitUntilNodeShows},

        {playing, "tap PLACE",                 [](Call c) { return c.player.tap(c.place(0)); }},
        {playing, "hold PLACE SECONDS",        [](Call c) { return c.player.hold(c.place(0), c.number(1)); }},
        {playing, "drag PLACE PLACE SECONDS",  [](Call c) { return c.player.drag(c.place(0), c.place(1), c.number(2)); }},
        {playing, "pinch PLACE ZOOM",          [](Call c) { return c.player.pinch(c.place(0), c.number(1)); }},
        {playing, "down PLACE",                [](Call c) { return c.player.down(0, c.place(0)); }},
        {playing, "move 'by' X Y SECONDS",     [](Call c) { return c.player.moveBy(0, offset(c), c.number(2)); }},
        {playing, "move PLACE SECONDS",        [](Call c) { return c.player.move(0, c.place(0), c.number(1)); }},
        {playing, "up",                        [](Call c) { return c.player.up(0); }},
        {playing, "down2 PLACE",               [](Call c) { return c.player.down(1, c.place(0)); }},
        {playing, "move2 'by' X Y SECONDS",    [](Call c) { return c.player.moveBy(1, offset(c), c.number(2)); }},
        {playing, "move2 PLACE SECONDS",       [](Call c) { return c.player.move(1, c.place(0), c.number(1)); }},
        {playing, "up2",                       [](Call c) { return c.player.up(1); }},
        {playing, "scroll name",               [](Call c) { return c.player.scrollTo(c.text(0)); }},
        {playing, "follow",                    [](Call c) { return Tutorial::follow(c.player); }},
        {playing, "colour FIELDS",             [](Call c) { return ColouringPlayer::fill(c.player, c.integer(0)); }},
        {environment, "speeches 'on'",             [](Call c) { c.program.keepsSpeechesOpen = true; }},
        {environment, "jigsaw 'on'",               [](Call c) { c.program.keepsJigsawOpen = true; }},
        {playing, "key 'back'",                [](Call c) { return c.player.backKey(); }},
        {playing, "type text",                 [](Call c) { return c.player.type(c.text(0)); }},

        {playing, "expect text",               [](Call c) { return check(c.words[0], shown); }},
        {playing, "expect name text",          [](Call c) { return c.player.expect(c.text(0), c.text(1)); }},
        {playing, "refuse text",               [](Call c) { return check(c.words[0], gone); }},
        {scene,   "saved question value",      checkSave},
        {playing, "setting key value",         [](Call c) { return compare(Settings::getText(c.text(0)), c.text(1)); }},
        {playing, "logged text",               checkHostLog},
        {playing, "logged text TIMES",         checkHostLog},
        {playing, "shot file",                 [](Call c) { return c.player.shot(c.text(0)); }},
        {playing, "tree",                      [](Call) { std::cout << ScreenSearch::tree() << std::endl; }},
        {playing, "texts",                     [](Call) { std::cout << ScreenSearch::textSizes() << std::endl; }},

        {steering, "repeat TIMES",                     [](Call c) { return c.script.repeat(c.integer(0), c.integer(0) > 0); }},
        {playing,  "repeat TIMES 'until' 'gone' text", [](Call c) { return repeatUntil(c, gone); }},
        {playing,  "repeat TIMES 'until' text",        [](Call c) { return repeatUntil(c, shown); }},
        {steering, "include file",             [](Call c) { return c.script.include(c.text(0)); }},
        {steering, "language code",            [](Call c) { return c.script.setLanguage(c.text(0)); }},
        {playing, "restart",                   [](Call c) { return c.script.requestRestart(Ending::restart, 0); }},
        {scene,   "restart SECONDS",           [](Call c) { return c.script.requestRestart(Ending::restart, c.preciseNumber(0)); }},
        {playing, "kill",                      [](Call c) { return c.script.requestRestart(Ending::kill, 0); }},
        {scene,   "kill SECONDS",              [](Call c) { return c.script.requestRestart(Ending::kill, c.preciseNumber(0)); }},
        {playing, "quit",                      [](Call) { engine::Stage::end(); }},

        {phone,   "ad outcome",                [](Call c) { return c.player.advertisement(c.text(0)); }},
        {phone,   "net 'on'",                  [](Call c) { c.program.host().setConnected(true); }},
        {phone,   "net 'off'",                 [](Call c) { c.program.host().setConnected(false); }},
        {phone,   "installed package",         [](Call c) { c.program.host().install(c.text(0)); }},
        {phone,   "country code",              [](Call c) { c.program.host().setCountry(c.text(0)); }},
        {phone,   "remote key value",          setRemoteValue},
        {playing, "notification ID",           clickNotification},
        {playing, "background SECONDS",        [](Call c) { return c.player.leaveFor(c.preciseNumber(0)); }},

        {environment, "clock SECONDS",             [](Call c) { return c.player.moveClock(c.preciseNumber(0)); }},
        {environment, "clock 'at' SECONDS",        [](Call c) { return c.player.moveClock(c.preciseNumber(0) - engine::WallClock::preciseNow()); }},
        {environment, "clock date time",           [](Call c) { return c.player.setClock(c.text(0) + " " + c.text(1)); }},
        {environment, "seed NUMBER",               [](Call c) { engine::Random::seed(c.integer(0)); }},

        {steering, "panels",                   printPanels},
        {scene,   "open NUMBER",               [](Call c) { return c.player.openPanel(c.integer(0)); }},
        {scene,   "open name",                 [](Call c) { return c.player.openPanel(c.text(0)); }},
        {scene,   "develop 'create'",          [](Call) { DevelopmentMenus::loadCreateButton(); }},
        {scene,   "develop 'main'",            [](Call) { DevelopmentMenus::loadMainMenu(); DevelopmentMenus::loadAutoRewardButton(); }},
        {scene,   "develop 'photo'",           [](Call) { GameHud::captureScreenShot(); }},
        {scene,   "give RESOURCE AMOUNT",      [](Call c) { return c.player.give(c.integer(0), c.integer(1)); }},
        {scene,   "reward TYPE AMOUNT",        [](Call c) { return c.player.reward(c.integer(0), c.integer(1)); }},
        {scene,   "level LEVEL",               [](Call c) { return c.player.setLevel(c.integer(0)); }},
        {scene,   "battle BATTLE",             [](Call c) { return SceneSetup::reachBattle(c.integer(0)); }},
        {scene,   "set key value",             setSetting},
        {scene,   "sql statement",             changeSave},
        {scene,   "dragon kind LEVEL",         [](Call c) { return SceneSetup::addDragon(c.text(0), c.integer(1)); }},
        {scene,   "dragon kind LEVEL HABITAT", [](Call c) { return SceneSetup::addDragon(c.text(0), c.integer(1), c.integer(2)); }},
        {scene,   "tutorial 'done'",           [](Call) { Tutorial::skip(); }},
        {scene,   "egg kind",                  [](Call c) { return SceneSetup::addEgg(c.text(0)); }},
        {scene,   "build kind",                [](Call c) { return SceneSetup::build(c.text(0)); }},
    };
    // clang-format on
    return all;
}
