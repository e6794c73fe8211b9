// Small steps that the managers of all kinds of advertisement share.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>

namespace engine {
class Node;
}

namespace AdSteps {

inline constexpr std::string_view noUnit = "0";  // what a placement code without an advertising unit gives

// Until the player has reached the level of the first advertisement, none counts as there.
bool haveStarted();
// An analytics event with the player's level and the seconds of this session.
void sendSessionEvent(const std::string& name, int flag = 1);
// Names a new manager in the crash report, as panels do.
void recordClass(const std::type_info& pointerType);
// The timer runs on the HUD, which stays for the whole run.
void after(float seconds, std::function<void()> step);
void countUp(std::string_view settingsKey);
// At `z`, or higher where an open panel would cover it. Alerts and the quit panel stay in front.
void showInFront(engine::Node* panel, int z);

// A network's word that the reward is earned is kept in the settings until its receiver takes it. Every video forgets
// the word of the one before, so that none pays for another.
void forgetReward();
void keepReward(int amount);
bool hasReward();

}  // namespace AdSteps
