// The most memory that the game holds in a stranger's first hour, with pictures read as for a player and a frame drawn each
// second. The script's restarts replace this process, which keeps its number and its record. The full path of
// another script may be given.
#include <sys/resource.h>
#include <unistd.h>

#include <filesystem>
#include <optional>

#include "benchmarks/BenchGame.h"

namespace {
constexpr int framesToOneDrawn = 60;
}

int main(int count, char** arguments) {
    namespace fs = std::filesystem;
    const fs::path folder = fs::temp_directory_path() / ("wyvernholt-bench-" + std::to_string(getpid()));
    fs::create_directories(folder);
    fs::current_path(folder);  // for the script's pictures

    ScriptLines lines;
    BenchGame::require(
        lines.open(count > 1 ? arguments[1] : SOURCE_ROOT "tests/play/first-hour.script") ? "" : "no script");
    std::optional<Program> program(BenchGame::optionsFor(folder / "home"));
    Stage::setDrawing([frame = 0](Scene& scene) mutable {
        if (++frame % framesToOneDrawn != 0) return;
        BenchGame::draw(scene);
        glFinish();  // as a window does; else the driver holds dozens of frames at once
    });
    Script script(lines, *program);
    BenchGame::require(script.play());
    if (script.ending() != Script::Ending::kill) program.reset();
    if (script.ending() != Script::Ending::none) {
        lines.goOnInNewProcess(arguments);
        BenchGame::require("can't start again");
    }

    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    report("memory.peak_mb", static_cast<double>(usage.ru_maxrss) / 1024, "MB");
    fs::remove_all(folder);
}
