#include "game/market/BuyProduct.h"

#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/Panels.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/market/MarketPanel.h"
#include "game/park/Nursery.h"
#include "game/ui/AlertView.h"
#include "game/ui/ModernLook.h"
#include "game/ui/PLOMScoreBar.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float pictureHeight = 245, nameHeight = 110, nameSize = 26;
constexpr float newTagHeight = 335, newTagX = 95;
constexpr int glowingStars = 4, glow = 7635;
constexpr Rect glowArea{-132, -178, 264, 366};

}  // namespace

void BuyProduct::listWares() {
    showNewTag = application->isNewProductUnlocked;
    for (const DBProductInfo& kind : DBProductInfo::getElementaLALLProducts(0, 0))
        wares.push_back({kind.productid, kind.level, kind.price});
    putNewestFirst();
}

ShopCard* BuyProduct::loadCellContent(const Ware& ware) {
    const DBProductInfo kind = DBProductInfo::getProductInfo(ware.id);
    ShopCard* card = ShopCard::create(lookPicture(
        storePath + "background-" + std::to_string(kind.element) + ".png", "background-common-cell.png"));
    card->addPicture(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(ware.id) + "b.png",
                     pictureHeight);
    card->addText(kind.name, nameHeight, nameSize);
    card->addStars(kind.star);
    card->addFlag(kind.element);
    if (showNewTag && kind.level == application->currentUser->level)
        card->addPicture(imagesResourceBarPath + "tag-btn-fight.png", newTagHeight)->setX(newTagX);
    if (kind.star >= glowingStars) {
        ClipNode* area = ClipNode::create(glowArea);
        Skeleton* sparks = loadSkeletonAnimation(glow, "a", "1");
        sparks->setScale(-1, 1);
        area->add(sparks, {0, glowArea.y});
        card->addChild(area);
    }
    return card;
}

void BuyProduct::buy(const Ware& ware) {
    if (!Nursery::setNurseryAddEgg(DBProductInfo::getProductInfo(ware.id)))
        return void(showAlert("Can't buy???", "Your nursery is Full."));
    playSound("button-tab-buy.mp3");
    if (ware.level == application->currentUser->level) PLOMScoreBar::setExclamatoryDisabled();
    MarketPanel::closeIfOpen();
}

void BuyProduct::offerResources(const Ware&) {
    application->offerSourceTag = "BuyProduct";
    if (TagManager::getInAppEnabled() == 2 && !RewardedVideo::isReady())
        return loadStorePanel(Panel::gemStore);
    RewardedVideo::openFreeGems("BuyProductMarket");
}

void BuyProduct::levelRefusalRead() {
    MarketPanel::closeIfOpen();
    loadStorePanel(Panel::battleHub);
}
