#include "game/park/StorePanels.h"

#include <algorithm>

#include "game/market/FoodPanel.h"
#include "game/market/MarketPanel.h"
#include "game/park/LevelUpShow.h"
#include "game/park/SoundPanel.h"
#include "game/ui/RewardCollectPanel.h"

namespace {

enum Z { hub = 1, overHub = 2, popUp = 3, levelUp = 4, video = 6, reveal = 100, profile = 999, gate = 1000 };

template <int tab>
engine::Node* market() {
    return MarketPanel::open(tab);
}

}  // namespace

const std::vector<PanelEntry>& allPanels() {
    static const std::vector<PanelEntry> panels = {
        {1, "Dragon", popUp, {}},
        {2, "Summon", hub, {}},
        {3, "Rewards", reveal, RewardCollectPanel::create},
        {4, "Treasure", hub, {}},
        {5, "Choose Team", hub, {}},
        {6, "My Dragons", hub, {}},
        {7, "Campaign", hub, {}},
        {8, "Daily Calendar", hub, {}},
        {9, "Fusion", hub, {}},
        {10, "Gem Store", popUp, {}},
        {11, "Level Up", levelUp, LevelUpShow::create},
        {12, "Dragon Market", hub, market<12>},
        {13, "Habitat Market", hub, market<13>},
        {14, "Battles", overHub, {}},
        {15, "Building Market", hub, market<15>},
        {16, "Grow Food", overHub, FoodPanel::create},
        {17, "Breeding", overHub, {}},
        {18, "Activities", hub, {}},
        {19, "Resource Market", hub, market<19>},
        {20, "Challenge", popUp, {}},
        {21, "Experience", profile, {}},
        {22, "Your Name", profile, {}},
        {23, "Profile", popUp, {}},
        {24, "Card Table", popUp, {}},
        {25, "VIP Points", reveal, {}},
        {26, "Slot Machine", popUp, {}},
        {27, "Free Gems", video, {}},
        {28, "Video", video, {}},
        {29, "First Purchase", popUp, {}},
        {30, "Sound", popUp, SoundPanel::create},
        {31, "Ball Jump", popUp, {}},
        {32, "Ball Shop", popUp, {}},
        {33, "Key Chests", popUp, {}},
        {34, "Your Age", gate, {}},
        {35, "Colouring", popUp, {}},
        {36, "Terms", gate, {}},
        {37, "Daily Tasks", popUp, {}},
        {38, "Lucky Gifts", popUp, {}},
        {39, "Gacha Box", popUp, {}},
        {40, "Dice Board", popUp, {}},
        {41, "Second Campaign", hub, {}},
        {101, "Simulation", hub, {}},
        {102, "Fight Simulation", hub, {}},
        {104, "Level Simulation", hub, {}},
        {105, "Packs and Chests", popUp, {}},
        {106, "Special Offer", popUp, {}},
        {107, "Hatched", popUp, {}},
        {108, "Dragon Book", popUp, {}},
        {109, "Buy a Dragon", popUp, {}},
        {110, "More Games", popUp, {}},
        {111, "Tournaments", popUp, {}},
        {112, "Opponents", popUp, {}},
        {113, "Minigames", popUp, {}},
        {114, "Reward Wheel", popUp, {}},
    };
    return panels;
}

const PanelEntry* findPanel(int number) {
    const auto& panels = allPanels();
    const auto found = std::ranges::find(panels, number, &PanelEntry::number);
    return found == panels.end() ? nullptr : &*found;
}
