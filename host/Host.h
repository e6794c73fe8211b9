// The phone app around the game, as the game sees it: one call outwards, one way back.
//
// A call names a class and a method of the app and may come from any thread. What nobody answers has no effect
// and gives an empty value, which reads as "" or false. What the app reports, on whatever thread, reaches its
// listener on the engine thread. A phone build brings another Host and changes nothing in the game.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Value.h"

namespace host {

using Arguments = std::vector<engine::Value>;

class Host {
public:
    virtual ~Host() = default;
    virtual engine::Value call(std::string_view className, std::string_view method,
                               const Arguments& arguments) = 0;
};

// The program sets its host before the launch and null at the end.
void setHost(std::shared_ptr<Host> host);

engine::Value call(std::string_view className, std::string_view method, const Arguments& arguments = {});

// Takes the place of an earlier listener of the same name.
using Listener = std::function<void(const Arguments& arguments)>;
void listen(const std::string& className, const std::string& method, Listener listener);

// For hosts: hands a report over to its listener. Callable from any thread.
void report(std::string className, std::string method, Arguments arguments = {});

// The argument at that place, an empty value when the host sent fewer.
const engine::Value& argument(const Arguments& arguments, std::size_t index);

}  // namespace host
