#include "game/minigames/minesweeper/MineSweeperBoard.h"

#include "engine/action/Action.h"
#include "engine/core/Log.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/minigames/minesweeper/Block.h"
#include "game/minigames/minesweeper/MineSweeperInfoPanel.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr StoredNumber storedLevel{"MineSweeper_Level_"}, bestSeconds{"MineSweeper_best_"},
    tutorialStep{"MineSweeper_tutorial_"};
constexpr int handOnCell = 0, handOnInfo = 1;

constexpr Size design{650, 1040};
constexpr float boardHeight = 720, barRoom = 60, caseHeight = 260, largestCase = 1.45f, gridSize = 540;
// Relative to the board's centre. The values are the best time, the time and the number of bombs.
constexpr Vec2 gridMiddle{0, -38};
constexpr float headingRise = 298, valueRise = 264, valueDistance = 185;
constexpr Color4B valueInk{255, 222, 90};
constexpr float barHalf = 210, dragonScale = 0.8f, dragonDrop = 108, infoInset = 55, infoScale = 1.36f;
constexpr Vec2 caseLock{90, -38};  // relative to the cage's centre
constexpr int effectZ = 100, infoPanelZ = Minigame::closeButtonZ + 1;

constexpr float longPressSeconds = 0.2f, floodSpeed = 1800, lossSeconds = 1;
constexpr float keyFlightSeconds = 1, keyTurnSeconds = 0.35f, freedSeconds = 0.75f;

std::string pathOf(const std::string& name) {
    return imagesMinigameMineSweeperPath + name + ".png";
}

}  // namespace

// --- building ---

bool MineSweeperBoard::init() {
    if (!initMinigame({.id = MinigameId::mineSweeper,
                       .name = "MineSweeperBoard",
                       .event = "bomb_sweeper",
                       .background = pathOf("bg-" + std::to_string(storedLevel.row(2) + 1)),
                       .music = "bg-music-mine-sweeper.mp3"}))
        return false;
    const MineLevel level = mineLevels[storedLevel.row(std::size(mineLevels))];
    field = MineField::deal(level);

    // The cage hangs from the top and is larger on tall screens; the board is centred in the remaining space.
    Node* sheet = addBoard(design, 0);
    canvas = &DesignCanvas::within(*sheet, {});
    const float top = panelSize.height / sheet->scale();
    const float caseScale = std::min(largestCase, 1 + (top - design.height) / caseHeight / 2);
    const float belowCase = top - caseScale * caseHeight;
    loadDragon({0, (top + belowCase) / 2}, caseScale);
    loadProgressBar({0, belowCase - barRoom / 2});
    createBoard({0, (belowCase - barRoom) / 2}, level.mines);
    printBoard();
    loadInfoButton();
    loadTutorial();
    return true;
}

void MineSweeperBoard::loadDragon(Vec2 place, float size) {
    caseBack = canvas->picture(pathOf("case"), {place});
    dragonBody = canvas->add(createChosenDragon(DragonAge::adult), place - Vec2{0, dragonDrop * size});
    caseFront = canvas->picture(pathOf("case-up"), {place});
    caseBack->setScale(size);
    caseFront->setScale(size);
    dragonBody->setScale(dragonScale * size);
    dragonBody->startNewAnimation(DragonSequence::resting);
    dragonBody->addShadow();
}

void MineSweeperBoard::loadProgressBar(Vec2 place) {
    progressFill = canvas->bar(pathOf("progressBar"), pathOf("progressFill"), place, 0);
    progressIcon = canvas->picture(pathOf("progressIcon"), {place + Vec2{barHalf, 4}});
}

void MineSweeperBoard::createBoard(Vec2 place, int mines) {
    canvas->picture(pathOf("board"), {place})->setSize({design.width - 10, boardHeight});
    const auto addValue = [&](float x, const char* heading, const std::string& value) {
        canvas->text(heading, {place + Vec2{x, headingRise}, 20, {160, 0}});
        Label* label = canvas->text(value, {place + Vec2{x, valueRise}, 36, {170, 0}});
        label->setTextColor(valueInk);
        return label;
    };
    addValue(-valueDistance, "BEST", bestSeconds.get() > 0 ? getTimeString(bestSeconds.get()) : "__")
        ->setName("lblBest");
    timeLabel = addValue(0, "TIME", "00:00");
    timeLabel->setName("lblTime");
    addValue(valueDistance, "BOMBS", std::to_string(mines))->setName("lblBombs");

    const float step = gridSize / static_cast<float>(field.side()), reach = (gridSize - step) / 2;
    for (int column = 0; column < field.side(); ++column)
        for (int row = 0; row < field.side(); ++row) {
            const Vec2 inGrid{static_cast<float>(column) * step - reach,
                              reach - static_cast<float>(row) * step};
            Block* block = canvas->add(Block::create(), place + gridMiddle + inGrid, 1);
            block->setName("block-" + std::to_string(blocks.size()));
            fitWidth(*block, step);
            blocks.emplace_back(block);
        }
}

void MineSweeperBoard::loadInfoButton() {
    const Vec2 place = Vec2{panelSize.width, panelSize.height} - scaled(infoInset, infoInset);
    infoButton = addButton(
        *this, {.name = "info", .picture = pathOf("btn-info"), .at = place, .scale = scaled(infoScale)},
        [this] {
            if (isDecided()) return;
            playGameSound("i-button.mp3");
            if (auto* panel = MineSweeperInfoPanel::create()) addChild(panel, infoPanelZ);
        });
}

void MineSweeperBoard::loadTutorial() {
    if (tutorialHand) tutorialHand->removeFromParent();
    const int step = tutorialStep.get();
    if (step != handOnCell && step != handOnInfo) return;
    const Node& target = step == handOnCell ? *blocks[(blocks.size() - 1) / 4] : *infoButton;
    tutorialHand = HintHand::addTapping(*this, toNode(target.worldBox().middle()));
}

void MineSweeperBoard::updateTutorialCount() {
    const int step = tutorialStep.get();
    if (step == handOnCell || step == handOnInfo) tutorialStep.set(step + 1);
    if (step == handOnInfo) loadTutorial();
}

// --- playing ---

bool MineSweeperBoard::fingerDown(Vec2 place) {
    const auto block =
        std::ranges::find_if(blocks, [&](const auto& each) { return each->covers(toWorld(place)); });
    if (block == blocks.end()) return false;
    touchedIndex = static_cast<int>(block - blocks.begin());
    isLongPress = false;
    scheduleOnce("long press", [this](float) { isLongPress = true; }, longPressSeconds);
    updateTutorialCount();
    return true;
}

void MineSweeperBoard::fingerUp(Vec2) {
    if (!isLongPress) return blockTapCallback(touchedIndex);
    field.toggleFlag(touchedIndex);
    const bool isFlagged = field.cells()[touchedIndex].flagged;
    blocks[touchedIndex]->showFlag(isFlagged);
    if (isFlagged) playGameSound("flag-shown.mp3");
}

void MineSweeperBoard::blockTapCallback(int cell) {
    playGameSound("block-tap.mp3");
    printBoard();
    if (field.cells()[cell].flagged) return;
    schedule(&MineSweeperBoard::timeUpdate, 1);
    loadTutorial();
    if (!field.open(cell)) return showMineExplosion(cell);
    showCells(cell);
    progressFill->setPercentage(percentageOf(field.revealedCount(), field.safeCount()));
    if (field.isWon()) showKeyAnimation();
}

// The stones disappear in a wave that starts at the tapped one.
void MineSweeperBoard::showCells(int tapped) {
    for (int cell = 0; cell < std::ssize(blocks); ++cell) {
        blocks[cell]->showFlag(field.cells()[cell].flagged);
        if (field.cells()[cell].revealed)
            blocks[cell]->uncover(field.minesAround(cell),
                                  blocks[cell]->position().distance(blocks[tapped]->position()) / floodSpeed);
    }
}

// Prints the mines for developers, one line per column.
void MineSweeperBoard::printBoard() const {
    if (!GameApplication::isTestMode()) return;
    std::string heading = " ";
    for (int row = 0; row < field.side(); ++row) heading += " " + std::to_string(row);
    engine::logLine("{}", heading);
    for (int column = 0; column < field.side(); ++column) {
        std::string line = std::to_string(column);
        for (int row = 0; row < field.side(); ++row)
            line += " " + std::to_string(field.cells()[column * field.side() + row].isMine ? Block::mine : 0);
        engine::logLine("{}", line);
    }
}

void MineSweeperBoard::timeUpdate(float) {
    if (findOpen<MineSweeperInfoPanel>()) return;
    timeLabel->setText(getShortClockTimeString(++elapsedSeconds));
}

// --- the end ---

void MineSweeperBoard::showMineExplosion(int tapped) {
    for (int cell = 0; cell < std::ssize(blocks); ++cell)
        if (field.cells()[cell].isMine) blocks[cell]->uncover(Block::mine, 0);
    Sprite* boom = canvas->add(Sprite::create(imagesMinigamePullThePinPath + "BOOM.png"),
                               blocks[tapped]->position(), effectZ);
    boom->setScale(0);
    boom->run(sequence(delay(0.3f), scaleTo(0.25f, 0.4f), fadeOut(0.35f)));
    playGameSound("bomb-shown.mp3");
    lose(lossSeconds);
}

void MineSweeperBoard::showKeyAnimation() {
    const Vec2 lock = caseFront->position() + caseLock * caseFront->scale();
    const auto openCase = [this] {
        caseFront->setVisible(false);
        caseBack->setVisible(false);
        dragonBody->startNewAnimation(DragonSequence::happy);
    };
    canvas->add(Sprite::create(pathOf("Key")), progressIcon->position(), effectZ)
        ->run(sequence(together(scaleTo(keyTurnSeconds, 1.4f),
                                curveTo(keyFlightSeconds, lock, lock - Vec2{100, 100}, lock)),
                       scaleTo(keyTurnSeconds, 0), call(openCase), removeSelf()));
    win(keyFlightSeconds + keyTurnSeconds + freedSeconds, [this] { storeWin(); });
}

void MineSweeperBoard::storeWin() const {
    storedLevel.set(storedLevel.next());
    if (bestSeconds.get() <= 0 || bestSeconds.get() > elapsedSeconds) bestSeconds.set(elapsedSeconds);
}
