#include "desktop/Player.h"

#include <cstdio>
#include <ctime>
#include <filesystem>

#include "desktop/ScreenSearch.h"
#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/files/Image.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/platform/Window.h"
#include "engine/widget/TextField.h"
#include "game/PanelList.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/park/GameHud.h"
#include "game/ui/RewardQueue.h"

using namespace engine;

namespace {

constexpr float tapSeconds = 0.05f, stepSeconds = 1.f / 60;
constexpr float pinchSeconds = 0.4f, pinchSpread = 100;  // half the way between the fingers, in points

const Player::Refusal allWell, programEnded = "the program has ended";

Vec2 toWorld(Vec2 fromTopLeft) {
    return {fromTopLeft.x, Stage::windowSize().height - fromTopLeft.y};
}

// Nobody can touch what lies beside the screen.
Player::Refusal refusalOf(Vec2 fromTopLeft) {
    const Size window = Stage::windowSize();
    const bool isInside = Rect{0, 0, window.width, window.height}.contains(fromTopLeft);
    return isInside ? allWell : "that point lies outside of the window";
}

std::string quoted(std::string_view text) {
    return '"' + std::string(text) + '"';
}

}  // namespace

Player::Refusal Player::wait(float seconds) {
    return program.play(seconds) ? allWell : programEnded;
}

Player::Refusal Player::tap(Vec2 point) {
    if (const Refusal reason = refusalOf(point); !reason.empty()) return reason;
    TouchDispatcher::began(0, toWorld(point));
    if (!program.play(tapSeconds)) return programEnded;
    TouchDispatcher::ended(0, toWorld(point));
    return wait(stepSeconds);
}

Player::Refusal Player::tap(std::string_view nameOrText) {
    const auto place = ScreenSearch::placeOf(nameOrText);
    return place ? tap(toWorld(*place)) : "nothing on screen is called " + quoted(nameOrText);
}

Player::Refusal Player::drag(Vec2 from, Vec2 to, float seconds) {
    for (const Vec2 point : {from, to})
        if (const Refusal reason = refusalOf(point); !reason.empty()) return reason;
    TouchDispatcher::began(0, toWorld(from));
    for (float time = 0; time < seconds; time += stepSeconds) {
        if (!program.play(stepSeconds)) return programEnded;
        TouchDispatcher::moved(0,
                               toWorld(from + (to - from) * std::min(1.f, (time + stepSeconds) / seconds)));
    }
    TouchDispatcher::ended(0, toWorld(to));
    return wait(stepSeconds);
}

Player::Refusal Player::pinch(Vec2 middle, float zoom) {
    const Vec2 center = toWorld(middle);
    const auto finger = [&](int number, float spread) {
        return Vec2{center.x + (number == 0 ? -spread : spread), center.y};
    };
    // The wider distance comes first or last, so that both stay on the screen.
    const float start = zoom > 1 ? pinchSpread / zoom : pinchSpread;
    for (const int number : {0, 1}) TouchDispatcher::began(number, finger(number, start));
    for (float time = 0; time < pinchSeconds; time += stepSeconds) {
        if (!program.play(stepSeconds)) return programEnded;
        const float part = std::min(1.f, (time + stepSeconds) / pinchSeconds);
        for (const int number : {0, 1})
            TouchDispatcher::moved(number, finger(number, start * (1 + (zoom - 1) * part)));
    }
    for (const int number : {0, 1}) TouchDispatcher::ended(number, finger(number, start * zoom));
    return wait(stepSeconds);
}

Player::Refusal Player::backKey() {
    TouchDispatcher::backKeyReleased();
    return wait(stepSeconds);
}

Player::Refusal Player::type(std::string_view text) {
    TextField* field = TextField::focused();
    if (!field) return "no text field is open";
    field->type(text);
    return wait(stepSeconds);
}

Player::Refusal Player::expect(std::string_view text) {
    return ScreenSearch::shows(text) ? allWell : "the screen doesn't show " + quoted(text);
}

Player::Refusal Player::refuse(std::string_view text) {
    return ScreenSearch::shows(text) ? "the screen shows " + quoted(text) : allWell;
}

Player::Refusal Player::until(std::string_view text, float seconds) {
    if (!program.play(seconds, [&] { return ScreenSearch::shows(text); })) return programEnded;
    return expect(text);
}

Player::Refusal Player::shot(std::string_view file) {
    const std::string path = std::filesystem::absolute(file).string();
    return Window::screenshot().writePng(path) ? allWell : "can't write " + path;
}

Player::Refusal Player::moveClock(double seconds) {
    WallClock::moveBy(seconds);
    return allWell;
}

Player::Refusal Player::setClock(std::string_view dateAndTime) {
    std::tm date{};
    if (std::sscanf(std::string(dateAndTime).c_str(), "%d-%d-%d %d:%d", &date.tm_year, &date.tm_mon,
                    &date.tm_mday, &date.tm_hour, &date.tm_min) != 5)
        return "not a date and time: " + quoted(dateAndTime);
    date.tm_year -= 1900;
    date.tm_mon -= 1;
    date.tm_isdst = -1;
    return moveClock(static_cast<double>(WallClock::secondsOf(date)) - WallClock::preciseNow());
}

Player::Refusal Player::advertisement(std::string_view outcome) {
    using Outcome = host::Advertisements::Outcome;
    if (outcome == "watched")
        program.host().setAdvertisement(Outcome::watched);
    else if (outcome == "skipped")
        program.host().setAdvertisement(Outcome::skipped);
    else if (outcome == "none")
        program.host().setAdvertisement(Outcome::none);
    else
        return "an advertisement is watched, skipped or none";
    return allWell;
}

Player::Refusal Player::leaveFor(double seconds) {
    program.leaveFor(seconds);
    return wait(stepSeconds);
}

Player::Refusal Player::openPanel(int number) {
    if (!GameHud::current()) return "there is no island yet";
    if (!findPanel(number)) return "there is no panel " + std::to_string(number);
    loadStorePanel(number);
    return wait(stepSeconds);
}

Player::Refusal Player::give(int resource, int amount) {
    if (!PlayerState::currentUser) return "there is no player yet";
    if (resource < ResourceId::coins || resource > ResourceId::evolutionMaterial)
        return "there is no resource " + std::to_string(resource);
    Resources::sharedManager()->addResource(resource, amount, true);
    return wait(stepSeconds);
}

Player::Refusal Player::reward(int type, int amount) {
    Resources::sharedManager()->addResource(std::to_string(type) + "," + std::to_string(amount));
    RewardQueue::addRewardInGacha(type, amount);
    return {};
}

Player::Refusal Player::setLevel(int level) {
    if (!PlayerState::currentUser) return "there is no player yet";
    if (level < 1) return "levels begin at 1";
    PlayerState::currentUser->updateLevel(level, true);
    return wait(stepSeconds);
}
