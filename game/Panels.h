// Opens a panel without knowing its class or the HUD. Scripts use the same numbers.
#pragma once

#include <string>

namespace engine {
class Node;
}

namespace Panel {
enum Number : int {
    unnumbered = 0,  // for all panels that are created by their callers
    dragon = 1,
    summon = 2,
    rewardReveal = 3,
    idleReward = 4,
    chooseTeam = 5,
    collection = 6,
    campaignMap = 7,
    dailyCalendar = 8,
    fusion = 9,
    gemStore = 10,
    levelUp = 11,
    dragonMarket = 12,
    habitatMarket = 13,
    battleHub = 14,
    buildingMarket = 15,
    crops = 16,
    crossBreed = 17,
    activities = 18,
    resourceMarket = 19,
    fightChallenge = 20,
    experience = 21,
    editName = 22,
    profile = 23,
    cardTable = 24,
    vipPoints = 25,
    slotMachine = 26,
    freeGems = 27,
    ownVideo = 28,
    firstPurchase = 29,
    soundSettings = 30,
    ballJump = 31,
    ballShop = 32,
    keyChests = 33,
    ageGate = 34,
    colouring = 35,
    terms = 36,
    dailyTasks = 37,
    luckyGifts = 38,
    gachaBox = 39,
    diceBoard = 40,
    secondCampaign = 41,
    simulation = 101,
    fightSimulation = 102,
    levelSimulation = 104,
    packChestOffer = 105,
    specialOffer = 106,
    hatchResult = 107,
    dragonBook = 108,
    dragonMarketPopUp = 109,
    moreGames = 110,
    tournaments = 111,
    battlePreview = 112,
    minigames = 113,
    rewardWheel = 114,
};
}  // namespace Panel

// Z-order of the HUD's children; larger ones are drawn above.
namespace PanelZ {
enum Z : int {
    hub = 1,
    overHub = 2,  // above the battle hub
    popUp = 3,
    levelUp = 4,
    video = 6,
    reveal = 100,
    profile = 999,
    overEverything = 1000  // above everything else, for example the question of the player's age
};
}

// All functions below except updateUserInfo are defined in game/PanelList.cpp.
//
// Creates and shows the panel with this number. Does nothing for unknown numbers or before the island exists.
void loadStorePanel(int number);
// Shows a panel created by the caller, and the HUD if it was hidden. Ignores null and closed panels.
void showOnHud(engine::Node* panel, int z = PanelZ::popUp);
// Call it when a panel with large pictures closes: frees them shortly afterwards unless they are shown again.
void dropPicturesSoon();
// The HUD, for adding nodes or searching its children. Null before the island exists.
engine::Node* hudNode();
// Stores, for crash reports, which class was used last and what the player was doing. Also called from the
// start-up worker.
void updateUserInfo(const std::string& className);
