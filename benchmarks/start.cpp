// The start-up stage that runs while the loading scene plays, at the first start: databases copied, island made.
// Needs the built assets.
#include <chrono>
#include <cstdio>
#include <filesystem>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/GameApplication.h"
#include "game/data/Databases.h"

int main() {
    const std::string home =
        (std::filesystem::temp_directory_path() / "wyvernholt-bench-start").string() + "/";
    std::filesystem::remove_all(home);
    std::filesystem::create_directories(home);
    engine::Files::setAssetRoot(ASSET_ROOT);
    engine::Files::setWritableFolder(home);
    engine::Settings::open(home + "settings.sqlite");

    bool loaded = false;
    const auto begin = std::chrono::steady_clock::now();
    {
        GameApplication application;
        application.setCompletionHandler([&](bool finished) { loaded = finished; });
        application.runInitializeOthersOnWorker();
        application.waitForStartUp();
        const std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - begin;
        if (loaded) std::printf("start.worker_ms %.0f ms\n", passed.count());
    }
    Databases::save.close();
    engine::Settings::close();
    std::filesystem::remove_all(home);
    return loaded ? 0 : 1;
}
