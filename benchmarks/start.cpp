// How long the very first start takes: the stage that runs during the loading scene, copies the databases and
// creates the island. Needs the built assets.
#include "benchmarks/Measures.h"
#include "engine/files/Files.h"
#include "game/app/GameApplication.h"
#include "game/data/Databases.h"
#include "tests/TemporaryFolder.h"

int main() {
    const TemporaryFolder home;
    engine::Files::setAssetRoot(ASSET_ROOT);
    engine::Files::setWritableFolder(home.path);

    bool loaded = false;
    const Stopwatch watch;
    {
        GameApplication application;
        application.setCompletionHandler([&](bool finished) { loaded = finished; });
        application.runInitializeOthersOnWorker();
        application.waitForStartUp();
        if (loaded) report("start.worker_ms", watch.passed().whole, "ms");
    }
    Databases::save.close();
    return loaded ? 0 : 1;
}
