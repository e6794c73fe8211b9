#include "engine/draw/Shader.h"

#include <map>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/platform/Graphics.h"

namespace engine {

Shader* Shader::load(std::string_view path) {
    static std::map<std::string, RefPtr<Shader>, std::less<>> known;
    const auto found = known.find(path);
    if (found != known.end()) return found->second.get();
    const std::string text = Files::readText(path);
    Shader* shader = text.empty() ? nullptr : make<Shader>(text);
    if (!shader) logMissing("shader", path);
    known.emplace(path, shader);
    return shader;
}

bool Shader::init(std::string_view fragment) {
    source = fragment;
    return !Graphics::ready() || compile();
}

bool Shader::compile() {
    std::string errorText;
    context = Graphics::context();
    programId = Graphics::makeProgram(source, errorText);
    if (!programId) logMissing("shader", errorText);
    return programId != 0;
}

unsigned Shader::program() {
    if (context != Graphics::context()) compile();
    return programId;
}

Shader::~Shader() {
    if (programId && context == Graphics::context()) Graphics::freeProgram(programId);
}

}  // namespace engine
