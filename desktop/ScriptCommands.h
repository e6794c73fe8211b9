// The commands of scripts. A new one needs a line in the table of ScriptCommands.cpp and in docs/scripts.md.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "desktop/Player.h"
#include "desktop/ScriptWords.h"

class Script;

// A command's arguments. `index` counts its parameters from 0, without keywords.
struct ScriptCall {
    Script& script;
    Player& player;
    Program& program;
    ScriptWords words;
    std::vector<engine::Vec2> places;

    const std::string& text(std::size_t index) const { return words[index].text; }
    double preciseNumber(std::size_t index) const { return words[index].number().value_or(0); }
    float number(std::size_t index) const { return static_cast<float>(preciseNumber(index)); }
    int integer(std::size_t index) const;
    engine::Vec2 place(std::size_t index) const { return places[index]; }
};

struct ScriptCommand {
    enum Kind {
        playing,
        phone,        // changes the simulated phone; stays in effect after a restart
        scene,        // sets up the island; only in developers' builds
        environment,  // sets clock, seed and options; only in developers' builds; doesn't start the game
        steering,     // controls the script; doesn't start the game
    };

    // The action returns an error text or nothing.
    template <class Action>
    ScriptCommand(Kind itsKind, std::string_view itsForm, Action action) : kind(itsKind), form(itsForm) {
        run = [action](const ScriptCall& call) -> Player::Error {
            if constexpr (std::is_void_v<decltype(action(call))>)
                return action(call), Player::Error();
            else
                return action(call);
        };
    }

    Kind kind;
    // The command's name, then its parameters. One in CAPITALS takes a number, PLACE takes two coordinates
    // (points, or "50%" of the window) or a name, one in lower case takes a text, and a 'keyword' must be
    // written as it is. A line uses the first form that matches.
    std::string_view form;
    std::function<Player::Error(const ScriptCall&)> run;
};

const std::vector<ScriptCommand>& scriptCommands();
