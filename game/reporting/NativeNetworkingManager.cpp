#include "game/reporting/NativeNetworkingManager.h"

#include "game/Panels.h"
#include "game/app/Singleton.h"

namespace {

constexpr const char* hostClass = "PLOMNetworking";

}  // namespace

NativeNetworkingManager* NativeNetworkingManager::getInstance() {
    return singleton<NativeNetworkingManager>();
}

void NativeNetworkingManager::init() {
    updateUserInfo(typeid(this).name());
    host::listen(hostClass, "onNetworkGetRequestStatus",
                 [](const host::Arguments& sent) { getInstance()->gets.deliver(sent); });
    host::listen(hostClass, "onNetworkPostRequestStatus",
                 [](const host::Arguments& sent) { getInstance()->posts.deliver(sent); });
}

void NativeNetworkingManager::getRequest(const std::string& address, Completion completion) {
    gets.start("getRequest", {address}, std::move(completion));
}

void NativeNetworkingManager::postRequest(const std::string& address, const std::string& body,
                                          Completion completion) {
    posts.start("postRequest", {address, body}, std::move(completion));
}

void NativeNetworkingManager::Requests::start(const std::string& method, host::Arguments arguments,
                                              Completion completion) {
    if (!completion) {
        host::call(hostClass, method + "WithoutCallback", arguments);
        return;
    }
    const std::string id = std::to_string(++count);
    completions[id] = std::move(completion);
    arguments.emplace_back(id);
    host::call(hostClass, method, arguments);
}

void NativeNetworkingManager::Requests::deliver(const host::Arguments& answerAndId) {
    if (const auto waiting = completions.extract(host::argument(answerAndId, 1).asText()))
        waiting.mapped()(true, host::argument(answerAndId, 0).asText());
}
