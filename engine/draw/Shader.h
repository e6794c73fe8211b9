// A fragment shader from a packaged file, shared by all sprites that use it. It gets `sampler2D picture`,
// `vec2 place` and `vec4 tint`, and writes `color`. Picture, tint and result are premultiplied; the default
// shader is `color = texture(picture, place) * tint`. The file contains main() and its helpers.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Ref.h"

namespace engine {

class Shader : public Ref {
public:
    static Shader* load(std::string_view path);  // cached; null, and logged, when missing or invalid

    bool init(std::string_view fragment);
    unsigned program();  // for the painter; recompiled after the context was lost

protected:
    ~Shader() override;

private:
    bool compile();
    std::string source;
    unsigned programId = 0, context = 0;
};

}  // namespace engine
