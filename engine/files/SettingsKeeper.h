// Another home for the settings, which an application brings along: its own database, for example. While it is ready it takes
// every change, and the settings file answers only for keys that it has never heard of. Called from any thread.
#pragma once

#include <optional>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

class SettingsKeeper {
public:
    // It must live until another one, or null, takes its place. Settings::close ends its use, too.
    static void use(SettingsKeeper* keeper);

    virtual ~SettingsKeeper() = default;
    virtual bool isReady() const = 0;
    // An empty value stands for a key that was removed.
    virtual std::optional<Value> find(std::string_view key) const = 0;
    virtual void keep(std::string_view key, const Value& value) = 0;
};

}  // namespace engine
