#include "game/minigames/mergegrid/MergeGrid.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/DriftingClouds.h"
#include "game/minigames/frame/UnhatchedKinds.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/ProductBody.h"

namespace {

using Age = MergeBoard::Age;

constexpr StoredNumber storedLevel{"MergeGrid_Minigame_Level_", 1}, tutorialStep{"Merge_Grid_Tutorial"};
constexpr int levels = 372, lastTutorialStep = 3;
constexpr const char* advice[] = {"Merge 3 eggs to hatch a Dragon", "Merge 3 Dragons to evolve"};
// Until the first merge, a hand moves the eggs of the first stage to these cells, one after another.
constexpr int hintCells[] = {5, 6, 9};

struct ItemLook {
    const char* name;
    int bodyAge;
    float scale, flashScale;  // flashScale: for the flash when three of them merge
};
constexpr ItemLook itemLooks[] = {{"imgEgg", 0, 0.6f, 0.7f},
                                  {"babyBody", DragonAge::young, 0.75f, 0.8f},
                                  {"adultBody", DragonAge::adult, 0.55f, 0.9f},
                                  {"oldBody", DragonAge::legendary, 0.66f, 0.7f}};

constexpr Size boardSize{710, 1000};
constexpr Vec2 halfTile{85, 64};    // half the size of the diamond on a tile's picture
constexpr Vec2 tileOffset{0, -10};  // because the tile's picture also shows earth below the diamond
constexpr Vec2 itemMiddle{0, 35};   // relative to the item's lowest point
constexpr float gripRadius = 70, mergeSeconds = 0.5f, winSeconds = 1.5f;
constexpr int glowZ = 20, itemZ = 30, heldZ = 50;

Vec2 placeOf(int cell) {
    const int row = cell / MergeBoard::side, column = cell % MergeBoard::side;
    return {halfTile.x * static_cast<float>(row + column - (MergeBoard::side - 1)),
            boardSize.height / 2 + halfTile.y * static_cast<float>(row - column)};
}

// Items lower on the screen are drawn in front.
int depthOf(int cell) {
    return MergeBoard::side + cell % MergeBoard::side - cell / MergeBoard::side;
}

const ItemLook& lookOf(Age age) {
    return itemLooks[static_cast<int>(age)];
}

}  // namespace

// --- building ---

bool MergeGrid::init() {
    if (!initMinigame({.id = MinigameId::mergeGrid,
                       .name = "MergeGrid",
                       .event = "merge_grid",
                       .background = imagesMinigameMergeGridPath + "sky.png"}))
        return false;
    if (background) addDriftingClouds(*background);
    board = MergeBoard(storedLevel.row(MergeBoard::stages) + 1);
    chooseKinds(std::max(storedLevel.get(), 1) - 1);
    land = addBoard(boardSize);
    loadCells();
    for (const MergeBoard::Item& item : board.items()) loadItem(item, kind);
    loadTutorial();
    return true;
}

// Each kind is used for all four stages; after the last kind the first one follows.
void MergeGrid::chooseKinds(int levelsPlayed) {
    const auto kinds = unhatchedKinds();
    const auto kindAt = [&](size_t index) {
        return kinds.empty() ? PlayerSelection::defaultDragon : kinds[index % kinds.size()].productid;
    };
    kind = kindAt(levelsPlayed / MergeBoard::stages);
    nextKind = kindAt(levelsPlayed / MergeBoard::stages + 1);
}

void MergeGrid::loadCells() {
    land->add(Sprite::create(imagesMinigameMergeGridPath + "underside.png"), {0, boardSize.height / 2})
        ->setAnchor(0.5f, 1);
    for (int cell = 0; cell < MergeBoard::cells; ++cell) {
        const Vec2 place = placeOf(cell) + tileOffset;
        const char* picture = depthOf(cell) % 2 == 1 ? "land-dark.png" : "land-light.png";
        land->add(Sprite::create(imagesMinigameMergeGridPath + picture), place, depthOf(cell))
            ->setName("cell-" + std::to_string(cell));
        glows[cell] = land->add(Sprite::create(imagesMinigameMergeGridPath + "land-glow.png"), place, glowZ);
    }
    showGlows({});
}

void MergeGrid::loadItem(MergeBoard::Item item, int kindOfItem) {
    const ItemLook& look = lookOf(item.age);
    Node* holder = land->add(Node::create(), placeOf(item.cell), itemZ + depthOf(item.cell));
    holder->setName(look.name);
    items[item.cell] = holder;
    if (item.age == Age::egg) {
        holder->add(Sprite::create(DragonPictures::eggImageName(kindOfItem)), {0, 30})->setScale(look.scale);
        return;
    }
    ProductBody* body = holder->add(ProductBody::create(kindOfItem, look.bodyAge, false), {0, -8});
    body->setScale(-look.scale, look.scale);
    body->startNewAnimation(DragonSequence::resting);
    body->addShadow();
}

void MergeGrid::loadTutorial() {
    const int step = tutorialStep.get();
    if (step >= 0 && step < std::ssize(advice)) tutorialLabel = addHintText(advice[step]);
    updateHintHand();
}

void MergeGrid::updateHintHand() {
    if (hintHand) hintHand->removeFromParent();
    if (tutorialStep.get() != 0 || storedLevel.row(MergeBoard::stages) != 0) return;
    const auto isInPlace = [](int cell) { return std::ranges::count(hintCells, cell) > 0; };
    const auto egg = std::ranges::find_if_not(board.items(), isInPlace, &MergeBoard::Item::cell);
    const auto to = std::ranges::find_if_not(hintCells, [this](int cell) { return board.isOccupied(cell); });
    hintHand = HintHand::addDragging(*land, {placeOf(egg->cell) + itemMiddle, placeOf(*to)}, 1, 1);
}

void MergeGrid::updateTutorialCount(Age merged) {
    const int step = tutorialStep.get();
    if (merged != Age::baby && (merged != Age::egg || step != 0)) return;
    if (step < lastTutorialStep) tutorialStep.set(step + 1);
    if (step != 0 && has(tutorialLabel)) tutorialLabel->removeFromParent();
}

// --- dragging ---

int MergeGrid::freeCellAt(Vec2 place) const {
    for (int cell = 0; cell < MergeBoard::cells; ++cell) {
        const Vec2 off = onLand(place) - placeOf(cell);
        if (std::abs(off.x) / halfTile.x + std::abs(off.y) / halfTile.y <= 1)
            return board.isOccupied(cell) ? noCell : cell;
    }
    return noCell;
}

// Items overlap, so the nearest one is taken.
bool MergeGrid::fingerDown(Vec2 place) {
    const auto distance = [&](const MergeBoard::Item& item) {
        return onLand(place).distance(placeOf(item.cell) + itemMiddle);
    };
    const MergeBoard::Item nearest = std::ranges::min(board.items(), {}, distance);
    if (distance(nearest) > gripRadius) return false;
    heldCell = nearest.cell;
    items[heldCell]->setZ(heldZ);
    return true;
}

void MergeGrid::fingerMoved(Vec2 place) {
    items[heldCell]->setPosition(onLand(place));
    showGlows({freeCellAt(place)});
}

void MergeGrid::fingerUp(Vec2 place) {
    const int from = heldCell, to = freeCellAt(place);
    playGameSound(to == noCell ? "merge-error.mp3" : "merging.mp3");
    if (to == noCell) return putDown(from);
    putDown(to);
    const auto merge = board.move(from, to);
    merge ? showMerge(*merge) : updateHintHand();
}

void MergeGrid::fingerLost() {
    putDown(heldCell);
}

void MergeGrid::putDown(int cell) {
    if (cell != heldCell) std::swap(items[heldCell], items[cell]);
    items[cell]->setPosition(placeOf(cell));
    items[cell]->setZ(itemZ + depthOf(cell));
    heldCell = noCell;
    showGlows({});
}

void MergeGrid::showGlows(const std::vector<int>& cells) {
    for (int cell = 0; cell < MergeBoard::cells; ++cell)
        glows[cell]->setVisible(std::ranges::count(cells, cell) > 0);
}

// --- merging ---

void MergeGrid::showMerge(const MergeBoard::Merge& merge) {
    if (hintHand) hintHand->removeFromParent();
    setTouchAllowed(false);
    showGlows({merge.cells.begin(), merge.cells.end()});
    for (const int cell : merge.cells) {
        const float hiddenAfter = cell == merge.cells[0] ? evolveSeconds : 0;
        items[cell]->run(
            sequence(moveTo(mergeSeconds, placeOf(merge.cells[0])), delay(hiddenAfter), removeSelf()));
        items[cell] = nullptr;
    }
    playGameSound("merged.mp3");
    updateTutorialCount(merge.from);
    after(mergeSeconds, [this, merge] { showEvolve(merge); });
}

void MergeGrid::showEvolve(const MergeBoard::Merge& merge) {
    addEvolveFlash(*land, placeOf(merge.cells[0]) - Vec2{0, 25}, lookOf(merge.from).flashScale);
    loadItem({merge.to, merge.cells[0]}, merge.to == Age::egg ? nextKind : kind);
    Node* grown = items[merge.cells[0]].get();
    grown->setVisible(false);
    grown->run(sequence(delay(evolveSeconds), show()));
    showGlows({});
    setTouchAllowed(true);
    if (board.isWon()) win(winSeconds, [] { storedLevel.set(storedLevel.nextOf(levels)); });
}
