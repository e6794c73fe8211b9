// Measures the part of the very first start that copies the databases and creates the island on a worker
// thread, while the loading scene is shown. Needs the built assets.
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
        if (loaded) report("start.worker_ms", watch.passed().realTime, "ms");
    }
    Databases::save.close();
    return loaded ? 0 : 1;
}
