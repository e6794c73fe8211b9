// What the kind of the battle that is being fought decides: its stage, its number for the server, its reward, and the
// wounds that a challenge's boss keeps from one fight to the next.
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
    // The battle that the application names, fought in a scene of this kind.
    explicit RunningBattle(FightKind fightKind);

    std::string stagePicture() const;
    bool isTournamentFinal() const;
    bool isCampaignBoss(size_t opponents) const;

    // None for battles that the server doesn't follow.
    std::optional<int> statusId() const;
    static int getTournamentBattleId();
    std::string screenName() const;

    ResourceList resourcesRewardAmount() const;
    static ResourceList VIPBonusAmount(ResourceList reward);
    static ResourceList removeBucksFromReward(ResourceList reward);

    // In health; 0 in any other battle than that against a challenge's boss.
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
