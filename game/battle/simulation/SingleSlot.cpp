#include "game/battle/simulation/SingleSlot.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/battle/Fighter.h"
#include "game/data/ProductData.h"
#include "game/ui/DragonPictures.h"

namespace {

constexpr int slotsInColumn = 3;
constexpr float slotScale = 1.25f, firstColumn = 90, columnStep = 130, firstRow = -170, rowStep = 148;
constexpr float iconWidth = 62;
constexpr TextPlace healthText{{0, 40}, 18, {85, 0}}, levelText{{0, -40}, 18, {85, 0}}, damageText{{}, 30};
constexpr Color3B attackColor{120, 255, 120}, defenceColor{255, 110, 110};
constexpr float damageRise = 50, riseSeconds = 1, staySeconds = 0.8f;

}  // namespace

bool SingleSlot::init(Side ofSide, int index, std::function<void()> pressed) {
    if (!Node::init()) return false;
    side = ofSide;
    const bool isOwn = side == Side::own;
    setScale(slotScale);
    setPosition((isOwn ? -1 : 1) * (firstColumn + columnStep * (index / slotsInColumn)),
                firstRow + rowStep * (index % slotsInColumn));
    plate = DesignCanvas::within(*this, {}).button(
        {.name = (isOwn ? "own-" : "opponent-") + std::to_string(index),
         .picture = simulationPath + "btn-singleinfo-slot.png"},
        std::move(pressed));
    content = &DesignCanvas::within(*this, {});
    return true;
}

void SingleSlot::addProduct(const std::shared_ptr<ProductData>& dragon) {
    removeProduct();
    if (!dragon) return;
    const Fighter fighter(dragon, side == Side::own);
    productId = dragon->productInfo.productid;
    fighterId = dragon->myFighter.my_fighterid;
    level = fighter.level;
    content->picture(DragonPictures::productIcon(productId), {{}, iconWidth})->setFlippedX(fighter.isOwned);
    content->text(localized("Level %@", level), levelText);
    healthLabel = content->text(std::to_string(fighter.maxHealth * Fighter::healthDisplayFactor), healthText);
}

void SingleSlot::removeProduct() {
    productId = fighterId = 0;
    level = 1;
    content->removeAllChildren();
}

void SingleSlot::setAttackDefance(Role role) {
    plate->setColor(role == Role::attack ? attackColor : role == Role::defence ? defenceColor : white);
}

void SingleSlot::setMinusLabel(int health, int damage) {
    if (healthLabel) healthLabel->setText(std::to_string(health));
    content->text("-" + std::to_string(damage), damageText)
        ->run(sequence(moveBy(riseSeconds, {0, damageRise}), delay(staySeconds), removeSelf()));
}
