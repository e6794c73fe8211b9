// A host that returns predefined texts and records its calls.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "host/Host.h"

class RecordingHost : public host::Host {
public:
    RecordingHost() = default;
    // Replaces the host until the end of the test.
    struct Installed {
        Installed() { host::setHost(host); }
        ~Installed() { host::setHost(nullptr); }
        RecordingHost* operator->() const { return host.get(); }
        std::shared_ptr<RecordingHost> host = std::make_shared<RecordingHost>();
    };

    engine::Value call(std::string_view, std::string_view method, const host::Arguments& arguments) override {
        if (method == "getRemoteConfigValue") {
            const auto found = remote.find(arguments[0].asText());
            return found == remote.end() ? "" : found->second;
        }
        std::string line(method);
        for (const engine::Value& argument : arguments) line += "|" + argument.asText();
        calls.push_back(line);
        return method == "getDeviceOSVersion" ? osVersion : "";
    }
    std::vector<std::string> takeCalls() { return std::exchange(calls, {}); }

    std::map<std::string, std::string> remote;
    std::string osVersion = "10";

private:
    std::vector<std::string> calls;
};
