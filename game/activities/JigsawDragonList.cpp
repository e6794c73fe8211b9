#include "game/activities/JigsawDragonList.h"

#include "engine/widget/ScrollView.h"
#include "game/activities/JigsawRules.h"
#include "game/app/Constants.h"
#include "game/data/DBProductInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"
#include "game/ui/DragonCards.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr int pictureCount = std::size(JigsawRules::pictures), nothingToPlace = -1;
constexpr float stripWidth = 610, viewWidth = 564;
constexpr float cardDistance = 176, cardScale = 0.56f;  // at `minHeight`

// Relative to a card's centre.
constexpr PicturePlace face{{0, 42}, 230}, placeButton{{0, -148}, 250};
constexpr Vec2 flagPlace{-112, 155};
constexpr float flagWidth = 44, starWidth = 35, starY = 140;
constexpr TextPlace nameText{{0, -92}, 32, {250, 0}}, stateText{{0, -146}, 36, {230, 0}};
constexpr TextPlace lockedText{{0, -146}, 32, {266, 76}};
constexpr Color4B runningColor{120, 255, 90}, completedColor{255, 236, 80}, lockedColor{255, 170, 160};
constexpr uint8_t runningOpacity = 110, lockedOpacity = 235;

}  // namespace

bool JigsawDragonList::init(int current, float height, Chosen whenChosen) {
    currentPicture = current;
    chosen = std::move(whenChosen);
    picture(imagesMinigameJigsawPath + "bg-jigsaw-all-product-bar.png")->setSize({stripWidth, height});
    const float growth = height / minHeight, distance = cardDistance * growth;
    const Size view{viewWidth, height};
    ScrollView* list = add(ScrollView::create(view), -view.middle());
    list->setDirection(ScrollView::Direction::horizontal);
    list->setContainerSize({distance * pictureCount, height});
    DesignCanvas& row = within(*list, {distance / 2, height / 2});
    row.setScale(growth);
    for (int i = 0; i < pictureCount; ++i) loadCard(row, i);
    // Scrolls to the dragon that was won last.
    list->setOffset(list->limited({-distance * static_cast<float>(currentPicture - 1), 0}));
    return true;
}

void JigsawDragonList::loadCard(DesignCanvas& row, int index) {
    const int productId = JigsawRules::pictures[index].productId;
    const DBProductInfo kind = DBProductInfo::getProductInfo(productId);
    ScrollableButton* button =
        row.listButton({.name = "dragon-" + std::to_string(index),
                        .picture = storePath + "background-" + std::to_string(kind.element) + ".png",
                        .at = {cardDistance * index, 0}},
                       [this, index] { buttonClicked(index); });
    button->setScale(cardScale);
    DesignCanvas& card = within(*button, {}, 1);
    Sprite* dragon =
        card.picture(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(productId) + "b.png", face);
    if (index > currentPicture) {
        PanelWidgets::addShader(button->getImage());
        PanelWidgets::addShader(dragon);
    }
    if (index >= currentPicture)
        card.picture(imagesMinigameJigsawPath + "bg-jigsaw-shadow-layer.png")
            ->setOpacity(index == currentPicture ? runningOpacity : lockedOpacity);
    card.text(kind.name, nameText);
    card.add(DragonCards::loadProductStar(kind, starWidth), {-starWidth * kind.star / 2, starY});
    card.add(makeElementFlag(kind.element, flagWidth), flagPlace);

    if (index > currentPicture) {
        card.text("Unlock Previous Jigsaw", lockedText)->setTextColor(lockedColor);
    } else if (index == currentPicture) {
        card.text("Running", stateText)->setTextColor(runningColor);
    } else if (RewardQueue::getJigsawCollectedProductActiveId(productId) == nothingToPlace) {
        card.text("Completed", stateText)->setTextColor(completedColor);
    } else {
        card.picture(storeProductUpdatePath + "btn-update3.png", placeButton);
        card.text("Place In Habitat", stateText);
    }
}

void JigsawDragonList::buttonClicked(int index) const {
    const int productId = JigsawRules::pictures[index].productId;
    const int wonDragon = RewardQueue::getJigsawCollectedProductActiveId(productId);
    if (index >= currentPicture || wonDragon == nothingToPlace) return;
    if (const int record = ProductData::getProductDataIndex(productId, wonDragon); record >= 0)
        chosen(IslandRecords::activeProducts[record]);
}
