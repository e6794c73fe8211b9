// A fragment program from a packaged file, shared by all sprites that use it. It gets `sampler2D picture`,
// `vec2 place` and `vec4 tint`, and writes `color`. Pictures and tint are premultiplied, and so is the result;
// the plain look is `color = texture(picture, place) * tint`. The file holds main() and what it needs.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Ref.h"

namespace engine {

class Shader : public Ref {
public:
    static Shader* load(std::string_view path);  // cached; null (logged once) when it does not compile

    bool init(std::string_view fragment);
    unsigned program();  // for the painter; made anew after the context was lost

protected:
    ~Shader() override;

private:
    bool compile();
    std::string source;
    unsigned made = 0, context = 0;
};

}  // namespace engine
