// Covers and darkens the game while a simulated advertisement plays. Shows the seconds left and a button to
// skip the rest. Program pauses the game meanwhile.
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
