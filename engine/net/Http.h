// Small asynchronous HTTP requests, several at once. The callback, which may be empty, runs once on the
// engine thread. Redirects aren't followed. Download::endAll aborts requests too.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace engine::Http {

inline constexpr int ok = 200;

struct Response {
    int status = 0;  // 0: no complete answer came in time, or it was too large
    std::string body;
};
using Callback = std::function<void(const Response&)>;

void get(std::string address, Callback callback);
void postForm(std::string address, std::string body, Callback callback);

// Encodes a text for a query string. Leaves commas unchanged, unlike most encoders.
std::string percentEncoded(std::string_view text);

}  // namespace engine::Http
