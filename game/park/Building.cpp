#include "game/park/Building.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/goals/Goal.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr uint8_t movingOpacity = 127;
constexpr Color3B blinkTint{100, 100, 100}, usedCellsTint{255, 0, 0};
constexpr float blinkSeconds = 0.7f;
constexpr int bounceTag = 2;
constexpr float captionShare = 0.37f;  // height of the selected building's text, as a share of its ground's
// `menuTop` is the distance from the screen's lower edge to the upper edge of the button bar.
constexpr float menuTop = 330, halfNameWidth = 80, scrollSeconds = 0.25f;

}  // namespace

void Building::finishInit() {
    setName(displayName());
    tileRect = savedFootprint();
    makeRed();
    setObjectPosition();
    listenForTaps();
}

void Building::addPicture(Node* picture, int z) {
    addChild(picture, z);
    pictures.push_back({picture, picture->color()});
}

void Building::setPicturesOpacity(uint8_t opacity) {
    for (const Picture& picture : pictures)
        if (picture.sprite) picture.sprite->setOpacity(opacity);
}

void Building::callSubFunction(Call code) {
    switch (code) {
        case Call::standsOnFreeCells:
            for (const Picture& picture : pictures)
                if (picture.sprite) picture.sprite->setColor(picture.color);
            break;
        case Call::standsOnUsedCells:
            for (const Picture& picture : pictures)
                if (picture.sprite) picture.sprite->setColor(usedCellsTint);
            break;
        case Call::deselected:
            resetHighLight();
            break;
        case Call::selectItself:
            loadMenu();
            break;
        case Call::collectBought:
            collect();
            break;
        case Call::removeGoalArrow:
            removeArrowSprite();
            break;
        case Call::removeVideoIcon:
            removeViewAdIcon();
            break;
        default:
            break;
    }
}

void Building::highLightSelf() {
    resetHighLightSelf();
    setObjectSelected();
    if (!isMoving) blink();  // while moving, its colour shows whether the cells are free
}

void Building::blink() {
    for (const Picture& picture : pictures)
        if (picture.sprite)
            picture.sprite->run(
                forever(sequence(tintTo(blinkSeconds, blinkTint), tintTo(blinkSeconds, picture.color))));
}

void Building::stopBlinking() {
    for (const Picture& picture : pictures) {
        if (!picture.sprite) continue;
        picture.sprite->stopAllActions();
        picture.sprite->setColor(picture.color);
    }
}

void Building::resetHighLight() {
    stopBlinking();
    Objects::resetHighLight();
}

// --- the button bar ---

void Building::loadMenu() {
    highLightSelf();
    showInformation(displayName(), displayLevel());
    const float ground =
        PLOMTiledMap::sharedManager()->cellSize().height * static_cast<float>(tileRect.height);
    loadSelfInformationLayer("", selfInformation(),
                             (captionShare * ground - placeOfIcon().y) / deviceScale());
    if (isMoving) {
        PLOMMenu::create({{imagesButtonPath + "btn-reset", "reset"}, {imagesButtonPath + "btn-set", "set"}},
                         this);
    } else {
        PLOMMenu::create(menuButtons(), this);
        fillMenu();
    }
    scrollIntoView();
    Goal* goals = Goal::sharedManager();
    goals->restartGuidance();
    if (goals->guidedGoal && endsGuidance()) goals->removeGoalAssistence(false);
}

// Returns how far to scroll so that neither the screen's sides nor the button bar hide the object or its
// name.
Vec2 Building::wayIntoView() const {
    if (!parent()) return {};
    const Vec2 foot = parent()->toWorld(position());
    const float halfWidth = std::max(size().width / 2 * GameNode::zoom(), scaled(halfNameWidth)),
                window = Stage::windowSize().width;
    return {std::max(0.f, halfWidth - foot.x) - std::max(0.f, foot.x + halfWidth - window),
            std::max(0.f, scaled(menuTop) - foot.y)};
}

void Building::scrollIntoView() const {
    const Vec2 way = wayIntoView();
    if (way != Vec2{}) GameApplication::sharedApplication()->gameNode->scrollBy(way, scrollSeconds);
}

bool Building::menuDisturbs(const Building& other) const {
    const Size window = Stage::windowSize();
    const bool movesView = wayIntoView() != Vec2{};
    const Rect disturbed{0, 0, window.width, movesView ? window.height : scaled(menuTop)};
    return other.actionKind != noAction && disturbed.contains(other.toWorld(other.placeOfIcon()));
}

bool Building::endsGuidance() const {
    return guidanceStep(*Goal::sharedManager()->guidedGoal) == GuidanceStep::none;
}

void Building::menuCallBack(MenuItem* button) {
    const std::string action = button->name();
    if (action == "move") {
        playSound("menu-move-tap.mp3");
        startMoving();
    } else if (action == "set") {
        playSound("menu-ok-tap.mp3");
        setMove();
    } else if (action == "reset" && isMoving) {
        playSound("menu-ok-tap.mp3");
        cancelMove();
    } else {
        menuPressed(action);
    }
}

// --- moving ---

Building* Building::movingBuilding() {
    return dynamic_cast<Building*>(movingObject());
}

Building* Building::openedOne() {
    if (Building* moving = movingBuilding()) return moving;
    return PLOMMenu::sharedManager() ? dynamic_cast<Building*>(selectedOne()) : nullptr;
}

void Building::startMoving() {
    if (!canMove()) return;
    resetHighLight();
    setPicturesOpacity(movingOpacity);
    setMoveComponent();
    loadMenu();
}

void Building::setMove() {
    if (!lastFreeCell) return showMessage("Not enough space");
    saveCell(*lastFreeCell);
    endMove();
}

void Building::cancelMove() {
    // The object returns to its old cells, which are still free.
    tileRect = savedFootprint();
    endMove();
}

void Building::endMove() {
    setPicturesOpacity(255);
    callSubFunction(Call::standsOnFreeCells);
    tileRect = savedFootprint();
    setObjectPosition();
    updateDrawingOrder();
    resetMove();
    makeRed();
    loadMenu();
}

// --- taps ---

bool Building::isHit(Vec2 world) const {
    const auto* picture = pictures.empty() ? nullptr : dynamic_cast<Sprite*>(pictures.front().sprite.get());
    if (picture && checkSpriteTouch(*picture, world)) {
        if (detect_alpha(*picture, world, imageName)) return true;
        if (hitByCell() && tileRect.covers(PLOMTiledMap::sharedManager()->tilePosFromLocation(world)))
            return true;
    }
    return checkActiontouch(world);
}

bool Building::onTouchBegan(Touch* touch) {
    if (isTouched()) return false;
    const GameApplication& application = *GameApplication::sharedApplication();
    const bool hit = application.objectTouch ? checkActiontouch(touch->location()) : isHit(touch->location());
    if (!hit && !isMoving) return false;
    countTap();
    const int state = application.gameState;
    if (!isMoving && state == IslandMode::movingObject) return false;
    trackTouch(touch, !isMoving && (state == IslandMode::normal || awaitsSpecialTap(state)));
    if (isMoving && hit) takeGrip(touch->location());
    return true;
}

void Building::onTouchEnded(const Touch& touch) {
    if (!isTouchedBy(touch)) return;
    const bool isTap = !isDragged && !touch.isDragged(), wasGripped = isGripped;
    letGo();
    if (!isTap) tapCount = 0;
    if (isMoving) {
        if (isTap)
            tapWhileMoving(touch.location(), wasGripped, tapCount);
        else if (wasGripped)  // otherwise the touch scrolled the island
            endDrag();
        return Goal::sharedManager()->restartGuidance();  // the step depends on whether the cells are free
    }
    const int state = GameApplication::sharedApplication()->gameState;
    // Ignores the second tap of a double tap, so that it can't close what the first one has opened.
    if (!isTap || tapCount > 1 || handleSpecialTap(state) || state != IslandMode::normal) return;
    bounce();
    if (actionKind != noAction) return collect();
    if (tapSound()) playSound(tapSound());
    loadMenu();
}

// Immediate feedback for a tap.
void Building::bounce() {
    stopActionsByTag(bounceTag);
    const ActionPtr squeeze =
        sequence(scaleTo(0.06f, 1.04f, 0.94f), scaleTo(0.08f, 0.98f, 1.04f), scaleTo(0.08f, 1));
    squeeze->setTag(bounceTag);
    run(squeeze);
}

void Building::endDrag() {
    if (!lastFreeCell) return showMessage("Not enough space");
    moveStartCell = *lastFreeCell;
}

// While moving, a tap on the object confirms its place if the cells are free, and a tap elsewhere moves it
// there. Further taps of a double tap do neither, because the player hasn't seen the new place yet.
void Building::tapWhileMoving(Vec2 world, bool onObject, int tapsInARow) {
    if (onObject && !lastFreeCell) return tapOnUsedCells(tapsInARow);
    if (tapsInARow > 1) return;
    if (onObject) return setMove();
    if (!moveToTap(world)) return showMessage("Not enough space", parent()->toNode(world));
    playSound("menu-move-tap.mp3");
    bounce();
    scrollIntoView();
}

void Building::tapOnUsedCells(int tapsInARow) {
    if (tapsInARow == 1) returnToFreePlace();
}

void Building::returnToFreePlace() {
    if (PLOMTiledMap::sharedManager()->isFree(tileRect.movedTo(moveStartCell)))
        setGreenMoveComponent(moveStartCell);
    else
        showMessage("Not enough space");
}
