// Where the settings last, which an application brings along: its own database, for example. While it is ready it answers
// for all of them. Called from any thread.
#pragma once

#include <optional>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

class SettingsKeeper {
public:
    // It must live until another one, or null, takes its place. What was set before it came goes to it, except the keys that
    // it knows.
    static void use(SettingsKeeper* keeper);

    virtual ~SettingsKeeper() = default;
    virtual bool isReady() const = 0;
    // An empty value stands for a key that was removed.
    virtual std::optional<Value> find(std::string_view key) const = 0;
    virtual void keep(std::string_view key, const Value& value) = 0;
};

}  // namespace engine
