// The 2D physics of a scene. Empty until the first game that needs it.
#pragma once

namespace engine {

struct PhysicsContact {};

class PhysicsWorld {};

}  // namespace engine
