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
#include "game/park/PLOMTiledMap.h"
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
    updateUserInfo("Colosseum");
    objectIndex = index;
    objectType = colosseum;
    addSprite();
    settle();
    makeColosseumOpenWithoutGC(0);
    return true;
}

ColosseumData& Colosseum::record() const {
    return *ColosseumData::records()[objectIndex];
}

void Colosseum::addSprite() {
    imageName = colosseumPath + "d" + std::to_string(record().decorInfo.decorid) + ".png";
    Sprite* picture = Sprite::create(imageName);
    const float width =
        PLOMTiledMap::sharedManager()->cellSize().width * static_cast<float>(record().decorInfo.width);
    picture->setScale(deviceScale());
    picture->setAnchor(0.5f, 0);
    picture->setPosition(width / 2, 0);
    setSize({width, shownSize(*picture).height});
    addPicture(picture, 0);
    sign = Sprite::create(colosseumPath + "colosseum-stand-open.png");
    sign->setScale(deviceScale());
    sign->setPosition(size().middle() + scaled(0, signRise));
    addPicture(sign.get(), 1);
}

void Colosseum::makeColosseumOpenWithoutGC(float) {
    const int stamp = engine::Settings::getInt(matchTimeKey);
    if (stamp == 0) engine::Settings::setInt(matchTimeKey, getTime());
    const int left = secondsLeftOf(matchWaitSeconds(), stamp);
    sign->setVisible(left == 0 && PlayerState::currentUser->level >= TagManager::colosseumFightUnlockLevel());
    if (!sign->visible())
        scheduleOnce(&Colosseum::makeColosseumOpenWithoutGC,
                     std::max(static_cast<float>(left), levelCheckSeconds));
}

std::string Colosseum::displayName() const {
    return record().decorInfo.name;
}

Footprint Colosseum::savedFootprint() const {
    return {{record().activeDecor.tilex, record().activeDecor.tiley},
            record().decorInfo.width,
            record().decorInfo.height};
}

void Colosseum::saveCell(Cell cell) {
    record().activeDecor.tilex = cell.x;
    record().activeDecor.tiley = cell.y;
    record().activeDecor.updateDatabase();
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
