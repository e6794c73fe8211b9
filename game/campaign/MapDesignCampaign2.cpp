#include "game/campaign/MapDesignCampaign2.h"

#include <algorithm>

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/ui/ModernLook.h"

namespace {

constexpr int battlesWithChest[] = {0, 1, 4, 6, 9, 11, 14, 16, 18};  // indices on the map
constexpr int chestPopUpZ = 10;

}  // namespace

bool MapDesignCampaign2::init() {
    setName("MapDesignCampaign2");
    return initWithCampaign(
        BattleType::Campaign2,
        {fightFightDragon3Path + "bg-store-panel-large-top.png",
         pictureForDesign(crossPicture, "btn-cross-normal.png"), std::string(fightFightDragon3MapDesignPath),
         std::string(fightFightDragon3MapDesignLowResulationPath)});
}

void MapDesignCampaign2::decorateCurrent(int index, Node&) {
    if (mapData->battleInfos[index].number() == 1) return;  // no chest before the first victory
    loadChestAdsBtn(
        {"chestAdsClaimStatusCampaign2", nullptr, ChestAdsPopUp::CallFrom::secondCampaign, chestPopUpZ},
        placeOf(index), std::ranges::count(battlesWithChest, index) > 0, RewardedVideo::isReady());
}

void MapDesignCampaign2::battleCallBack(int index) {
    CampaignMap::battleCallBack(index);
    playSound("Fight3/fight-button-map");
}

void MapDesignCampaign2::startBattle() {
    mapData->prepareBattle();
    close();
    loadStorePanel(Panel::battlePreview);
}

// For testers. The opponents are still those of the current battle.
void MapDesignCampaign2::startAnyBattle(int index) {
    startBattle();
    application->battleId = mapData->battleInfos[index].battle_id;
}
