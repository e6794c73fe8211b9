#include "game/battle/StageView.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/ui/Layout.h"

namespace {

constexpr int stageCount = 18;
constexpr float horizon = 0.78f;      // its height, as a share of the picture's height
constexpr float skyMiddleY = 0.895f;  // as a share of the window's height
constexpr float maxStretch = 1.07f;   // a distortion that isn't noticeable

}  // namespace

Sprite* createStage(const std::string& picture, float margin) {
    Sprite* stage = Sprite::create(picture);
    const Size window = Stage::windowSize(), covered{window.width + 2 * margin, window.height + 2 * margin};
    const float widthScale = covered.width / stage->size().width,
                heightScale = covered.height / stage->size().height;
    stage->setScale(std::max(widthScale, heightScale / maxStretch),
                    std::max(heightScale, widthScale / maxStretch));
    stage->setAnchor(0.5f, horizon);
    stage->setPosition(Vec2{window.width / 2, covered.height * horizon - margin} -
                       Stage::safeArea().origin());
    return stage;
}

Vec2 skyMiddle() {
    const Size window = Stage::windowSize();
    return Vec2{window.width / 2, window.height * skyMiddleY} - Stage::safeArea().origin();
}

Sprite* createStageView(int stage, Size size, float shownFrom) {
    const std::string folder(GameApplication::sharedApplication()->isLowDevice
                                 ? std::string_view(fightStageLowResulationPath)
                                 : std::string_view(fightStagePath));
    if (stage < 1 || stage > stageCount) stage = 1;
    Sprite* view = Sprite::create(folder + "fight-stage-background-" + std::to_string(stage) + ".jpg");
    const Size whole = view->size();
    view->setTextureRect({0, whole.height * shownFrom, whole.width, whole.width * size.height / size.width});
    fitWidth(*view, size.width);
    return view;
}
