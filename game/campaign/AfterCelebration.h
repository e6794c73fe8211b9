// For the banners that report progress. A victory sets off several at once; they wait until its result, and the level-up
// that may follow, have had the screen to themselves.
#pragma once

#include <functional>

namespace engine {
class Node;
}

// `enter` runs once, while the banner is on the scene.
void afterCelebration(engine::Node& banner, std::function<void()> enter);
