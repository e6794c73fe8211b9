#include "game/store/PackOffer.h"

#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"

void openPackOffer(const std::string& source, PackSection section) {
    GameApplication* application = GameApplication::sharedApplication();
    application->offerSourceTag = source;
    application->packOfferMode = static_cast<int>(section);
    loadStorePanel(Panel::packChestOffer);
}

void openResourceOffer(const std::string& source) {
    openPackOffer(source, TagManager::getPackChestOfferType() == 1 ? PackSection::resources
                                                                   : PackSection::packsOrChests);
}
