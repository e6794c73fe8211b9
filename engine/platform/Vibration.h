// The device's vibration motor. Where there is none, and without a screen, nothing happens. Engine thread only.
#pragma once

namespace engine {

void vibrate(float seconds);

}  // namespace engine
