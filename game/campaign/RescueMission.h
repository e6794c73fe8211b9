// Every tenth battle of the first campaign frees a caged dragon, where the remote switch for it is on.
#pragma once

#include <cstdlib>
#include <iterator>

struct RescueMission {
    static constexpr int getRescueLevel() { return 10; }  // battles from one cage to the next
    static constexpr bool canShowRescueProductInMap(int battleId) { return battleId % getRescueLevel() == 0; }
    static constexpr int getRescueStageNumber(int battleId) {
        return (battleId + getRescueLevel() - 1) / getRescueLevel();
    }

    // The kind in the cage of that battle.
    static int getRescueProduct(int battleId) {
        constexpr int kinds[] = {2317, 2813, 2809, 2802, 2338, 2806, 2818, 2869, 2988, 5933};
        return kinds[std::abs(getRescueStageNumber(battleId) - 1) % std::size(kinds)];
    }
};
