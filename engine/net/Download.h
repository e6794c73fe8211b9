// Downloads files over HTTP in the background, several at once. Callbacks run on the engine thread. The
// target file is created or replaced only when the download is complete.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

namespace engine {

namespace Download {

struct Callbacks {
    // In bytes; `total` is 0 when the size is unknown.
    std::function<void(std::int64_t received, std::int64_t total)> progress;
    std::function<void()> success;
    std::function<void(const std::string& reason)> error;
};

constexpr std::int64_t largestFile = 64 << 20;  // in bytes; larger transfers fail

// Callable from any thread. Exactly one of success and error is called, unless endAll comes first.
void start(std::string address, std::string_view targetPath, Callbacks callbacks);

// Aborts all downloads and HTTP requests, and ends the worker thread, at the end of the program. No callbacks
// follow.
void endAll();

// Allows file:// addresses, for tests and a game without a server. Otherwise only HTTP and HTTPS are allowed.
void allowLocalFiles(bool allowed);
std::string addressOfFile(std::string_view absolutePath);

}  // namespace Download

}  // namespace engine
