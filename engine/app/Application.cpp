#include "engine/app/Application.h"

#include <cassert>

namespace engine {

namespace {

Application* application = nullptr;

Application::Device& device() {
    static Application::Device instance;
    return instance;
}

}  // namespace

Application::Application() {
    assert(!application && "there is one application");
    application = this;
}

Application::~Application() {
    application = nullptr;
}

Application* Application::instance() {
    return application;
}

void Application::setDevice(Device newDevice) {
    device() = std::move(newDevice);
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
