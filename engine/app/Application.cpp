#include "engine/app/Application.h"

#include <cassert>

namespace engine {

namespace {

Application* present = nullptr;

Application::Device& device() {
    static Application::Device facts;
    return facts;
}

}  // namespace

Application::Application() {
    assert(!present && "there is one application");
    present = this;
}

Application::~Application() {
    present = nullptr;
}

Application* Application::instance() {
    return present;
}

void Application::setDevice(Device facts) {
    device() = std::move(facts);
}

const char* Application::versionText() {
    return device().version.c_str();
}

const char* Application::languageCode() {
    return device().language.c_str();
}

void Application::openAddress(const char* address) {
    if (device().openAddress) device().openAddress(address);
}

void Application::keepScreenOn(bool on) {
    if (device().keepScreenOn) device().keepScreenOn(on);
}

}  // namespace engine
