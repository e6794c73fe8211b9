#include "engine/platform/SharedLibrary.h"

#include <dlfcn.h>

#include "engine/core/Log.h"

namespace engine {

SharedLibrary::SharedLibrary(const char* file) : handle(dlopen(file, RTLD_LAZY)) {
    if (!handle) logLine("Cannot load {}: {}", file, dlerror());
}

void* SharedLibrary::addressOf(const char* name) {
    void* const address = handle ? dlsym(handle, name) : nullptr;
    if (handle && !address) logLine("A library lacks the function {}", name);
    complete = complete && address;
    return address;
}

}  // namespace engine
