// A value chosen by sliding a thumb along a track.
#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "engine/scene/Node.h"
#include "engine/scene/ProgressBar.h"

namespace engine {

class Slider : public Node {
public:
    Slider();
    static Slider* create(std::string_view track, std::string_view fill, std::string_view thumb);
    bool init(std::string_view track, std::string_view fill, std::string_view thumb);

    void setRange(float minimum, float maximum);  // clamps the value without calling back
    float value() const { return chosen; }
    void setValue(float value);  // also calls the callback
    void setCallback(std::function<void(Slider*)> onChange) { callback = std::move(onChange); }
    void setEnabled(bool on) { enabled = on; }
    bool isEnabled() const { return enabled; }

private:
    bool isHit(Vec2 world) const;
    std::optional<Vec2> aim(Vec2 world) const;
    void chooseValueAt(Vec2 world);
    void showValue();
    RefPtr<Node> thumb;
    RefPtr<ProgressBar> fill;
    std::function<void(Slider*)> callback;
    float low = 0, high = 1, chosen = 0;
    bool enabled = true;
};

}  // namespace engine
