// Three small screens built with the engine alone.
//
//     examples [ASSETS [SHOTS]]
//
// With SHOTS, a folder for screenshots, it plays the screens automatically, faster than real time.
#include <string>

#include "engine/app/Stage.h"
#include "engine/files/Files.h"
#include "engine/files/Image.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/platform/Window.h"
#include "engine/scene/Scene.h"
#include "examples/ListPanel.h"
#include "examples/RewardPopUp.h"
#include "examples/Walker.h"

using namespace engine;

namespace {

std::string shots;

void pass(float seconds) {
    for (; seconds > 0; seconds -= 1.f / 60) Stage::frame(1.f / 60);
}

void shoot(const char* name) {
    Window::screenshot().writePng(shots + "/" + name + ".png");
}

void tap(Vec2 place) {
    TouchDispatcher::began(0, place);
    pass(0.05f);
    TouchDispatcher::ended(0, place);
}

void flick(Vec2 place, Vec2 step) {
    TouchDispatcher::began(0, place);
    for (int i = 0; i < 8; ++i) {
        TouchDispatcher::moved(0, place += step);
        pass(1.f / 60);
    }
    TouchDispatcher::ended(0, place);
}

void playAndShoot() {
    Scene& scene = *Stage::runningScene();
    Walker* walker = Walker::create();
    scene.addChild(walker);
    pass(0.5f);
    tap({180, 430});
    pass(0.25f);
    shoot("walker");
    walker->removeFromParent();

    scene.addChild(ListPanel::create());
    pass(0.1f);
    shoot("list");
    flick({300, 300}, {0, 30});
    pass(0.3f);
    shoot("list-flung");
    pass(2);
    tap({490, 600});
    pass(0.1f);
    shoot("list-bought");
    tap({320, 50});
    flick({300, 500}, {0, -40});
    shoot("list-tab-pulled");

    scene.addChild(RewardPopUp::create(2500));
    pass(1.2f);
    shoot("reward");
    pass(2);
    shoot("reward-counted");
    tap({320, 388});
    tap({590, 1086});
    pass(0.1f);
    shoot("closed");
}

}  // namespace

int main(int count, char** arguments) {
    Files::setAssetRoot(count > 1 ? arguments[1] : "build/assets");
    if (count > 2) shots = arguments[2];
    if (!Window::open({640, 1136}, "Examples", shots.empty())) return 1;
    Stage::runScene(Scene::create());
    if (!shots.empty()) {
        playAndShoot();
    } else {
        Stage::runningScene()->addChild(Walker::create());
        Stage::runningScene()->addChild(ListPanel::create());
        Stage::runningScene()->addChild(RewardPopUp::create(2500));
        while (Window::pump()) {
            Stage::frame(1.f / 60);
            Window::present();
        }
    }
    Stage::reset();
    Window::close();
}
