#include "engine/platform/Vibration.h"

#include <SDL.h>

#include <string_view>

#include "engine/platform/SdlStart.h"

namespace engine {
namespace {

constexpr float strength = 0.75f;  // 0 to 1

// Opens the motor at the first call. Null when there is none. SDL closes it on exit.
SDL_Haptic* motor() {
    static SDL_Haptic* opened = nullptr;
    const std::lock_guard lock(sdlStartMutex);
    if (SDL_WasInit(SDL_INIT_HAPTIC)) return opened;
    const char* driver = SDL_GetCurrentVideoDriver();
    if (!driver || std::string_view(driver) == "offscreen" || SDL_InitSubSystem(SDL_INIT_HAPTIC) != 0)
        return nullptr;
    opened = SDL_NumHaptics() > 0 ? SDL_HapticOpen(0) : nullptr;
    if (opened && SDL_HapticRumbleInit(opened) != 0) opened = nullptr;
    return opened;
}

}  // namespace

void vibrate(float seconds) {
    if (SDL_Haptic* device = motor())
        SDL_HapticRumblePlay(device, strength, static_cast<Uint32>(seconds * 1000));
}

}  // namespace engine
