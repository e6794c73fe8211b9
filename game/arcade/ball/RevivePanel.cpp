#include "game/arcade/ball/RevivePanel.h"

#include "engine/action/Action.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/arcade/ball/JumpGameOver.h"
#include "game/arcade/ball/JumpGameScene.h"
#include "game/arcade/ball/NativeInterface.h"
#include "game/arcade/ball/Universal.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/Pulse.h"

namespace {

constexpr TextPlace scoreText{{0, 275}, 60, {560, 0}}, bestText{{0, 200}, 45, {560, 0}};
constexpr TextPlace invitation{{0, 105}, 34, {560, 0}};
constexpr Vec2 buttonPlace{0, -50};
constexpr float skipRise = 75, countdownSeconds = 6, skipSeconds = 4.5f;

}  // namespace

bool RevivePanel::init() {
    if (!initBallScreen("RevivePanel", "JumpRevivePanel")) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(127);
    backgroundColorLayer->setZ(1);
    canvas->text(localized("SCORE: %@", Universal::score), scoreText);
    canvas->text(localized("BEST: %@", Universal::highScore.get()), bestText);
    canvas->text("Watch a video to revive", invitation);
    loadProgressTimer();
    run(sequence(delay(skipSeconds), call([this] { loadSkipButton(); })));
    return true;
}

void RevivePanel::loadProgressTimer() {
    const auto& folder = imagesMinigameBallJumpRevivePath;
    reviveButton = canvas->button(
        {.name = "revive", .picture = folder + "revive-btn-progress-bar-back.png", .at = buttonPlace},
        [this] { viewAnAd(); });
    progressTimer =
        reviveButton->add(ProgressBar::create(Sprite::create(folder + "revive-btn-progress-bar-front.png")),
                          reviveButton->middle());
    progressTimer->setRadial(true);
    progressTimer->setPercentage(100);
    progressTimer->run(sequence(progressTo(countdownSeconds, 0), call([this] { endOffer(); })));
    pulse(*reviveButton->add(Sprite::create(folder + "btn-revive.png"), reviveButton->middle()));
    PaymentGuard::protect(*reviveButton);  // protects players who still tap to jump from starting a video
}

void RevivePanel::loadSkipButton() {
    addButton(*this,
              {.name = "skip",
               .picture = buttonPath + "btn-rect-cir-transparent.png",
               .title = "Skip",
               .titleSize = 40,
               .at = {panelSize.width / 2, scaled(skipRise)}},
              [this] { endOffer(); });
}

void RevivePanel::viewAnAd() {
    if (!PaymentGuard::allows(*reviveButton)) return;
    progressTimer->stopAllActions();
    const auto skipped = [this] {
        NativeInterface::playSound(BallSound::click);
        endOffer();
    };
    RewardedVideo::show(this, {.source = "BJRevive", .skipped = skipped},
                        [this] { provideContentForViewAdd(); });
}

void RevivePanel::provideContentForViewAdd() {
    NativeInterface::playSound(BallSound::click);
    auto* game = ancestor<JumpGameScene>();
    close();
    game ? game->revive() : showOnHud(JumpGameScene::create());
}

void RevivePanel::endOffer() {
    if (auto* game = ancestor<JumpGameScene>()) return game->endRun();
    close();
    showOnHud(JumpGameOver::create());
}
