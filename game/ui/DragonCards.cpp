#include "game/ui/DragonCards.h"

#include "engine/widget/Menu.h"
#include "game/app/Constants.h"
#include "game/data/ProductData.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ProductBody.h"
#include "game/ui/ScrollableButton.h"

namespace {

// Layout of a card, in design points.
constexpr float iconWidth = 112, iconRise = 4, flagWidth = 30, levelInset = 22, starWidth = 23, starRise = 2,
                starGap = 1, levelScale = 1.3f, levelSize = 23, levelRoom = 27, starPlateHeight = 20,
                starPlateEnds = 14;
constexpr Vec2 markPlace{124, 44};  // relative to the card's lower left corner
constexpr float rowGap = 5;         // between neighbouring stars or tier marks
constexpr float feetHeight = 50, bodyScale = 0.8f;

// Adds a picture of this width to the row, extends the row to its end and returns the picture.
Sprite* addToRow(Node* row, const std::string& picture, int index, float width, float gap) {
    Sprite* sprite = Sprite::create(picture);
    fitWidth(*sprite, width);
    const Size shown = sizeInParent(*sprite);
    sprite->setPosition(shown.width / 2 + static_cast<float>(index) * (shown.width + gap), shown.height / 2);
    row->addChild(sprite);
    row->setTintsChildren(true);
    row->setSize({sprite->x() + shown.width / 2, shown.height});
    return sprite;
}

struct CardText {
    std::string icon, level;
};

Node* makeCard(const DBProductInfo& kind, const CardText& text, bool fullSize) {
    const float scale = fullSize ? 1 : deviceScale();
    Node* card = Node::create();
    const auto put = [&](Node* part, float partScale, Vec2 position) {
        part->setScale(partScale);
        part->setPosition(position);
        card->addChild(part);
        return part;
    };

    ScrollableButton* frame = ScrollableButton::create(makeElementCell(kind.element));
    frame->setScale(scale);
    const Size size = sizeInParent(*frame);
    card->setSize(size);
    put(frame, scale, size.middle())->setName("btnProductInfo");

    Sprite* icon = Sprite::create(text.icon);
    fitWidth(*icon, iconWidth * scale);
    put(icon, icon->scale(), size.middle() + Vec2{0, iconRise * scale})->setName("Icon");

    Sprite* flag = makeElementFlag(kind.element, flagWidth * scale);
    const Size flagSize = sizeInParent(*flag);
    put(flag, flag->scale(), {flagSize.width, size.height - flagSize.height / 2});

    put(DragonCards::loadLevelPlate(text.level), levelScale * scale,
        Vec2{size.width, size.height} - Vec2{levelInset, levelInset} * scale);

    Node* stars = DragonCards::loadProductStar(kind.star, starWidth * scale, starGap * scale);
    const Size row = stars->size();
    put(PanelWidgets::createPlate(elementPath + "product-star-back.png",
                                  {row.width + starPlateEnds * scale, starPlateHeight * scale}),
        1, {size.width / 2, starRise * scale + row.height / 2});
    put(stars, 1, {(size.width - row.width) / 2, starRise * scale})->setName("starNode");

    // The mark is beside the dragon's face.
    struct {
        const char *name, *picture;
        Vec2 place;
    } const marks[] = {{"selShadeSpr", "my-team-sel-shadow.png", size.middle()},
                       {"selMarkSpr", "my-team-sel-mark.png", markPlace * scale}};
    for (const auto& [name, picture, place] : marks) {
        Node* mark = put(Sprite::create(storeChooseTeamPath + picture), scale, place);
        mark->setName(name);
        mark->setVisible(false);
    }
    return card;
}

}  // namespace

Node* DragonCards::loadProductStar(int count, float width, float gap) {
    Node* row = Node::create();
    for (int i = 0; i < count; ++i) addToRow(row, elementPath + "product-star.png", i, width, gap);
    return row;
}

Node* DragonCards::loadProductStar(const DBProductInfo& kind, float width, float gap) {
    return loadProductStar(kind.star, width, gap);
}

Node* DragonCards::loadProductStar(const DBProductInfo& kind, float width) {
    return loadProductStar(kind.star, width, scaled(rowGap));
}

Node* DragonCards::loadProductTier(const DBProductInfo& kind, const DBMyProduct& owned, float width) {
    Node* row = Node::create();
    for (int i = 0; i < kind.max_tier; ++i) {
        addToRow(row, elementPath + "tier-not-completed.png", i, width, scaled(rowGap));
        Sprite* reached = addToRow(row, elementPath + "tier-completed.png", i, width, scaled(rowGap));
        reached->setName("imgTierCompleted" + std::to_string(i));
        reached->setVisible(i < owned.my_tier);
    }
    return row;
}

Node* DragonCards::loadProductInfo(const ProductData& dragon, bool fullSize) {
    const DBMyProduct& owned = dragon.myProduct;
    const std::string level = NumberTexts::getStringFromValue(DragonPictures::productLevel(owned));
    return makeCard(dragon.productInfo, {DragonPictures::productIcon(owned), level}, fullSize);
}

Node* DragonCards::loadProductInfo(const DBProductInfo& kind, bool fullSize) {
    Node* card = makeCard(kind, {DragonPictures::productIcon(kind.productid), "1"}, fullSize);
    card->childByName("Icon")->setName("imgIconSpr");
    return card;
}

Node* DragonCards::loadLevelPlate(const std::string& level) {
    Sprite* plate = Sprite::create(elementPath + "product-level-back.png");
    plate->setName("levelPlate");
    plate->add(PanelTexts::createLabel(level, levelSize), plate->middle())->shrinkToFit({levelRoom, 0});
    return plate;
}

Node* DragonCards::loadProductIdealAnimSeq(const ProductData& dragon) {
    Node* card = Node::create();
    Sprite* frame = makeElementCell(dragon.productInfo.element);
    ImageItem* button = ImageItem::create(frame, frame, nullptr, nullptr);
    const Size size = button->size();
    button->setName("btnProductInfo");
    button->setPosition(size.middle());
    button->setOpacity(0);
    Menu* menu = Menu::create({button});
    menu->setPosition(0, 0);
    card->addChild(menu, 0, "btnMenu");

    ProductBody* body = ProductBody::create(dragon.productInfo.productid,
                                            DragonPictures::productAgeLevel(dragon.myProduct), false);
    body->setPosition(size.width / 2, scaled(feetHeight));
    body->setScale(bodyScale);
    body->startNewAnimation(DragonSequence::standing);
    body->addShadow();
    card->addChild(body);
    return card;
}
