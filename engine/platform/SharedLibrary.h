// A system library that is loaded at run time instead of at start-up. It is never unloaded.
#pragma once

namespace engine {

class SharedLibrary {
public:
    explicit SharedLibrary(const char* file);

    // Returns null and logs an error when the library or function is missing.
    template <class Function>
    Function* find(const char* name) {
        return reinterpret_cast<Function*>(addressOf(name));
    }
    bool foundAllFunctions() const { return complete; }

private:
    void* addressOf(const char* name);

    void* handle;
    bool complete = true;
};

}  // namespace engine
