#include "game/activities/BoardHudButtons.h"

#include "engine/action/Action.h"
#include "game/activities/ChestKeys.h"
#include "game/activities/JigsawRules.h"
#include "game/activities/LuckyGifts.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/ui/AlertMark.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr float timeSize = 21, timeRoom = 88;
constexpr int secondsBetweenPulses = 5, timeZ = 21;  // timeZ: in front of the button's name plate
constexpr Color3B pulseColor{255, 100, 0};

}  // namespace

bool BoardHudButton::init(std::string_view image) {
    if (!ImageItem::init(Sprite::create(image), nullptr, nullptr, {})) return false;
    timeBar = add(Sprite::create(imagesMinigamePuzzleGamePath + "puzzle-game-time-bar.png"), {}, timeZ);
    timeBar->setPosition(middle().x, timeBar->middle().y);
    timeBar->setVisible(false);
    timeBar->setTintsChildren(true);
    timeLabel = timeBar->add(PanelTexts::createLabel("", timeSize), timeBar->middle(), 1);
    timeLabel->shrinkToFit({timeRoom, 0});
    alertBadge = addAlertMark(*this, "alertBadge");
    if (showsFreeTries()) schedule(&BoardHudButton::updateTimer, 1);
    return true;
}

std::string BoardHudButton::timeFormatter(int seconds) {
    const std::string clock = NumberTexts::getShortClockTimeString(seconds);
    return seconds < 60 ? localized("%@s", clock.substr(clock.find(':') + 1))
                        : localizedAs("%@s (clock)", "%@s", clock);
}

void BoardHudButton::updateTimer(float) {
    const int left = secondsLeft();
    timeBar->setVisible(left > 0);
    alertBadge->setVisible(left <= 0);
    if (left <= 0) return;
    timeLabel->setText(timeFormatter(left));
    timeBar->stopAllActions();
    timeBar->setColor(white);
    if (left % secondsBetweenPulses == 0)
        timeBar->run(sequence(tintTo(0.5f, pulseColor), tintTo(0.5f, white)));
}

bool PGBoardGameHudButton::showsFreeTries() const {
    return ChestKeys::isFreeClaimEnabled();
}

int PGBoardGameHudButton::secondsLeft() const {
    return ChestKeys::getPGBoardFreeKeyRemainingTime();
}

bool JigsawGameHudButton::showsFreeTries() const {
    return TagManager::getJigsawFreeClaimTimeShowType() == 1;
}

int JigsawGameHudButton::secondsLeft() const {
    return JigsawRules::getJigsawFreeClaimRemainingTime();
}

int LuckyGiftsGameHudButton::secondsLeft() const {
    return LuckyGifts::freeSpin.secondsLeft();
}
