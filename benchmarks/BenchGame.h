// Runs the real game with its real assets off-screen at 720 x 1280. It starts with an empty home folder and
// plays until the new player's island is shown. Frames are rendered by this machine's graphics driver. Any
// unexpected result aborts the benchmark.
#pragma once

#include <cstdlib>
#include <string>

#include "benchmarks/Measures.h"
#include "desktop/Script.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/video/Film.h"
#include "game/park/GameHud.h"
#include "game/ui/StorePanel.h"
#include "tests/TemporaryFolder.h"

class BenchGame {
public:
    BenchGame() { play("island"); }

    static ProgramOptions optionsFor(const std::string& home) {
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
        engine::Film::prepare();  // the game does this too when it opens a window
        return {.headless = true, .size = {720, 1280}, .home = home, .assets = ASSET_ROOT};
    }
    // Prints the error and ends the benchmark, unless the text is empty.
    static void require(const std::string& error) {
        if (error.empty()) return;
        std::fprintf(stderr, "%s\n", error.c_str());
        std::_Exit(1);
    }
    static void draw(Scene& scene) { engine::Screen::draw(scene, Stage::windowSize()); }

    // Plays a script without rendering. The following frames are rendered.
    void play(std::string_view script) {
        Stage::setDrawing({});
        require(Script::play(script, program));
        Stage::setDrawing(draw);
    }
    // Brings the game to a high level, at which the HUD has all its buttons, and closes all panels that cover
    // them.
    void reachHighLevel() {
        play("tutorial done\ngive 1 1000000\ngive 2 100000\ngive 3 10000\nbattle 40\nclock +86400\nwait 1");
        for (int second = 0; second < settlingSeconds; ++second) {
            while (StorePanel* panel = StorePanel::findOpen<StorePanel>()) panel->close();
            play("wait 1");
        }
    }

    // Remembers the HUD's current children; closeNewPanels() removes those added since.
    void markHud() {
        marked.assign(GameHud::current()->children().begin(), GameHud::current()->children().end());
    }
    std::vector<WeakPtr<Node>> newOnHud() const {
        std::vector<WeakPtr<Node>> nodes;
        for (Node* child : GameHud::current()->children())
            if (std::ranges::find(marked, child, &WeakPtr<Node>::get) == marked.end())
                nodes.emplace_back(child);
        return nodes;
    }
    void closeNewPanels() const {
        for (const WeakPtr<Node>& node : newOnHud())
            if (node) node->removeFromParent();
    }

    const TemporaryFolder home;
    Program program{optionsFor(home.path)};

private:
    static constexpr int settlingSeconds = 20;
    std::vector<WeakPtr<Node>> marked;
};
