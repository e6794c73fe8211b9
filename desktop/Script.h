// Plays the game from a text: one command a line, "#" begins a comment, texts with blanks stand in quotes. The commands
// are a table in ScriptCommands.cpp, and docs/scripts.md tells what they do.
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
    // Why the script has stopped before its last line; what is left of it then begins with the state of the phone.
    enum class Ending { none, restart, kill };

    // The first line that did not hold, with its number and reason; empty when all did.
    static std::string play(std::string_view text, Program& program);

    // Starts the program with the first line that needs it.
    Script(ScriptLines& lines, Program& program) : lines(lines), program(program), player(program) {}
    std::string play();
    Ending ending() const { return end; }

    // --- for the commands that steer the script ---
    Player::Refusal startAgain(Ending how, double secondsLater);
    Player::Refusal setLanguage(const std::string& code);
    Player::Refusal include(const std::string& file);
    // Takes the lines up to the matching "end" and plays them if `again`; then the present line comes once more, with a
    // round less.
    Player::Refusal repeat(int rounds, bool again);

private:
    Player::Refusal playLine(ScriptWords words);

    ScriptLines& lines;
    Program& program;
    Player player;
    ScriptLines::Line line;                // the one being played
    std::vector<ScriptLines::Line> phone;  // those that have set the phone
    std::string language;
    Ending end = Ending::none;
};
