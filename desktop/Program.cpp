#include "desktop/Program.h"

#include <chrono>
#include <thread>
#include <utility>

#include "desktop/Tutorial.h"
#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/draw/PictureWorker.h"
#include "engine/files/Files.h"
#include "engine/files/Image.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/net/Download.h"
#include "engine/platform/Heap.h"
#include "engine/platform/Window.h"
#include "engine/scene/Scene.h"
#include "engine/sound/Sound.h"
#include "engine/video/Film.h"
#include "game/app/Config.h"

namespace Stage = engine::Stage;

namespace {

using Clock = std::chrono::steady_clock;

constexpr float frameSeconds = 1.f / 60;
// Limits the frame rate on fast screens, and for hidden windows, which don't wait for the screen.
constexpr std::chrono::milliseconds shortestFrame{12};
constexpr float widestStage = 0.75f;  // width as a share of the height; panels are made for portrait screens
constexpr const char* iconPicture = "Replace/SkeletalAnimation/Animal/2830/i2830c.png";  // the first dragon
constexpr const char* packagedSave = "Replace/scores.sqlite";  // the program can't run without it
constexpr int aboveEverything = 1'000'000;                     // a z-order
constexpr std::tm headlessDate{
    .tm_hour = 10, .tm_mday = 10, .tm_mon = 2, .tm_year = 2027 - 1900};  // a Wednesday in March
constexpr unsigned headlessSeed = 1;
constexpr const char* headlessLanguage = "en";
constexpr const char* headlessCountry = "US";

bool openWindow(const ProgramOptions& options) {
    if (options.headless) {
        engine::Window::openUnseen(options.size, widestStage);
        return true;
    }
    if (!engine::Window::open(options.size, "Wyvernholt", true, widestStage)) return false;
    if (const auto icon = engine::Image::read(iconPicture)) engine::Window::setIcon(*icon);
    engine::pictureWorker().run(engine::Film::prepare);  // loads the decoder while the loading scene plays
    return true;
}

}  // namespace

Program::Program(ProgramOptions chosen) : options(std::move(chosen)) {
    engine::prepareHeap();
    if (!options.headless) return;
    engine::WallClock::takeControl(static_cast<double>(engine::WallClock::secondsOf(headlessDate)));
    engine::Random::seed(headlessSeed);
    language = headlessLanguage;
}

bool Program::refuseToStart(const std::string& reason) const {
    engine::logLine("{}", reason);
    if (!options.headless) engine::Window::showMessage("Wyvernholt", reason);
    return false;
}

bool Program::start() {
    engine::Files::setAssetRoot(options.assets);
    if (!engine::Files::exists(packagedSave))
        return refuseToStart("The game's pictures, sounds and data are missing in " + options.assets);
    engine::Files::setWritableFolder(options.home);
    if (!engine::Files::createFolder(options.home))
        return refuseToStart("The folder for your game can't be made: " + options.home);
    // Two running copies would overwrite each other's save.
    if (!homeLock.take(options.home))
        return refuseToStart("Wyvernholt is already running with the folder " + options.home);
    phone = std::make_shared<host::DesktopHost>(engine::Files::writableFolder());
    if (options.headless) phone->setCountry(headlessCountry);
    host::setHost(phone);

    application.initContextAttributes();
    if (!openWindow(options)) return false;
    engine::Application::Device device = engine::Window::device();
    device.version = GAME_VERSION;
    if (!language.empty()) device.language = language;
    engine::Application::setDevice(std::move(device));
    if (options.inset > 0) {
        const engine::Size size = Stage::windowSize();
        const float inset = options.inset;
        Stage::setWindow(size, {inset, inset, size.width - 2 * inset, size.height - 2 * inset});
    }
    launched = application.applicationDidFinishLaunching();
    host::DesktopHost::storeDeviceFacts();
    // Without a server, the game uses the challenge packs that it comes with.
    engine::Download::allowLocalFiles(Config::sharedManager()->challengeUrl.empty());
    frameBegan = Clock::now();  // so that the launch doesn't count as play time
    return launched;
}

// Sends the game to the background first, as a phone does before it ends an app.
Program::~Program() {
    application.waitForStartUp();
    if (launched) application.applicationDidEnterBackground();
    engine::Download::endAll();
    Stage::reset();
    engine::Window::close();
    host::setHost(nullptr);
    engine::WallClock::release();
    engine::Random::release();
}

void Program::waitForWorkers() {
    application.waitForStartUp();
    engine::pictureWorker().waitForAll();
}

float Program::waitForFrame() {
    if (options.headless) {
        waitForWorkers();
        return frameSeconds;
    }
    std::this_thread::sleep_until(frameBegan + shortestFrame);
    const Clock::time_point before = std::exchange(frameBegan, Clock::now());
    return std::chrono::duration<float>(frameBegan - before).count();
}

void Program::updateAdvertisementScreen() {
    const auto secondsLeft = phone->advertisementSecondsLeft();
    engine::Scene* scene = Stage::runningScene();
    if (secondsLeft && !advertisementScreen && scene) {
        advertisementScreen = AdvertisementScreen::create([this] { phone->closeAdvertisement(); });
        scene->addChild(advertisementScreen.get(), aboveEverything);
    }
    if (!advertisementScreen) return;
    if (secondsLeft) {
        engine::Sound::pauseMusic();  // every frame, because the game may resume it meanwhile
        return advertisementScreen->showSecondsLeft(*secondsLeft);
    }
    advertisementScreen->removeFromParent();
    advertisementScreen = nullptr;
    // A game in the background resumes its music itself when it returns.
    if (!Stage::paused()) engine::Sound::resumeMusic();
}

bool Program::frame() {
    if (!engine::Window::pump()) Stage::end();
    if (Stage::ending()) return false;
    elapsed = waitForFrame();
    phone->advance(elapsed);
    updateAdvertisementScreen();
    if (!advertisementScreen) {
        Stage::frame(elapsed);
    } else {
        engine::WallClock::advanceFrame(elapsed);
        engine::TouchDispatcher::passTime(elapsed);
        Stage::draw();
    }
    if (!options.headless) engine::Window::present();
    return !Stage::ending();
}

bool Program::play(float seconds, const std::function<bool()>& done) {
    for (double played = 0; played < seconds - Stage::roundingError; played += elapsed) {
        if (done && done()) return true;
        if (!frame()) return false;
        if (!keepsSpeechesOpen) Tutorial::closeSpeech();
        if (!keepsJigsawOpen) Tutorial::closeJigsaw();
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
