// The device's vibration motor. Does nothing when there is no motor or no screen. Engine thread only.
#pragma once

namespace engine {

void vibrate(float seconds);

}  // namespace engine
