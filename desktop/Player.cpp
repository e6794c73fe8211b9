#include "desktop/Player.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <filesystem>
#include <utility>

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
#include "game/park/PLOMRateApp.h"
#include "game/ui/RewardQueue.h"

using namespace engine;

namespace {

constexpr float tapSeconds = 0.05f, stepSeconds = 1.f / 60;
constexpr float longestLoadingSeconds = 30;
constexpr float settlingSeconds = 1;                     // wait after the island has appeared
constexpr int pinchFingers[] = {2, 3};                   // not those of `down`, which may be down already
constexpr float pinchSeconds = 0.4f, pinchSpread = 100;  // half the fingers' largest distance, in points

const Player::Error noError, programEnded = "the program has ended", fingerIsUp = "that finger isn't down";

Vec2 toWorld(Vec2 fromTopLeft) {
    return {fromTopLeft.x, Stage::windowSize().height - fromTopLeft.y};
}

// Returns an error for points outside the window.
Player::Error errorIfOutside(Vec2 fromTopLeft) {
    const Size window = Stage::windowSize();
    const bool isInside = Rect{0, 0, window.width, window.height}.contains(fromTopLeft);
    return isInside ? noError : "that point lies outside of the window";
}

std::string quoted(std::string_view text) {
    return '"' + std::string(text) + '"';
}

}  // namespace

Player::Error Player::wait(float seconds) {
    return program.play(seconds) ? noError : programEnded;
}

Player::Error Player::waitForIsland() {
    if (!program.play(longestLoadingSeconds, [] { return GameHud::current() != nullptr; }))
        return programEnded;
    return GameHud::current() ? wait(settlingSeconds) : "the island has not come up";
}

Player::Error Player::tap(Vec2 point) {
    return hold(point, tapSeconds);
}

Player::Error Player::tap(std::string_view nameOrText) {
    const auto place = ScreenSearch::placeOf(nameOrText);
    return place ? tap(toWorld(*place)) : "nothing on screen is called " + quoted(nameOrText);
}

Player::Error Player::drag(Vec2 from, Vec2 to, float seconds) {
    if (const Error reason = errorIfOutside(to); !reason.empty()) return reason;
    if (const Error reason = down(0, from); !reason.empty()) return reason;
    if (const Error reason = move(0, to, seconds); !reason.empty()) return reason;
    return up(0);
}

Player::Error Player::hold(Vec2 point, float seconds) {
    if (const Error reason = down(0, point); !reason.empty()) return reason;
    return program.play(seconds) ? up(0) : programEnded;
}

Player::Error Player::down(int finger, Vec2 point) {
    if (const Error reason = errorIfOutside(point); !reason.empty()) return reason;
    if (!fingers.emplace(finger, point).second) return "that finger is down already";
    TouchDispatcher::began(finger, toWorld(point));
    return noError;
}

Player::Error Player::move(int finger, Vec2 to, float seconds) {
    if (!fingers.contains(finger)) return fingerIsUp;
    if (const Error reason = errorIfOutside(to); !reason.empty()) return reason;
    const Vec2 from = std::exchange(fingers[finger], to);
    seconds = std::max(seconds, stepSeconds);
    for (float time = 0; time < seconds; time += stepSeconds) {
        if (!program.play(stepSeconds)) return programEnded;
        TouchDispatcher::moved(finger,
                               toWorld(from + (to - from) * std::min(1.f, (time + stepSeconds) / seconds)));
    }
    return noError;
}

Player::Error Player::moveBy(int finger, Vec2 offset, float seconds) {
    return fingers.contains(finger) ? move(finger, fingers[finger] + offset, seconds) : fingerIsUp;
}

Player::Error Player::up(int finger) {
    const auto lifted = fingers.extract(finger);
    if (!lifted) return fingerIsUp;
    TouchDispatcher::ended(finger, toWorld(lifted.mapped()));
    return wait(stepSeconds);
}

Player::Error Player::scrollTo(std::string_view nameOrText) {
    return ScreenSearch::scrollTo(nameOrText) ? wait(stepSeconds)
                                              : "no list on screen has " + quoted(nameOrText);
}

Player::Error Player::pinch(Vec2 middle, float zoom) {
    const Vec2 center = toWorld(middle);
    const auto finger = [&](int number, float spread) {
        return Vec2{center.x + (number == pinchFingers[0] ? -spread : spread), center.y};
    };
    // The fingers start closer together when zooming in, so that both stay on the screen.
    const float start = zoom > 1 ? pinchSpread / zoom : pinchSpread;
    for (const int number : pinchFingers) TouchDispatcher::began(number, finger(number, start));
    for (float time = 0; time < pinchSeconds; time += stepSeconds) {
        if (!program.play(stepSeconds)) return programEnded;
        const float part = std::min(1.f, (time + stepSeconds) / pinchSeconds);
        for (const int number : pinchFingers)
            TouchDispatcher::moved(number, finger(number, start * (1 + (zoom - 1) * part)));
    }
    for (const int number : pinchFingers) TouchDispatcher::ended(number, finger(number, start * zoom));
    return wait(stepSeconds);
}

Player::Error Player::backKey() {
    Window::handleBackKey();
    return wait(stepSeconds);
}

Player::Error Player::type(std::string_view text) {
    TextField* field = TextField::focused();
    if (!field) return "no text field is open";
    field->type(text);
    return wait(stepSeconds);
}

Player::Error Player::expect(std::string_view text) {
    return ScreenSearch::shows(text) ? noError : "the screen doesn't show " + quoted(text);
}

Player::Error Player::expect(std::string_view name, std::string_view text) {
    if (!ScreenSearch::find(name)) return "nothing on screen is called " + quoted(name);
    return ScreenSearch::shows(name, text) ? noError : quoted(name) + " doesn't show " + quoted(text);
}

Player::Error Player::refuse(std::string_view text) {
    return ScreenSearch::shows(text) ? "the screen shows " + quoted(text) : noError;
}

Player::Error Player::until(std::string_view text, float seconds) {
    if (!program.play(seconds, [&] { return ScreenSearch::shows(text); })) return programEnded;
    return expect(text);
}

Player::Error Player::shot(std::string_view file) {
    const std::string path = std::filesystem::absolute(file).string();
    return Window::screenshot().writePng(path) ? noError : "can't write " + path;
}

Player::Error Player::moveClock(double seconds) {
    WallClock::moveBy(seconds);
    return noError;
}

Player::Error Player::setClock(std::string_view dateAndTime) {
    std::tm date{};
    if (std::sscanf(std::string(dateAndTime).c_str(), "%d-%d-%d %d:%d", &date.tm_year, &date.tm_mon,
                    &date.tm_mday, &date.tm_hour, &date.tm_min) != 5)
        return "not a date and time: " + quoted(dateAndTime);
    date.tm_year -= 1900;
    date.tm_mon -= 1;
    date.tm_isdst = -1;
    return moveClock(static_cast<double>(WallClock::secondsOf(date)) - WallClock::preciseNow());
}

Player::Error Player::advertisement(std::string_view outcome) {
    using Outcome = host::Advertisements::Outcome;
    if (outcome == "watched")
        program.host().setAdvertisementOutcome(Outcome::watched);
    else if (outcome == "skipped")
        program.host().setAdvertisementOutcome(Outcome::skipped);
    else if (outcome == "none")
        program.host().setAdvertisementOutcome(Outcome::none);
    else if (outcome == "broken")
        program.host().setAdvertisementOutcome(Outcome::broken);
    else if (outcome == "app-open")
        program.host().call("AdmobAppOpenAdsAndroid", "loadAppOpenAds", {});
    else
        return "an advertisement is watched, skipped, broken, none or app-open";
    return noError;
}

Player::Error Player::leaveFor(double seconds) {
    program.leaveFor(seconds);
    return wait(stepSeconds);
}

Player::Error Player::openPanel(int number) {
    if (!GameHud::current()) return "there is no island yet";
    if (!findPanel(number)) return "there is no panel " + std::to_string(number);
    loadStorePanel(number);
    return wait(stepSeconds);
}

Player::Error Player::openPanel(std::string_view name) {
    if (!GameHud::current()) return "there is no island yet";
    const PanelEntry* panel = findPanel(name);
    if (!panel) return "there is no panel " + quoted(name);
    ::openPanel(*panel);
    return wait(stepSeconds);
}

Player::Error Player::give(int resource, int amount) {
    if (!PlayerState::currentUser) return "there is no player yet";
    if (resource < ResourceId::coins || resource > ResourceId::evolutionMaterial)
        return "there is no resource " + std::to_string(resource);
    Resources::sharedManager()->addResource(resource, amount, true);
    return wait(stepSeconds);
}

Player::Error Player::reward(int type, int amount) {
    RewardQueue::Reward reward{.isShownLater = true};
    if (type == RewardEntryType::dragon)
        reward.dragons = {amount};
    else
        reward.resources = {type, amount};
    return RewardQueue::give(reward) ? "" : "the save refuses it";
}

Player::Error Player::setLevel(int level) {
    if (!PlayerState::currentUser) return "there is no player yet";
    if (level < 1) return "levels begin at 1";
    PlayerState::currentUser->updateLevel(level, true);
    PLOMRateApp::setAppRatingPopUpShownValue(0);  // the rating prompt is only for levels that were earned
    return wait(stepSeconds);
}
