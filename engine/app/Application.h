// What a program built on the engine derives from: one instance, told of launch, background and foreground.
#pragma once

#include <functional>
#include <string>

namespace engine {

class Application {
public:
    static Application* instance();
    Application(const Application&) = delete;
    Application& operator=(const Application&) = delete;

    // In this order: before any view exists; launched (false ends the program); leaving and coming back.
    virtual void initContextAttributes() {}
    virtual bool applicationDidFinishLaunching() = 0;
    virtual void applicationDidEnterBackground() = 0;
    virtual void applicationWillEnterForeground() = 0;

    // What the device knows and does for the program.
    struct Device {
        std::string version = "1.0";  // of the program
        std::string language = "en";  // two or three lower-case letters, no region
        std::function<void(const char* address)> openAddress;
        std::function<void(bool on)> keepScreenOn;
    };
    static void setDevice(Device device);  // by the platform, before the launch
    static const char* versionText();
    static const char* languageCode();
    static void openAddress(const char* address);
    static void keepScreenOn(bool on);

protected:
    Application();
    virtual ~Application();
};

}  // namespace engine
