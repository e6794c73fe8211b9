// Everything that depends on the mode of the current battle: the stage's picture, the battle's number for the
// server, the reward, and the damage that a challenge's boss keeps between fights.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "game/app/BattleType.h"
#include "game/data/ResourceList.h"

class MapData;

enum class FightKind { manual, automatic, withSkills, waves };

class RunningBattle {
public:
    // Reads the current battle from GameApplication.
    explicit RunningBattle(FightKind fightKind);

    std::string stagePicture() const;
    bool isTournamentFinal() const;
    bool isCampaignBoss(size_t opponents) const;

    // The battle's number for the server. Empty for battles that aren't reported.
    std::optional<int> statusId() const;
    static int getTournamentBattleId();
    std::string screenName() const;

    ResourceList resourcesRewardAmount() const;
    static ResourceList VIPBonusAmount(ResourceList reward);  // returns the reward including the bonus
    static ResourceList removeBucksFromReward(ResourceList reward);

    // The stored damage, in health points; 0 unless the opponent is a challenge's boss.
    int bossDamage() const;
    void storeBossDamage(int damage) const;

    FightKind kind;
    BattleType type;
    int battleId;
    std::shared_ptr<MapData> mapData;
    bool isChallengeBossBattle = false;

private:
    std::string stageNumber() const;
    std::optional<ResourceList> listedReward() const;
};
