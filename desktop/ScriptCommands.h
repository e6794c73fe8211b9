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

// A command's arguments. Parameters count from 0; keywords don't count.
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
        phone,     // stays in effect after a restart
        scene,     // only in developers' builds
        world,     // likewise; at the beginning of a script it runs before the game starts
        steering,  // controls the script and doesn't start the game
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
    // The name, then parameters: CAPITALS take a number, PLACE two numbers or a name, lower case a text; a
    // 'keyword' stands for itself. The first form that matches a line is used.
    std::string_view form;
    std::function<Player::Error(const ScriptCall&)> run;
};

const std::vector<ScriptCommand>& scriptCommands();
