// The base of turn-based fights: the stage, reports, the boss intro, the commentary line, and the animations
// of plain hits and deaths. Derived scenes decide who attacks whom.
#pragma once

#include "game/battle/AutoTurns.h"
#include "game/battle/FightScene.h"
#include "game/battle/PlainHit.h"

class TurnFight : public FightScene {
public:
    using FightScene::FightScene;
    void onClose() override;

protected:
    using Step = std::function<void()>;

    bool initTurns(const std::string& className, float fighterSize = 1);
    // Starts the music and the first turn: after the boss intro or, without a boss, after `pause` seconds.
    void openFight(bool withBoss, float pause, Step firstTurn);
    // Like callWinLoose, but also removes the advertising banner and the commentary.
    void endFight(bool won);

    // Animates a plain hit (see PlainHit). `dealDamage` is called once, when the blow lands; a target that
    // is defeated falls at once. `whenFinished` is called when everything has ended.
    void playPlainHit(FighterObjects& attacker, FighterObjects& target, Step dealDamage, Step whenFinished);
    // Animates a death, and zooms in on it if no opponent is left.
    void playDeath(FighterObjects& fighter, Step whenFinished = {});

    virtual void loadComentry(const std::string& text);
    virtual void hideComentry();
    void announceSkill(const FighterObjects& attacker, const std::string& skill);
    Label* createCommentary(const std::string& text) const;

    void onSequenceEnd(FighterObjects& fighter) override { plainHit.onSequenceEnd(fighter); }
    void loadWinLoose(bool won) override;

    WeakPtr<Label> commentaryLabel;

private:
    void reportStart(const std::string& className);
    void reportEnd(bool won) const;
    void loadBossBattleAnimation(Step whenFinished);
    void showAdBanner(bool shows);

    PlainHit plainHit{[this](float seconds, Step step) { after(seconds, std::move(step)); }};
    std::optional<int> reportedId;  // for the server; read at the start, because the result may change it
    bool hasAdBanner = false, hasShownLastBlow = false;
};
