// A minigame on the smallest screen, played at a frame rate chosen by the test.
#pragma once

#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "game/minigames/frame/Minigame.h"
#include "tests/park/IslandGame.h"

class MinigameTest : public IslandGame {
protected:
    MinigameTest() : IslandGame({640, 960}) { finishGoals(); }

    static void play(float seconds, float framesPerSecond) {
        for (int frame = 0; frame < static_cast<int>(seconds * framesPerSecond); ++frame)
            Stage::frame(1 / framesPerSecond);
    }
    static const Node* find(const Node& node, const std::string& name) {
        if (node.name() == name) return &node;
        for (const Node* child : node.children())
            if (const Node* found = find(*child, name)) return found;
        return nullptr;
    }
    static Vec2 placeOf(const std::string& name) {
        const Vec2 place = find(*StorePanel::findOpen<Minigame>(), name)->worldBox().middle();
        EXPECT_TRUE(Rect::of(Stage::windowSize()).contains(place)) << name << " is off the screen";
        return place;
    }
    static void closePanels() {
        while (StorePanel* panel = StorePanel::findOpen<StorePanel>()) panel->close();
    }
};
