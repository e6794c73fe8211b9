#include "game/store/PackChestSinglePanel.h"

#include "engine/files/Settings.h"
#include "game/app/GameApplication.h"
#include "game/app/SessionTime.h"
#include "game/app/Singleton.h"
#include "game/store/InAppUnit.h"

PackChestSinglePanelManager* PackChestSinglePanelManager::sharedManager() {
    return singleton<PackChestSinglePanelManager>();
}

void PackChestSinglePanelManager::init() {
    updateUserInfo("PackChestSinglePanelManager");
    offerUnit = InAppUnit::randomOf(InAppUnit::loadInAppOfKinds({"pack", "chest"}));
}

void PackChestSinglePanelManager::loadOffer() const {
    constexpr int firstSession = 3;
    if (sessionNumber() >= firstSession) showOnHud(PackChestSinglePanel::create());
}

bool PackChestSinglePanel::init() {
    if (!initOffer(PackChestSinglePanelManager::sharedManager()->getInAppOffer(), "One Time Offer!"))
        return false;
    application->offerSourceTag = "PackChestSinglePanel";
    loadDescription("GET THE EXCLUSIVE PACK");
    return true;
}
