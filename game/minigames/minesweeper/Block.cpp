#include "game/minigames/minesweeper/Block.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"

namespace {

constexpr float crumbleSeconds = 0.12f, flagScale = 0.8f;

std::string pathOf(const std::string& name) {
    return imagesMinigameMineSweeperPath + name + ".png";
}

}  // namespace

bool Block::init() {
    if (!Sprite::init()) return false;
    setPicture(pathOf("block-back"));
    cover = add(Sprite::create(pathOf("block")), middle(), 1);
    flagPicture = add(Sprite::create(pathOf("flag")), middle(), 2);
    flagPicture->setName("flag");
    flagPicture->setScale(flagScale);
    showFlag(false);
    return true;
}

void Block::uncover(int value, float wait) {
    if (!cover) return;
    if (value != 0) setPicture(pathOf(value == mine ? "bomb" : std::to_string(value)));
    cover->run(sequence(delay(wait), scaleTo(crumbleSeconds, 0), removeSelf()));
    cover = nullptr;
}
