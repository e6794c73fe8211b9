// Every panel there is, on the smallest and on the largest window.
#include <algorithm>

#include "desktop/ScreenSearch.h"
#include "game/PanelList.h"
#include "game/data/FarmData.h"
#include "game/park/GameHud.h"
#include "tests/desktop/ScreenFaults.h"
#include "tests/park/IslandGame.h"

namespace {

struct Window {
    const char* name;
    engine::Size size;
    float inset;
};

class PanelsTest : public IslandGame, public testing::WithParamInterface<Window> {
protected:
    // Some panels show what was just earned or what a farm can grow.
    PanelsTest() : IslandGame(GetParam().size, GetParam().inset) {
        EXPECT_EQ(player->reward(ResourceId::bucks, 10), "");
        FarmData::createFarmInDatabase(101, {93, 104});
    }

    static std::vector<engine::Node*> shown() { return GameHud::current()->children(); }
    // What the HUD holds more than before, the topmost of them.
    static engine::Node* newestSince(const std::vector<engine::Node*>& before) {
        const auto now = shown();
        const auto found = std::find_if(now.rbegin(), now.rend(), [&](engine::Node* node) {
            return std::ranges::find(before, node) == before.end();
        });
        return found == now.rend() ? nullptr : *found;
    }
    // Some have their close button only after the player has seen all.
    void waitForCloseButton() {
        for (int seconds = 0; seconds < 20 && !ScreenSearch::placeOf("close"); ++seconds) pass(1);
    }
    // Without such a button any touch closes.
    void closePanel() {
        const bool hasButton = ScreenSearch::placeOf("close").has_value();
        EXPECT_EQ(hasButton ? player->tap("close") : player->tap({GetParam().size.width / 2, 40}), "");
    }
};

TEST_P(PanelsTest, OpensFitsAndCloses) {
    for (const PanelEntry& entry : allPanels()) {
        SCOPED_TRACE(std::to_string(entry.number) + " " + std::string(entry.name));
        const auto before = shown();
        EXPECT_EQ(player->openPanel(entry.number), "");
        pass(1);
        const engine::WeakPtr<engine::Node> panel = newestSince(before);
        if (!panel) {
            ADD_FAILURE() << "nothing has opened";
            continue;
        }
        EXPECT_EQ(player->expect("*not built yet*").empty(), !entry.create);
        waitForCloseButton();
        EXPECT_EQ(ScreenFaults::of(*panel), "");
        closePanel();
        pass(0.5f);
        EXPECT_FALSE(panel) << "it is still there";
        EXPECT_EQ(newestSince(before), nullptr) << "it has left something behind";
    }
}

INSTANTIATE_TEST_SUITE_P(Windows, PanelsTest,
                         testing::Values(Window{"Smallest", {640, 960}, 24},
                                         Window{"Largest", {1080, 2340}, 0}),
                         [](const auto& test) { return test.param.name; });

}  // namespace
