// The fight of the second campaign, in real time: every dragon attacks at its own pace. There are three
// waves, between which the stage scrolls; each must be defeated before a countdown ends. The player triggers
// the dragons' powers or switches to automatic; during a power all other dragons and the countdown pause.
#pragma once

#include <string>
#include <vector>

#include "game/battle/FightScene.h"

class PowerButton;

class FightDragon_Auto_3 : public FightScene {
public:
    static FightDragon_Auto_3* create() { return make<FightDragon_Auto_3>(); }
    FightDragon_Auto_3() : FightScene(FightKind::waves) {}
    bool init() override;
    void update(float seconds) override;

    bool isTimeUp() const override { return timeLeft < 1; }
    static std::string getClockTimeString(int seconds);

    static constexpr int waveCount = 3;
    int waveIndex = 0;  // 1 to waveCount; 0 before the first wave

protected:
    void onSequenceEnd(FighterObjects& fighter) override;
    void loadWinLoose(bool won) override;

private:
    // The screen.
    void loadBackground();
    void loadAllFighter();
    void loadWaveCount();
    void loadTime();
    void loadPowerButton();
    void setPowerEnableButton();
    float getPositionForWaveIndex(int wave) const;
    Node& stageOf(const Fighter& fighter) const { return fighter.isOwned ? *field : *battleLayer; }

    // The waves.
    Team getOpponentDragon(int wave) const;
    void setNextWaveIndex();
    void updateWaveCount();
    void restartTime();
    void startScroll();
    void startFight();
    void endWaveIfDecided();
    void stopAll();  // stops attacks and powers, but not the countdown
    void updateTime();

    // Attacks.
    void attackAfter(FighterObjects& fighter, float seconds);
    FighterObjects* randomTarget(const Fighter& attacker) const;
    void hit(FighterObjects& attacker);
    void showWound(FighterObjects& target, bool isFatal);
    void flinch(FighterObjects& target);

    // The powers.
    void updatePowerButtonTime(float);  // also uses ready powers if `isAutoPower` is set
    void powerAttackStart(int index);
    void showPowerHit(const FighterObjects& attacker, FighterObjects& target);
    void finishPowerAttack(FighterObjects& attacker, FighterObjects& target);
    void pauseAll(bool pauses);

    WeakPtr<Node> battleLayer;  // scrolls; contains the background and the opponents
    std::vector<WeakPtr<Sprite>> waveIcons;
    std::vector<WeakPtr<PowerButton>> powerButtons;
    WeakPtr<ImageItem> autoPowerButton;
    WeakPtr<Label> timeLabel;

    Team waveOpponents;
    int serverId = 0;  // identifies this battle in reports to the server
    int timeLeft = 1;
    float partOfSecond = 0;
    bool isScrolling = false, isWaveRunning = false, isAutoPower = false;
    FighterObjects* powerAttacker = nullptr;  // the dragon whose power is active; null otherwise
};
