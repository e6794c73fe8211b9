// A fragment program from a packaged file, shared by all sprites that use it. It gets `sampler2D picture`,
// `vec2 place` and `vec4 tint`, and writes `color`.
#pragma once

#include <string_view>

#include "engine/core/Ref.h"

namespace engine {

class Shader : public Ref {
public:
    static Shader* load(std::string_view path);  // cached; null (logged once) when it does not compile
};

}  // namespace engine
