// A library of the system that is loaded while the program runs, not at its start. It stays loaded.
#pragma once

namespace engine {

class SharedLibrary {
public:
    explicit SharedLibrary(const char* file);

    // Null, with a line in the log, when the library or the function isn't there.
    template <class Function>
    Function* find(const char* name) {
        return reinterpret_cast<Function*>(addressOf(name));
    }
    bool hasAllAskedFor() const { return complete; }

private:
    void* addressOf(const char* name);

    void* handle;
    bool complete = true;
};

}  // namespace engine
