// What the player sees of an advertisement: the game stands still and dark, with the seconds left and a button that
// skips the rest. The program shows it while the stand-in for the phone plays one.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace engine {
class Label;
}

class AdvertisementScreen : public engine::Node {
public:
    static AdvertisementScreen* create(std::function<void()> skip);
    bool init(std::function<void()> skip);

    void showSecondsLeft(double seconds);

private:
    engine::WeakPtr<engine::Label> countdown;
};
