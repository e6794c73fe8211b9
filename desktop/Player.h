// A player who does as told: taps, waits, looks, and tries out what only developers may. Scripts and tests share it.
// Points count from the window's top left, as one reads them off a screenshot. Every action answers with the reason
// why it could not be done; empty means that all is well.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "desktop/Program.h"

class Player {
public:
    using Refusal = std::string;

    explicit Player(Program& program) : program(program) {}

    Refusal wait(float seconds);
    Refusal waitForIsland();
    Refusal tap(engine::Vec2 point);
    Refusal tap(std::string_view nameOrText);
    Refusal drag(engine::Vec2 from, engine::Vec2 to, float seconds);
    Refusal pinch(engine::Vec2 middle, float zoom);
    Refusal down(int finger, engine::Vec2 point);
    Refusal move(int finger, engine::Vec2 to, float seconds);
    Refusal moveBy(int finger, engine::Vec2 way, float seconds);
    Refusal up(int finger);
    Refusal hold(engine::Vec2 point, float seconds);
    Refusal scrollTo(std::string_view nameOrText);
    Refusal backKey();
    Refusal type(std::string_view text);

    // Whole texts that nothing covers; "*" stands for the rest of one. ScreenSearch.h has the details.
    Refusal expect(std::string_view text);
    Refusal expect(std::string_view name, std::string_view text);
    Refusal refuse(std::string_view text);
    Refusal until(std::string_view text, float seconds);
    Refusal shot(std::string_view file);

    Refusal moveClock(double seconds);
    Refusal setClock(std::string_view dateAndTime);  // 2026-12-26 18:00
    Refusal advertisement(
        std::string_view outcome);  // watched, skipped, broken, none; app-open brings one now
    Refusal leaveFor(double seconds);

    Refusal openPanel(int number);
    Refusal openPanel(std::string_view name);  // as in the list of panels
    Refusal give(int resource, int amount);
    Refusal reward(int type,
                   int amount);  // the same, to be revealed by panel 3; type -2 is a dragon of a kind
    Refusal setLevel(int level);

private:
    Program& program;
    std::map<int, engine::Vec2> fingers;  // those that are down, and where
};
