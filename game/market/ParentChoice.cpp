#include "game/market/ParentChoice.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/input/TouchDispatcher.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/goals/Goal.h"
#include "game/market/CrossBreedAlert.h"
#include "game/market/Dais.h"
#include "game/ui/CardList.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ProductBody.h"
#include "game/ui/ScrollableButton.h"

namespace {

// From top to bottom: the title bar, the stage, the lists.
constexpr float barHeight = 96, stageHeight = 268, tallestList = 760, bottomGap = 8;
constexpr float columnX = 148, listWidth = 284, sheetWidth = 296, sheetRim = 14, rowHeight = 112;
constexpr float slideDistance = 500, slideSeconds = 0.3f;

// Relative to the middle of the lists' upper edge.
constexpr float parentX = 188, parentFoot = 88, parentScale = 0.8f, daisWidth = 250, sideBarY = 18;
constexpr Vec2 questionAboveFoot{0, 68}, heartPlace{0, 140}, arrowTipOnButton{110, 76};
// On tall screens the parents are larger and closer together, and the heart or start button is higher.
// For each `heightForGrowth` of additional height, the parents' scale increases by 1, up to `largestGrowth`.
// For each 1 of additional scale, the parents move by `inwards` and the heart by `heartRise`.
constexpr float largestGrowth = 1.4f, heightForGrowth = 900, inwards = 90, heartRise = 480;
constexpr float startScale = 0.82f;
constexpr TextPlace sideName{{0, 1}, 26, {230, 0}};

// Relative to the centre of a row.
constexpr Vec2 cardPlace{-84, 0}, tickPlace{114, 32}, rowArrowTip{-125, 0};
constexpr float cardWidth = 90, rowArrowScale = 0.7f;
constexpr TextPlace ownName{{-32, 15}, 27, {144, 0}, HAlign::left},
    kindName{{-32, -18}, 20, {144, 0}, HAlign::left}, takenText{{46, 0}, 24, {160, 80}};
constexpr uint8_t youngOpacity = 130, emptyRowOpacity = 110;

constexpr Vec2 messagePlace{0, 120};
constexpr TextPlace messageText{{}, 27, {500, 90}};
constexpr float messageRise = 50;

bool isAdult(const ProductData& dragon) {
    return dragon.myProduct.my_level >= TagManager::getAdultAgeLevelOf(&dragon.fighterInfo);
}

}  // namespace

void addParent(Node& scene, const ProductData& dragon, Vec2 foot, float scale) {
    addDais(scene, dragon.productInfo.element, foot, daisWidth * scale);
    ProductBody* body = ProductBody::create(dragon.myProduct.productid,
                                            DragonPictures::productAgeLevel(dragon.myProduct), false);
    if (!body) return;
    scene.add(body, foot)->setScale(foot.x < 0 ? -scale : scale, scale);
    body->showCloseUp();
    body->startNewAnimation(DragonSequence::standing);
}

bool ParentChoice::init(Size room, Start start) {
    if (!Node::init()) return false;
    setSize(room);
    whenStarted = std::move(start);
    productList = ProductData::allActiveProductData();
    // Dragons that can breed come first.
    std::ranges::stable_partition(productList, [](const auto& dragon) { return isAdult(*dragon); });
    const Goal* goals = Goal::sharedManager();
    const bool isGuided = goals->guides(GoalType::breed) || goals->guides(GoalType::breedPair);
    if (isGuided && std::ranges::count(goals->guidedGoal->key(), ',') == 1)
        goalKinds = {goals->guidedGoal->keyNumber(0), goals->guidedGoal->keyNumber(1)};

    const float unit = scaled(CardList::growth());
    const float freeHeight = room.height / unit - barHeight - stageHeight - bottomGap;
    const float rim = sideBarY + 2 * sheetRim;
    float height = std::min(freeHeight, tallestList);
    rowCount = static_cast<int>((height - rim) / rowHeight);
    if (std::ssize(productList) > rowCount)
        rowCount = static_cast<int>(productList.size());
    else
        height = static_cast<float>(rowCount) * rowHeight + rim;
    const float top = bottomGap + height + (freeHeight - height) / 4;
    growth = std::min(largestGrowth, 1 + (freeHeight - height) / heightForGrowth);
    stage = &DesignCanvas::addTo(*this, {middle().x, unit * top}, 2);
    stage->setScale(unit);
    for (const Side side : {left, right}) loadTableView(side, top, height);
    showPicks();
    return true;
}

void ParentChoice::loadTableView(Side side, float top, float height) {
    const float cardGrowth = CardList::growth(), unit = scaled(cardGrowth);
    const Vec2 centre{middle().x + unit * signOf(side) * columnX, unit * (top - height / 2)};
    Node* column = add(Node::create(), centre - Vec2{0, unit * slideDistance});
    column->setScale(cardGrowth);
    column->run(moveTo(slideSeconds, centre));
    Sprite* sheet = column->add(Sprite::create(imagesCrossBreedPath + "cross-breed-back-bg.png"), {});
    sheet->setScale(scaled(sheetWidth) / sheet->size().width, scaled(height) / sheet->size().height);

    const Size view = Size{listWidth, height - sideBarY - 2 * sheetRim} * deviceScale();
    tables[side] = column->add(
        CanvasList::create(
            view, {.count = rowCount,
                   .height = [](int) { return rowHeight; },
                   .fill = [this, side](DesignCanvas& row, int position) { fillRow(row, side, position); }}),
        {-view.width / 2, scaled(sheetRim - height / 2)});
    tables[side]->reload();
    for (int position = 0; position < std::ssize(productList); ++position)
        if (isPointedAt(side, position)) return tables[side]->scrollToCell(position, false);
}

void ParentChoice::fillRow(DesignCanvas& row, Side side, int position) {
    if (position >= std::ssize(productList)) {
        row.picture(imagesCrossBreedPath + "cross-breed-cell-bg.png")->setOpacity(emptyRowOpacity);
        return;
    }
    const ProductData& dragon = *productList[position];
    const std::string name = (side == left ? "left-" : "right-") + std::to_string(position);
    const auto tapped = [this, side, position] { buttonCallBack(side, position); };
    row.listButton({.name = name, .picture = imagesCrossBreedPath + "cross-breed-cell-bg.png"}, tapped);

    Node* card = DragonCards::loadProductInfo(dragon, true);
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, cardWidth);
    card->child<ScrollableButton>("btnProductInfo")->setCallback([tapped](Ref*) { tapped(); });
    if (Node* icon = card->childByName("Icon"); side == left) icon->setScale(-icon->scaleX(), icon->scaleY());
    row.add(card, cardPlace);

    if (pickedParents[other(side)] == position) {
        row.picture(imagesCrossBreedPath + "cross-breed-cell-disable.png");
        row.text("Already \n Selected", takenText);
        return;
    }
    const std::string& own = dragon.myFighter.fighter_name;
    for (Label* label : {row.darkText(own, ownName), row.darkText(dragon.productInfo.name, kindName)})
        if (!isAdult(dragon)) label->setOpacity(youngOpacity);
    card->childByName("selShadeSpr")->setVisible(!isAdult(dragon));
    if (pickedParents[side] == position) {
        row.picture(imagesCrossBreedPath + "cross-breed-cell-selected.png");
        row.picture(imagesCrossBreedPath + "cross-breed-sign-icon.png", {tickPlace});
    }
    if (isPointedAt(side, position))
        addGuideArrow(row, rowArrowTip + Vec2{cardWidth / 2, 0}, Pointing::right, rowArrowScale, 1);
}

void ParentChoice::showPicks() {
    const Vec2 heartAt = heartPlace + Vec2{0, (growth - 1) * heartRise};
    stage->removeAllChildren();
    for (const Side side : {left, right}) showPick(side);
    if (!pickedParents[left] || !pickedParents[right]) {
        stage->picture(imagesCrossBreedPath + "cross-breed-heart.png", {heartAt});
        return;
    }
    ImageItem* start = stage->button(
        {.name = "start",
         .picture = imagesCrossBreedPath + "btn-cross-breed.png",
         .title = "Start",
         .titleSize = 42,
         .at = heartAt},
        [this] { whenStarted(*productList[*pickedParents[left]], *productList[*pickedParents[right]]); });
    start->setScale(startScale);
    if (std::ranges::is_permutation(goalKinds, std::array{pickedKind(left), pickedKind(right)}))
        addGuideArrow(*start, arrowTipOnButton, Pointing::down, 1, 1);
}

void ParentChoice::showPick(Side side) {
    const std::optional<int> pick = pickedParents[side];
    const Vec2 foot{signOf(side) * (parentX - (growth - 1) * inwards), parentFoot};
    const float scale = parentScale * growth;
    if (pick) {
        addParent(*stage, *productList[*pick], foot, scale);
    } else {
        addDais(*stage, 0, foot, daisWidth * scale);
        stage->picture(imagesCrossBreedPath + "cross-breed-nobody.png", {foot + questionAboveFoot * growth})
            ->setScale(growth);
    }
    DesignCanvas& bar = DesignCanvas::within(*stage, {signOf(side) * columnX, sideBarY - sheetRim});
    bar.picture(imagesCrossBreedPath + (pick ? "cross-breed-bar-1.png" : "cross-breed-bar-2.png"));
    bar.text(localized("Dragon %@", side + 1), sideName);
}

void ParentChoice::buttonCallBack(Side side, int position) {
    if (TouchDispatcher::isRepeatedTap()) return;
    playSound("click.mp3");
    if (!isAdult(*productList[position]))
        return showOnHud(CrossBreedAlert::create(productList[position]), PanelZ::reveal);
    if (const auto picked = std::ranges::find(pickedParents, position); picked != pickedParents.end())
        picked->reset();
    else if (!pickedParents[side])
        pickedParents[side] = position;
    else if (pickedParents[other(side)])
        return loadMessageShow("Both Sides Are Selected. Press Start For Breeding.");
    else
        return loadMessageShow(side == left ? "Left Side Already Selected. Now Select From Right Side."
                                            : "Right Side Already Selected. Now Select From Left Side.");
    showPicks();
    for (const auto& table : tables) table->reload();
}

void ParentChoice::loadMessageShow(std::string_view text) {
    constexpr const char* name = "MessageShow-NotReady";
    if (Node* last = stage->childByName(name)) last->removeFromParent();
    DesignCanvas& message = DesignCanvas::within(*stage, messagePlace);
    message.setName(name);
    message.picture(imagesCrossBreedPath + "cross-breed-message.png");
    message.text(text, messageText);
    message.run(sequence(moveBy(1, {0, messageRise}), delay(0.8f), removeSelf()));
}

// --- guidance ---

int ParentChoice::pickedKind(Side side) const {
    return pickedParents[side] ? productList[*pickedParents[side]]->myProduct.productid : 0;
}

int ParentChoice::wantedKind(Side side) const {
    if (pickedParents[side]) return 0;
    const int partner = pickedKind(other(side));
    if (partner == 0 || partner == goalKinds[other(side)]) return goalKinds[side];
    return partner == goalKinds[side] ? goalKinds[other(side)] : 0;
}

// The arrow points to the first available dragon of the wanted kind; adults are listed first.
bool ParentChoice::isPointedAt(Side side, int position) const {
    const int kind = wantedKind(side);
    for (int each = 0; each <= position; ++each)
        if (productList[each]->myProduct.productid == kind && pickedParents[other(side)] != each)
            return each == position;
    return false;
}
