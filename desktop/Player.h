// Plays the game for scripts and tests: taps, waits, checks the screen, and runs developers' commands. Points
// are relative to the window's top left, y down, as in a screenshot. Every action returns an error text,
// which is empty on success.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "desktop/Program.h"

class Player {
public:
    using Error = std::string;

    explicit Player(Program& program) : program(program) {}

    Error wait(float seconds);
    Error waitForIsland();
    Error tap(engine::Vec2 point);
    Error tap(std::string_view nameOrText);
    Error drag(engine::Vec2 from, engine::Vec2 to, float seconds);
    Error pinch(engine::Vec2 middle, float zoom);
    Error down(int finger, engine::Vec2 point);
    Error move(int finger, engine::Vec2 to, float seconds);
    Error moveBy(int finger, engine::Vec2 offset, float seconds);
    Error up(int finger);
    Error hold(engine::Vec2 point, float seconds);
    Error scrollTo(std::string_view nameOrText);
    Error backKey();
    Error type(std::string_view text);

    // expect() fails unless exactly this text is visible, refuse() fails if it is. ScreenSearch.h describes
    // the patterns for texts and names.
    Error expect(std::string_view text);
    Error expect(std::string_view name, std::string_view text);
    Error refuse(std::string_view text);
    Error until(std::string_view text, float seconds);
    Error shot(std::string_view file);

    Error moveClock(double seconds);
    Error setClock(std::string_view dateAndTime);  // such as "2026-12-26 18:00"
    // Sets the outcome of the next advertisements: "watched", "skipped", "broken" or "none". "app-open"
    // instead loads an app-open advertisement, which the game shows at once.
    Error advertisement(std::string_view outcome);
    Error leaveFor(double seconds);  // simulates switching to another app for this long

    Error openPanel(int number);
    Error openPanel(std::string_view name);  // a name from game/PanelList.cpp
    Error give(int resource, int amount);
    // Like give(), but the reveal of rewards shows the reward. If `type` is RewardEntryType::dragon, `amount`
    // is the dragon's kind.
    Error reward(int type, int amount);
    Error setLevel(int level);

private:
    Program& program;
    std::map<int, engine::Vec2> fingers;  // position of each finger that is down
};
