#include "game/park/Fusion.h"

#include "engine/skeleton/Skeleton.h"
#include "game/Panels.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/data/RunningFusion.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr const char* ringFigure = "7736/7736a.json";
constexpr float ringScale = 0.96f;

}  // namespace

bool Fusion::init(int index) {
    if (!Objects::init()) return false;
    updateUserInfo("P6Fusion");
    objectIndex = index;
    objectType = fusionBuilding;
    // The picture is only used for hit tests.
    Sprite* picture = addSprite(decorFusionPath);
    picture->setVisible(false);
    Skeleton* ring = Skeleton::create(skeletalAnimationRigOtherPath + ringFigure);
    ring->play("1", true);
    ring->setScale(scaled(ringScale));
    ring->setPosition(picture->position());
    addPicture(ring, 0);
    finishInit();
    schedule(
        "dragon",
        [this](float) {
            const auto fusion = RunningFusion::running();
            showReady(fusion && fusion->secondsLeft() == 0, Panel::fusion);
        },
        1);
    return true;
}

bool Fusion::isAdViewAvialble() {
    return RunningFusion::running() && RewardedVideo::isReady();
}

std::vector<PLOMButtonItem> Fusion::menuButtons() {
    return {{imagesButtonPath + "btn-fusion", "fusion"}, {imagesButtonPath + "btn-move", "move"}};
}

void Fusion::menuPressed(const std::string& action) {
    if (action != "fusion") return;
    playSound("product-update-open.mp3");
    loadStorePanel(Panel::fusion);
}
