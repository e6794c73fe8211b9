// The interface between the game and the phone app around it: calls to the app, and reports from it.
//
// A call names a class and a method of the app and may be made on any thread. Unknown calls have no effect
// and return an empty value, which reads as "" or false. Reports may come on any thread and reach their
// listener on the engine thread. A phone build implements Host; the game stays the same.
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

// The program sets its host before the launch and resets it to null at the end.
void setHost(std::shared_ptr<Host> host);

engine::Value call(std::string_view className, std::string_view method, const Arguments& arguments = {});

// Replaces an earlier listener for the same class and method.
using Listener = std::function<void(const Arguments& arguments)>;
void listen(const std::string& className, const std::string& method, Listener listener);

// For hosts: passes a report to its listener. Callable from any thread.
void report(std::string className, std::string method, Arguments arguments = {});

// Returns the argument at this index, or an empty value when the host sent fewer arguments.
const engine::Value& argument(const Arguments& arguments, std::size_t index);

}  // namespace host
