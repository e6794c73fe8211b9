// Base class of a program built on the engine. There is one instance; it is notified of launch, background
// and foreground.
#pragma once

#include <functional>
#include <string>

namespace engine {

class Application {
public:
    static Application* instance();
    Application(const Application&) = delete;
    Application& operator=(const Application&) = delete;

    // Called before a view exists, at the launch (return false to end the program), and when the program goes
    // to the background and returns.
    virtual void initContextAttributes() {}
    virtual bool applicationDidFinishLaunching() = 0;
    virtual void applicationDidEnterBackground() = 0;
    virtual void applicationWillEnterForeground() = 0;

    // Properties and functions of the device.
    struct Device {
        std::string version = "1.0";  // the program's version
        std::string language = "en";  // two or three lower-case letters, no region
        std::function<void(const char* address)> openAddress;
        std::function<void(bool on)> keepScreenOn;
    };
    static void setDevice(Device device);  // called by the platform before the launch
    static const char* versionText();
    static const char* languageCode();
    static void openAddress(const char* address);
    static void keepScreenOn(bool on);

protected:
    Application();
    virtual ~Application();
};

}  // namespace engine
