// Functions shared by the managers of all types of advertisement.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>

namespace engine {
class Node;
}

namespace AdHelpers {

inline constexpr std::string_view noUnit = "0";  // unit id of a placement code without a unit

// False until the player reaches the level of the first advertisement; until then none is available.
bool adsHaveStarted();
// Sends an analytics event with the player's level and the length of this session.
void sendSessionEvent(const std::string& name, int flag = 1);
// Records a new manager as the last class for crash reports, like panels do.
void recordClass(const std::type_info& pointerType);
// Calls `step` after a delay. The timer belongs to the HUD; without a HUD, `step` is never called.
void after(float seconds, std::function<void()> step);
void incrementSetting(std::string_view settingsKey);
// Shows a panel at `z`, or higher if an open panel would cover it. Alerts and the quit panel stay in front.
void showInFront(engine::Node* panel, int z);

// An earned reward is stored in the settings until its receiver takes it. Each new video clears the stored
// reward, so that an old reward isn't paid for a new video.
void clearReward();
void storeReward(int amount);
bool hasReward();

}  // namespace AdHelpers
