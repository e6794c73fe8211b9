#include "game/campaign/CampaignMap.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/Texts.h"
#include "game/campaign/AfterCelebration.h"
#include "game/campaign/CampaignProgress.h"
#include "game/goals/Goal.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ParticlePresets.h"
#include "game/ui/Pulse.h"

namespace {

constexpr int battlesOnAPicture = 10, dotsBetweenBattles = 3;
constexpr float scrollSpeed = 1500, arrowGap = 115;
constexpr float dotSeconds = 0.2f, revealDelay = 1, revealSeconds = 0.5f, revealScale = 1.5f;
constexpr float throbPause = 0.2f, throbSeconds = 0.4f, throbScale = 1.2f;
constexpr int revealStars = 300;

std::string buttonPicture(std::string_view name) {
    return fightMapDesignPath + "btn-map-design-" + std::string(name) + ".png";
}

std::string landPicture(const std::string& folder, int number) {
    return folder + "bg-map-design-" + std::to_string(number) + ".jpg";
}

void throb(ScrollableButton& button) {
    button.run(
        forever(sequence(delay(throbPause), scaleTo(throbSeconds, throbScale), scaleTo(throbSeconds, 1))));
    pulse(*button.getImage());
}

// Scales the node up from 0. Waits until the victory and the level-up have been shown.
void popIn(Node& node, std::function<void()> then) {
    const float scale = node.scale();
    node.setScale(0);
    afterCelebration(node, [&node, scale, then = std::move(then)] {
        node.run(sequence(delay(revealDelay), scaleTo(revealSeconds, revealScale * scale),
                          scaleTo(revealSeconds, scale), call(then)));
    });
}

}  // namespace

bool CampaignMap::initWithCampaign(BattleType campaign, const Look& look) {
    if (!initWithTouch()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(255);
    loadTopBar(look.topBar);
    loadBarTitle("Battle Map");
    loadCrossButton(look.cross);

    mapData = MapData::current(campaign, false);
    if (!mapData || !mapData->battleInfo) return true;
    MapData::loadOpponentFighter(*mapData);
    loadPictures(look);
    // Reveals the running battle only if it is the one unlocked last, which can also be on the previous map.
    const int running = mapData->getRunningBattleIndex();
    loadAllBattles(CampaignProgress::takeNewlyUnlocked(campaign) == running && running > 0);
    scrollTo(placeOf(mapData->getBattleIndex()).y, scrollSpeed);
    return true;
}

// Each map of a campaign uses the next two pictures; when there are no more, the first ones are reused.
void CampaignMap::loadPictures(const Look& look) {
    const auto maps = DBMapInfo::getAllMapInfo(mapData->mapInfo.battleType());
    const auto mapsBefore = std::ranges::find(maps, mapData->mapId, &DBMapInfo::map_id) - maps.begin();
    const std::string& folder = application->isLowDevice ? look.smallPictures : look.pictures;
    int first = 2 * static_cast<int>(mapsBefore) + 1;
    if (!isImageExistInProject(landPicture(folder, first))) first = 1;
    loadLand(landPicture(folder, first), landPicture(folder, first + 1));
}

Vec2 CampaignMap::placeOf(int index) const {
    const auto parts = componentsSeparatedByString(mapData->battleInfos[index].position, ",");
    if (parts.size() != 2) return {};
    // `position` contains y before x, relative to the lower left corner of the battle's picture.
    const int picturesBelow = index / battlesOnAPicture;
    return {static_cast<float>(toInt(parts[1])),
            static_cast<float>(toInt(parts[0])) + pictureHeight() * picturesBelow};
}

// Once all battles are won, the last one stays the current one and can be fought again.
void CampaignMap::loadAllBattles(bool revealsCurrent) {
    const int current = mapData->getBattleIndex();
    for (int index = 0; index < static_cast<int>(mapData->myBattles.size()); ++index) {
        const bool isOpen = mapData->myBattles[index].is_unlock != 0;
        if (isOpen && index > 0) addTrail(index, index == current && revealsCurrent);
        if (index != current) addBattleButton(index, isOpen);
    }
    loadCurrentBattle(current, revealsCurrent);
}

ScrollableButton* CampaignMap::addBattleButton(int index, bool looksOpen) {
    const DBBattleInfo& battle = mapData->battleInfos[index];
    const bool isWon = looksOpen && mapData->myBattles[index].is_claim != 0;
    const bool isUndefeatedBoss = battle.isBoss() && !isWon;
    const std::string_view picture = isUndefeatedBoss
                                         ? (looksOpen ? "boss-battle-played" : "boss-battle-locked")
                                         : (looksOpen ? "play-normal" : "locked");
    ScrollableButton* button = addLandButton(
        "battle-" + std::to_string(battle.number()), buttonPicture(picture), placeOf(index),
        [this, index] { battleCallBack(index); },
        looksOpen && !isUndefeatedBoss ? buttonPicture("play-selected") : "");
    if (looksOpen) addNumber(*button, buttonTextOf(battle));
    return button;
}

// Adds the dots between the previous battle and this one.
void CampaignMap::addTrail(int index, bool grows) {
    const Vec2 from = placeOf(index - 1), step = (placeOf(index) - from) * (1.f / (dotsBetweenBattles + 1));
    for (float dot = 1; dot <= dotsBetweenBattles; ++dot) {
        Sprite* sprite = land->add(Sprite::create(buttonPicture("play-dot")), from + step * dot, dotZ);
        if (!grows) continue;
        sprite->setScale(0);
        afterCelebration(*sprite, [sprite, dot] {
            sprite->run(sequence(delay(dot * dotSeconds), scaleTo(dotSeconds, 1)));
        });
    }
}

void CampaignMap::loadCurrentBattle(int index, bool isRevealed) {
    const WeakPtr<Node> lock = isRevealed ? addBattleButton(index, false) : nullptr;
    ScrollableButton* button = addBattleButton(index, true);
    ScrollableButton* fight = addFightButton(buttonPath + "btn-rect-cir-green-nor.png", placeOf(index),
                                             [this, index] { battleCallBack(index); });
    showArrowSprite(index, *fight);
    decorateCurrent(index, *fight);
    if (isRevealed) return unlockNewBattle(*button, *fight, lock);
    throb(*button);
    pulse(*fight->getImage());
}

void CampaignMap::unlockNewBattle(ScrollableButton& button, ScrollableButton& fight, WeakPtr<Node> lock) {
    popIn(fight, [&fight] { pulse(*fight.getImage()); });
    popIn(button, [this, &button, lock] {
        if (lock) lock->removeFromParent();
        land->add(ParticleStarExplosion::createWithTotalParticles(revealStars), button.position(), chestZ);
        throb(button);
    });
}

// The arrow is a child of the button, so that both scale up together when the battle is revealed.
void CampaignMap::showArrowSprite(int index, Node& fightButton) {
    Goal* goals = Goal::sharedManager();
    if (!goals->guidedGoal) return;
    const bool isAskedFor = goals->asksForBattle(mapData->battleInfos[index].battle_id);
    // Keeps the arrow away from the road, which comes from the previous battle.
    const bool comesFromLeft = index > 0 && placeOf(index - 1).x < placeOf(index).x;
    if (isAskedFor)
        addGuideArrow(fightButton, {comesFromLeft ? arrowGap : -arrowGap, 0},
                      comesFromLeft ? Pointing::left : Pointing::right, 1, 1);
    goals->showStep(isAskedFor ? GuidanceStep::fight : GuidanceStep::none);
}

void CampaignMap::battleCallBack(int index) {
    if (GameApplication::isCheatProfile())
        startAnyBattle(index);
    else if (mapData->myBattles[index].isCurrent() || mapData->getRunningBattleIndex() < 0)
        startBattle();
}
