// What the fights in turns have in common: the stage, the reports, the boss intro, the commentary line, and how a plain
// hit and a death are played. Who attacks whom is up to the derived scene.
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
    // Starts the music, with the boss intro first if there is one.
    void openFight(bool withBoss, float pause, Step firstTurn);
    // As callWinLoose; the banner goes.
    void endFight(bool won);

    // The attacker runs up, strikes and runs home. `land` does the damage, once, when the blow lands; a target that it
    // kills falls at once. `whenOver` comes when all that is over.
    void playPlainHit(FighterObjects& attacker, FighterObjects& target, Step land, Step whenOver);
    // The death of the last opponent is shown from near.
    void playDeath(FighterObjects& fighter, Step whenOver = {});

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
    void loadBossBattleAnimation(Step whenOver);
    void showBanner(bool shows);

    PlainHit plainHit{[this](float seconds, Step step) { after(seconds, std::move(step)); }};
    std::optional<int> reportedId;  // at the start; the result may move the tower or a tournament on
    bool hasBanner = false, hasShownLastBlow = false;
};
