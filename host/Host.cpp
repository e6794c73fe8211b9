#include "host/Host.h"

#include <map>
#include <mutex>

#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"

namespace host {

namespace {

std::mutex guard;
std::shared_ptr<Host> current;
std::map<std::string, Listener> listeners;

std::string fullName(std::string_view className, std::string_view method) {
    return std::string(className).append(".").append(method);
}

void deliver(const std::string& name, const Arguments& arguments) {
    Listener listener;
    {
        std::lock_guard lock(guard);
        if (const auto found = listeners.find(name); found != listeners.end()) listener = found->second;
    }
    if (listener) {
        listener(arguments);
    } else {
        engine::logOnce(name, "Host: nobody listens to {}", name);
    }
}

}  // namespace

void setHost(std::shared_ptr<Host> host) {
    std::lock_guard lock(guard);
    current.swap(host);
}

engine::Value call(std::string_view className, std::string_view method, const Arguments& arguments) {
    std::shared_ptr<Host> host;
    {
        std::lock_guard lock(guard);
        host = current;
    }
    return host ? host->call(className, method, arguments) : engine::Value();
}

void listen(const std::string& className, const std::string& method, Listener listener) {
    std::lock_guard lock(guard);
    listeners[fullName(className, method)] = std::move(listener);
}

void report(std::string className, std::string method, Arguments arguments) {
    engine::runOnEngineThread(
        [name = fullName(className, method), sent = std::move(arguments)] { deliver(name, sent); });
}

const engine::Value& argument(const Arguments& arguments, std::size_t index) {
    static const engine::Value none;
    return index < arguments.size() ? arguments[index] : none;
}

}  // namespace host
