// Persistent storage for Settings, provided by the application, for example in its database. While it is
// ready, Settings reads and writes only this storage. Called from any thread.
#pragma once

#include <optional>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

class SettingsStorage {
public:
    // The storage must exist until this is called with another one or null. Settings made before the call are
    // moved to the storage, except for keys that it already has.
    static void use(SettingsStorage* storage);

    virtual ~SettingsStorage() = default;
    virtual bool isReady() const = 0;
    // Returns nothing for an unknown key, and an empty value for one that was removed.
    virtual std::optional<Value> find(std::string_view key) const = 0;
    // An empty value removes the key.
    virtual void store(std::string_view key, const Value& value) = 0;
};

}  // namespace engine
