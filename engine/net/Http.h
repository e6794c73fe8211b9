// Small HTTP requests in the background, several at once. The call returns at once, and its callback, which may be empty,
// runs once on the engine thread. Redirections are not followed. Download::endAll breaks requests off too.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace engine::Http {

inline constexpr int ok = 200;

struct Response {
    int status = 0;  // 0: no whole answer came in time, or it was too large to be one
    std::string body;
};
using Callback = std::function<void(const Response&)>;

void get(std::string address, Callback callback);
void postForm(std::string address, std::string body, Callback callback);

// A text as the value of a query field. Commas stay as they are.
std::string percentEncoded(std::string_view text);

}  // namespace engine::Http
