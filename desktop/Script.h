// Plays the game from a script: one command per line, "#" begins a comment, texts with blanks are quoted.
// ScriptCommands.cpp contains the table of commands, docs/scripts.md describes them.
//
//     island
//     tap market
//     until "Habitats" 2
//     shot market.png
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "desktop/Player.h"
#include "desktop/ScriptLines.h"
#include "desktop/ScriptWords.h"

class Script {
public:
    // How this process must end before a new one continues the script: normally or abruptly.
    enum class Ending { none, restart, kill };

    // Plays a whole script. Returns the first error, with line number and reason; empty on success.
    static std::string play(std::string_view text, Program& program);

    // The first command that needs the game starts it.
    Script(ScriptLines& lines, Program& program) : lines(lines), program(program), player(program) {}
    std::string play();
    Ending ending() const { return end; }

    // --- for the commands that control the script ---
    // The new process sets its clock ahead by `secondsLater`.
    Player::Error requestRestart(Ending how, double secondsLater);
    Player::Error setLanguage(const std::string& code);
    Player::Error include(const std::string& file);
    // Skips the lines up to the matching "end". If `playsBlock`, queues them to be played, followed by this
    // "repeat" line with one round fewer.
    Player::Error repeat(int rounds, bool playsBlock);

private:
    Player::Error playLine(ScriptWords words);

    ScriptLines& lines;
    Program& program;
    Player player;
    ScriptLines::Line line;                     // the current line
    std::vector<ScriptLines::Line> phoneLines;  // commands that changed the phone, repeated after a restart
    std::string language;
    Ending end = Ending::none;
};
