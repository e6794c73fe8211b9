// The thirteen games. The numbers are used in the remote unlock list, picture names and settings keys.
#pragma once

#include <string_view>

enum class MinigameId {
    pullThePin = 1,
    tower = 2,
    bridgeCross = 3,
    pillar = 4,
    ballJump = 5,
    mineSweeper = 6,
    floatingTower = 7,
    rescueMission = 8,
    mergeGrid = 9,
    wantedDragon = 10,
    drawAndFight = 11,
    hyperEvolution = 12,
    dragonEvolution = 13,
};

// A game and the name of its panel in the panel lists.
struct MinigameEntry {
    MinigameId id;
    std::string_view panel;
};
inline constexpr MinigameEntry allMinigames[] = {
    {MinigameId::pullThePin, "PullThePinLevels"},
    {MinigameId::tower, "TowerMinigame"},
    {MinigameId::bridgeCross, "BridgeCross"},
    {MinigameId::pillar, "PillarMinigame"},
    {MinigameId::ballJump, "JumpTitleScene"},
    {MinigameId::mineSweeper, "MineSweeperBoard"},
    {MinigameId::floatingTower, "FloatingTower"},
    {MinigameId::rescueMission, "RescueMission"},
    {MinigameId::mergeGrid, "MergeGrid"},
    {MinigameId::wantedDragon, "WantedDragon"},
    {MinigameId::drawAndFight, "DrawAndFight"},
    {MinigameId::hyperEvolution, "HyperEvolution"},
    {MinigameId::dragonEvolution, "DragonEvolutionMainNode"},
};
