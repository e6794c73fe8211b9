// Measures how long the slowest colouring picture takes to load and scan, and the longest frame while a
// picture loads.
#include "benchmarks/BenchGame.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/data/DBPaintNumbersInfo.h"

namespace {

constexpr int tries = 3;
constexpr double timeoutMilliseconds = 10000;

double scanTimeOf(int pictureId) {
    double best = timeoutMilliseconds;
    for (int i = 0; i < tries; ++i)
        best = std::min(best, durationOf([&] { ColouringSheet::read(pictureId); }).realTime);
    return best;
}

// Returns the longest frame until the picture is loaded. Frames aren't rendered and don't wait for the
// worker.
double longestLoadingFrameOf(int pictureId) {
    RefPtr<SketchPanel> screen;
    double longest = durationOf([&] { showOnHud((screen = SketchPanel::create(pictureId)).get()); }).realTime;
    for (double passed = 0; !screen->canvas()->sheet() && passed < timeoutMilliseconds;) {
        const double frame = durationOf([] { Stage::frame(0); }).realTime;
        longest = std::max(longest, frame);
        passed += frame;
    }
    screen->close();
    return longest;
}

}  // namespace

int main() {
    const BenchGame game;
    Stage::setDrawing({});
    double scan = 0, frame = 0;
    for (const DBPaintNumbersInfo& picture : DBPaintNumbersInfo::getAllPaintNumbersInfo()) {
        if (!ColouringSheet::read(picture.paintnumbers_id)) return 1;
        scan = std::max(scan, scanTimeOf(picture.paintnumbers_id));
        frame = std::max(frame, longestLoadingFrameOf(picture.paintnumbers_id));
    }
    report("colouring.scan_ms", scan, "ms");
    report("colouring.loading_frame_ms", frame, "ms");
}
