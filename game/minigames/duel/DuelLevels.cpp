#include "game/minigames/duel/DuelLevels.h"

#include <algorithm>

namespace DuelLevels {
namespace {

// The dragon's level, then the enemies of the floors from bottom to top, as in DuelMatch::read.
constexpr std::string_view towerLevelTable[numberOfLevelsTowerMinigame] = {
    "3,2",
    "5,5,3",
    "5,3,5",
    "8,6,12&8,22",
    "7,12&10,8&6,20",
    "9,12,8,20",
    "10,8,10,25,75,45",
    "9,35,6,14,7,11,81",
    "13,11&1,18&2,37&4,69&2,145&9,291",
    "20,45,10,25",
    "11,4,5,18",
    "12,35,15&13,10&5",
    "15,15,10,28",
    "15,40&20,25&5,14,99",
    "16,10,15,35",
    "17,12,25",
    "20,35,18,50",
    "24,16,20,49,99",
    "25,25,30,15,85",
    "26,20,4,45&3,80",
    "27,30&5,50&20,70,95",
    "28,99,76,50,23",
    "31,15,5,47,85",
    "31,25&20,80,65",
    "32,20&35,65,20,120",
    "32,10&48,30,100",
    "33,110,40&10,50",
    "34,40,15,20&16,120",
    "35,10,15&30,40&15,140",
    "36,25&10,65&30,150",
    "38,160,35&30,99",
    "45,22,25&30,115",
    "47,25,90,55&5,180",
    "49,80,48,260&25,160",
    "50,80&24,200,26,40,100,500",
};
constexpr int towerKinds[] = {2847, 2844, 2348, 2801, 2976, 2808};

// The last enemy is the boss. The rescue uses the same levels.
constexpr std::string_view pillarLevelTable[numberOfLevelsPillarMinigame] = {
    "5,3,5",
    "8,6,12,22",
    "8,6,12,17,32",
    "8,6,12,17,32,45",
    "8,6,12,17,32,45,59",
    "8,6,12,17,32,45,59,75",
    "8,6,12,17,32,45,59,75,97",
    "8,6,12,17,32,45,59,75,97,120",
    "15,12,15,27,31,54,78,109,210,500",
};
constexpr int pillarEnemyProductIds[] = {2988, 2856, 2869, 2406, 2317, 2844, 2338, 2817, 2819};

struct Group {
    std::string_view row;
    int kinds[7];
};
constexpr Group floatingTowerEnemyTable[] = {
    {"12,11,22,85,44,170,275,550", {2847, 2811, 2976, 2822, 2976, 2406, 2337}},
    {"12,11,18,28,45,93,125,250", {2847, 2822, 2976, 2811, 2865, 2987, 2990}},
    {"13,11,18,37,69,125,232,391", {2808, 2847, 2811, 2976, 3008, 5895, 3002}},
};

constexpr int lastLevel = 9999;

int rowOf(int level, int rows) {
    return (std::max(level, 1) - 1) % rows;
}

}  // namespace

DuelMatch tower(int level) {
    return DuelMatch::read(towerLevelTable[rowOf(level, numberOfLevelsTowerMinigame)], towerKinds);
}

DuelMatch pillar(int level) {
    return DuelMatch::read(pillarLevelTable[rowOf(level, numberOfLevelsPillarMinigame)],
                           pillarEnemyProductIds);
}

DuelMatch rescue(int level) {
    DuelMatch match = pillar(level);
    match.endsWithLastEnemy = true;
    return match;
}

DuelMatch floatingTower(int level) {
    const Group& group = floatingTowerEnemyTable[level % 3 == 0 ? 2 : level % 2 != 0 ? 0 : 1];
    return DuelMatch::read(group.row, group.kinds);
}

int levelAfter(int level) {
    return level >= lastLevel ? 1 : std::max(level, 1) + 1;
}

}  // namespace DuelLevels
