// The offer for a player who is short of something: its section of resources, unless the server asks for the whole.
#pragma once

#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"

inline void openResourceOffer() {
    constexpr int resourcesSection = 3;
    GameApplication::sharedApplication()->packOfferMode =
        TagManager::getPackChestOfferType() == 1 ? resourcesSection : 0;
    loadStorePanel(Panel::packChestOffer);
}
