// Base class of a program built on the engine. There is one instance. It is notified when the program is
// launched, goes to the background and returns to the foreground.
#pragma once

#include <functional>
#include <string>

namespace engine {

class Application {
public:
    static Application* instance();  // null when there is none
    Application(const Application&) = delete;
    Application& operator=(const Application&) = delete;

    virtual void initContextAttributes() {}            // called before the window exists
    virtual bool applicationDidFinishLaunching() = 0;  // false ends the program
    virtual void applicationDidEnterBackground() = 0;
    virtual void applicationWillEnterForeground() = 0;

    // Properties and functions of the device.
    struct Device {
        std::string version = "1.0";  // the program's version
        std::string language = "en";  // two or three lower-case letters, without a region
        std::function<void(const char* address)> openAddress;
        std::function<void(bool on)> keepScreenOn;
    };
    static void setDevice(Device device);  // called by the program before the launch
    static const char* versionText();
    static const char* languageCode();
    static void openAddress(const char* address);
    static void keepScreenOn(bool on);

protected:
    Application();
    virtual ~Application();
};

}  // namespace engine
