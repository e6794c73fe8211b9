#include "desktop/Program.h"

#include <chrono>
#include <utility>

#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/draw/PictureWorker.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/net/Download.h"
#include "engine/platform/Window.h"
#include "engine/text/Label.h"

namespace Stage = engine::Stage;

namespace {

constexpr float frameSeconds = 1.f / 60;

double secondsSinceStart() {
    using Clock = std::chrono::steady_clock;
    static const Clock::time_point start = Clock::now();
    return std::chrono::duration<double>(Clock::now() - start).count();
}

}  // namespace

Program::Program(ProgramOptions chosen) : options(std::move(chosen)) {}

bool Program::start() {
    engine::Files::setAssetRoot(options.assets);
    engine::Files::setWritableFolder(options.home);
    if (!engine::Files::createFolder(options.home)) return false;
    engine::Settings::open(options.home + "/settings.sqlite");
    host::DesktopHost::storeDeviceFacts();
    phone = std::make_shared<host::DesktopHost>(engine::Files::writableFolder());
    host::setHost(phone);
    if (options.headless) engine::WallClock::own(engine::WallClock::preciseNow());

    application.initContextAttributes();
    if (!engine::Window::open(options.size, "Wyvernholt", !options.headless)) return false;
    engine::Application::Device device = engine::Window::device();
    device.version = GAME_VERSION;
    engine::Application::setDevice(std::move(device));
    if (options.inset > 0) {
        const engine::Size size = Stage::windowSize();
        const float inset = options.inset;
        Stage::setWindow(size, {inset, inset, size.width - 2 * inset, size.height - 2 * inset});
    }
    if (options.headless) Stage::setDrawing({});  // pictures are drawn when somebody asks for one
    return application.applicationDidFinishLaunching();
}

Program::~Program() {
    application.waitForStartUp();
    engine::Download::endAll();
    Stage::reset();
    engine::Window::close();
    host::setHost(nullptr);
    engine::Settings::close();
    if (options.headless) engine::WallClock::release();
}

void Program::waitForWorkers() {
    application.waitForStartUp();
    engine::pictureWorker().waitForAll();
}

bool Program::frame() {
    if (!engine::Window::pump() || Stage::ending()) return false;
    static double last = secondsSinceStart();
    const double now = secondsSinceStart();
    const float elapsed =
        options.headless ? frameSeconds : static_cast<float>(now - std::exchange(last, now));
    if (options.headless) waitForWorkers();
    phone->advance(elapsed);
    Stage::frame(elapsed);
    if (!options.headless) engine::Window::present();
    return !Stage::ending();
}

bool Program::play(float seconds, const std::function<bool()>& done) {
    double played = 0;
    while (played < seconds - Stage::roundingError) {
        if (done && done()) return true;
        const double before = secondsSinceStart();
        if (!frame()) return false;
        played += options.headless ? frameSeconds : secondsSinceStart() - before;
    }
    return true;
}

void Program::playToTheEnd() {
    while (frame()) {
    }
}

void Program::leaveFor(double seconds) {
    engine::TouchDispatcher::cancelAll();
    application.applicationDidEnterBackground();
    engine::WallClock::moveBy(seconds);
    phone->advance(seconds);
    application.applicationWillEnterForeground();
}
