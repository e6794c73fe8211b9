#include "game/minigames/minesweeper/MineSweeperInfoPanel.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"

namespace {

constexpr const char* paragraphs[] = {
    "Tap on any unrevealed square to start the game. The timer starts once the first square has been "
    "revealed.",
    "Numbers on the squares indicate the number of surrounding mines (this includes all 8 squares "
    "surrounding it in a "
    "3×3 grid). Based on these numbers and how their 3×3 grids overlap, you can identify or suspect under "
    "which squares "
    "mines are hidden.",
    "",
    "Place a flag by touching the square longer (Standard Mode) to mark it as dangerous. Reveal all safe "
    "squares without "
    "mines to win the game.",
    "",
    "Goal of the Game:",
    "In order to win, reveal all the safe squares on the board without exploding a mine. For a bigger "
    "challenge try to "
    "solve the puzzle as quickly as possible and beat record times."};
constexpr TextPlace rules{{-225, -22}, 25, {450, 630}, HAlign::left};

}  // namespace

bool MineSweeperInfoPanel::init() {
    if (!initWindow(imagesMinigameMineSweeperPath + "how-to-play.png", "HOW TO PLAY")) return false;
    std::string text;
    for (const char* paragraph : paragraphs) text += (text.empty() ? "" : "\n") + localized(paragraph);
    canvas->darkText(text, rules);
    return true;
}
