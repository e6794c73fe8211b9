// What a program built on the engine derives from: one instance, told of launch, background and foreground.
#pragma once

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

    // Facts of the device, set by the platform before the launch.
    static const char* versionText();   // of the program
    static const char* languageCode();  // two or three lower-case letters, no region
    static void openAddress(const char* address);
    static void keepScreenOn(bool on);

protected:
    Application();
    virtual ~Application();
};

}  // namespace engine
