// Plays the game for scripts and tests: taps, waits, checks the screen, and runs developers' commands. Points
// count from the window's top left, as in a screenshot. Every action returns an error text, which is empty on
// success.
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

    // Expects a whole text that isn't covered; "*" matches any characters. See ScreenSearch.h.
    Refusal expect(std::string_view text);
    Refusal expect(std::string_view name, std::string_view text);
    Refusal refuse(std::string_view text);
    Refusal until(std::string_view text, float seconds);
    Refusal shot(std::string_view file);

    Refusal moveClock(double seconds);
    Refusal setClock(std::string_view dateAndTime);  // 2026-12-26 18:00
    Refusal advertisement(
        std::string_view outcome);  // watched, skipped, broken or none; app-open shows one now
    Refusal leaveFor(double seconds);

    Refusal openPanel(int number);
    Refusal openPanel(std::string_view name);  // a name from the list of panels
    Refusal give(int resource, int amount);
    Refusal reward(int type,
                   int amount);  // the same, revealed by panel 3; type -2 is a kind of dragon
    Refusal setLevel(int level);

private:
    Program& program;
    std::map<int, engine::Vec2> fingers;  // position of each finger that is down
};
