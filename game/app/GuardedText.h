// A thread-safe text. Reading returns a copy.
#pragma once

#include <mutex>
#include <string>

class GuardedText {
public:
    GuardedText& operator=(std::string text) {
        const std::lock_guard lock(guard);
        content = std::move(text);
        return *this;
    }
    operator std::string() const {
        const std::lock_guard lock(guard);
        return content;
    }

private:
    mutable std::mutex guard;
    std::string content;
};
