// Fetches files over HTTP in the background, several at once. Callbacks arrive on the engine thread.
// The target appears, or is replaced, only when the file is complete.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace engine {

namespace Download {

struct Callbacks {
    std::function<void(std::int64_t received, std::int64_t total)> progress;  // total 0 = unknown
    std::function<void()> success;
    std::function<void(const std::string& reason)> error;
};

constexpr std::int64_t largestFile = 64 << 20;  // the transfer fails when there is more to come

// Callable from any thread. Exactly one of success and error is called, unless endAll comes first.
void start(std::string address, std::string_view targetPath, Callbacks callbacks);

// Breaks off what is running and ends the worker, when the program ends. No callbacks follow.
void endAll();

// For tests, and for a game without a server. Else only HTTP and HTTPS are allowed.
void allowLocalFiles(bool allowed);
std::string addressOfFile(std::string_view absolutePath);

}  // namespace Download

}  // namespace engine
