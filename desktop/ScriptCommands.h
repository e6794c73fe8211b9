// All that a script can say. A new command is a line of the table in ScriptCommands.cpp, and one in the README's.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "desktop/Player.h"
#include "desktop/ScriptWords.h"

class Script;

// A command with what it works on. The blanks of its form count from 0; keywords don't count.
struct ScriptCall {
    Script& script;
    Player& player;
    Program& program;
    ScriptWords words;
    std::vector<engine::Vec2> places;

    const std::string& text(std::size_t index) const { return words[index].text; }
    double precise(std::size_t index) const { return words[index].number().value_or(0); }
    float number(std::size_t index) const { return static_cast<float>(precise(index)); }
    int whole(std::size_t index) const;
    engine::Vec2 place(std::size_t index) const { return places[index]; }
};

struct ScriptCommand {
    enum Kind {
        playing,
        phone,     // holds after a restart too
        scene,     // only for developers
        world,     // likewise; at the head of a script it acts before the game starts
        steering,  // doesn't start the game either
    };

    // The action answers with the reason why it failed, or with nothing at all.
    template <class Action>
    ScriptCommand(Kind itsKind, std::string_view itsForm, Action action) : kind(itsKind), form(itsForm) {
        run = [action](const ScriptCall& call) -> Player::Refusal {
            if constexpr (std::is_void_v<decltype(action(call))>)
                return action(call), Player::Refusal();
            else
                return action(call);
        };
    }

    Kind kind;
    // The name, then blanks: CAPITALS take a number, PLACE two or a name, small words a text; a 'keyword' stands for
    // itself. The first form that fits a line plays it.
    std::string_view form;
    std::function<Player::Refusal(const ScriptCall&)> run;
};

const std::vector<ScriptCommand>& scriptCommands();
