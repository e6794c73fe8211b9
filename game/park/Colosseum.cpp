#include "game/park/Colosseum.h"

#include <algorithm>
#include <cmath>

#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/StartStamp.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr const char *matchAction = "colosseum", *matchTimeKey = "colosseum_match_time_withoutGC";
constexpr float signRise = 100, levelCheckSeconds = 1;

int matchWaitSeconds() {
    const double serial = ColosseumFakePlayerManager::sharedManager()->currentSerial;
    const int minutes =
        static_cast<int>(2 * std::pow(serial, TagManager::colosseumFightRefillTimePower() / 100.0));
    return 60 * std::min(std::max(minutes, TagManager::colosseumFightMinRefillTime()),
                         TagManager::colosseumFightMaxRefillTime());
}

}  // namespace

bool Colosseum::init(int index) {
    if (!Objects::init()) return false;
    updateUserInfo("P9Colosseum");
    objectIndex = index;
    objectType = colosseum;
    addSprite(colosseumPath);
    addSign();
    finishInit();
    makeColosseumOpenWithoutGC(0);
    return true;
}

PlacedDecor& Colosseum::record() const {
    return *ColosseumData::records()[objectIndex];
}

void Colosseum::addSign() {
    sign = Sprite::create(colosseumPath + "colosseum-stand-open.png");
    sign->setScale(deviceScale());
    sign->setPosition(size().middle() + scaled(0, signRise));
    addPicture(sign.get(), 1);
}

void Colosseum::makeColosseumOpenWithoutGC(float) {
    const int stamp = startStamp(matchTimeKey);
    if (stamp == 0) engine::Settings::setInt(matchTimeKey, getTime());
    const int left = secondsLeftOf(matchWaitSeconds(), stamp);
    sign->setVisible(left == 0 && PlayerState::currentUser->level >= TagManager::colosseumFightUnlockLevel());
    if (!sign->visible())
        scheduleOnce(&Colosseum::makeColosseumOpenWithoutGC,
                     std::max(static_cast<float>(left), levelCheckSeconds));
}

std::vector<PLOMButtonItem> Colosseum::menuButtons() {
    return {{imagesButtonPath + "btn-match-start-fakeplayer", matchAction},
            {imagesButtonPath + "btn-move", "move"}};
}

void Colosseum::menuPressed(const std::string& action) {
    if (action != matchAction) return;
    playSound("fight-open.mp3");
    loadStorePanel(Panel::tournaments);
}
