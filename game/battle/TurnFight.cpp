#include "game/battle/TurnFight.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/ads/Banner.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/battle/FightEffects.h"
#include "game/battle/StageView.h"
#include "game/goals/Goal.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/Layout.h"

namespace {

constexpr int lastReportedBattle = 25;

constexpr float bossPause = 0.5f, bossEndPause = 0.2f;
constexpr Size bossPicture{1080, 1600};
constexpr float bossStretch = 1.2f;  // the picture may be wider than a tall window by this factor
constexpr float bossEyes = 1457;  // height of the boss's eyes in the picture; shown in the middle of the sky

constexpr float hideSeconds = 0.5f;
constexpr float commentarySize = 28, commentaryY = 38, commentaryMargin = 20, commentaryHeight = 70,
                commentaryOutline = 2;

void playFightMusic() {
    Sound::playMusic(soundFightPath + "fight-music-background.mp3");
}

}  // namespace

bool TurnFight::initTurns(const std::string& className, float fighterSize) {
    if (!initFight(className, fighterSize)) return false;
    field->addChild(createStage(battle.stagePicture(), scaled(FightEffects::shakeMargin)));
    reportStart(className);
    return true;
}

void TurnFight::reportStart(const std::string& className) {
    PLOMNetworking* server = PLOMNetworking::getInstance();
    const std::string number = std::to_string(battle.battleId);
    if (battle.battleId <= lastReportedBattle) server->sendUserActivity("BattleStart_" + number);
    reportedId = battle.statusId();
    if (reportedId) server->sendUserBattleStatus(*reportedId, 1, 0, 0);
    Goal::checkGoalCompletion(GoalType::startBattle, number);
    PLOMFirebaseManager::sendAnalyticsEvent("gae" + className, "0", "0", 1);
    PLOMFirebaseManager::setCurrentScreen(battle.screenName(), className);
    server->sendCustomEvent("first_battle_start");
}

void TurnFight::reportEnd(bool won) const {
    PLOMNetworking* server = PLOMNetworking::getInstance();
    const std::string number = std::to_string(battle.battleId);
    if (battle.battleId <= lastReportedBattle)
        server->sendUserActivity((won ? "BattleWin_" : "BattleLoose_") + number);
    if (reportedId) server->sendUserBattleStatus(*reportedId, 0, !won, won);
}

// Reports the end first, because the result screen may raise the player's level.
void TurnFight::loadWinLoose(bool won) {
    reportEnd(won);
    FightScene::loadWinLoose(won);
}

void TurnFight::showAdBanner(bool shows) {
    if (std::exchange(hasAdBanner, shows) == shows) return;
    shows ? Banner::show() : Banner::remove();
}

void TurnFight::openFight(bool withBoss, float pause, Step firstTurn) {
    showAdBanner(true);
    Step begin = [firstTurn = std::move(firstTurn)] {
        playFightMusic();
        firstTurn();
    };
    if (!withBoss) return after(pause, begin);
    Sound::playMusic(soundFightPath + "campaign-boss-battle-anim.mp3");
    after(bossPause, [this, begin] { loadBossBattleAnimation(begin); });
}

void TurnFight::loadBossBattleAnimation(Step whenFinished) {
    Skeleton* intro = Skeleton::create(skeletalAnimationRigOtherPath + "7637/7637a.json");
    const Size window = Stage::windowSize();
    const float widthScale = window.width / bossPicture.width,
                heightScale = window.height / bossPicture.height;
    intro->setScale(std::clamp(heightScale, widthScale, widthScale * bossStretch));
    intro->setFinishedCallback([this, whenFinished = std::move(whenFinished)](Skeleton* finished) {
        finished->run(sequence(delay(bossEndPause), removeSelf()));
        after(bossEndPause, whenFinished);
    });
    intro->play("1", false);
    add(intro, skyMiddle() - Vec2{0, bossEyes * intro->scale()}, FightZ::intro);
    FightEffects::rumble();
}

void TurnFight::endFight(bool won) {
    showAdBanner(false);
    hideComentry();
    callWinLoose(won);
}

void TurnFight::onClose() {
    showAdBanner(false);
    FightScene::onClose();
}

void TurnFight::playPlainHit(FighterObjects& attacker, FighterObjects& target, Step dealDamage,
                             Step whenFinished) {
    loadComentry(localized("%@ went for a hit attack.", attacker.kindName()));
    plainHit.play(
        *field, attacker, target, std::move(dealDamage),
        [this, &target](Step whenDown) { playDeath(target, std::move(whenDown)); }, std::move(whenFinished));
}

void TurnFight::playDeath(FighterObjects& fighter, Step whenFinished) {
    loadComentry(localized("%@ is eliminated.", fighter.kindName()));
    FightEffects::loadEliminatedAnimation(*field, fighter);
    FightEffects::loadDeadAnimation(*field, fighter, std::move(whenFinished));
    if (hasShownLastBlow || std::ranges::any_of(opponentFighters, &Fighter::isAlive)) return;
    hasShownLastBlow = true;  // one blow may defeat several opponents, but only one death is shown close up
    FightEffects::closeUp(*field, fighter.chest());
}

void TurnFight::announceSkill(const FighterObjects& attacker, const std::string& skill) {
    loadComentry(localized("%@ used %@ skill to attack.", attacker.kindName(), skill));
}

Label* TurnFight::createCommentary(const std::string& text) const {
    Label* label = createLabel(text, fightFont(), scaled(commentarySize));
    label->setTextColor(white);
    label->setOutline(black, scaled(commentaryOutline));
    label->shrinkToFit({panelSize.width - 2 * scaled(commentaryMargin), scaled(commentaryHeight)});
    return label;
}

void TurnFight::hideComentry() {
    if (commentaryLabel)
        commentaryLabel->run(
            sequence(moveTo(hideSeconds, {commentaryLabel->x(), -scaled(commentaryY)}), removeSelf()));
}

void TurnFight::loadComentry(const std::string& text) {
    if (has(commentaryLabel)) commentaryLabel->removeFromParent();
    commentaryLabel =
        add(createCommentary(text), {panelSize.width / 2, scaled(commentaryY)}, FightZ::controls);
}
