#include "game/battle/StageView.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/ui/Layout.h"

namespace {

constexpr int stageCount = 18;

}  // namespace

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
