#include "game/activities/KeyTray.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/ui/Buttons.h"

namespace {

constexpr int holders = 3, flightZ = 10;
constexpr float holderDistance = 88, curveSeconds = 0.75f, pauseSeconds = 0.2f;
// Control points of a key's curve, relative to its start and its target.
constexpr Vec2 leaving{-100, 0}, arriving{-150, -75};

std::string trayPicture() {
    return imagesMinigamePuzzleGamePath + "puzzle-game-unlocked-bg.png";
}

}  // namespace

bool KeyTray::init(std::string keyPicture) {
    picture = std::move(keyPicture);
    add(Sprite::create(trayPicture()), {});
    for (int i = 0; i < holders; ++i) {
        const Vec2 place{holderDistance * (i - 1), 0};
        add(Sprite::create(imagesMinigamePuzzleGamePath + "puzzle-game-unlocked-key-back.png"), place);
        keys.emplace_back(add(Sprite::create(picture), place));
    }
    return true;
}

void KeyTray::whenTapped(std::function<void()> tapped) {
    addButton(*this, {.name = "keys", .picture = trayPicture(), .scale = 1, .z = -1}, std::move(tapped));
}

void KeyTray::showKeys(int count) {
    setVisible(count > 0);
    for (int i = 0; i < holders; ++i) keys[i]->setVisible(i < count);
}

void KeyTray::unlockedKeyPressed(int holder, Vec2 target) {
    const Vec2 start = toParent().apply(keys[std::clamp(holder, 0, holders - 1)]->position());
    parent()
        ->add(Sprite::create(picture), start, flightZ)
        ->run(sequence(curveTo(curveSeconds, start + leaving, target + arriving, target), delay(pauseSeconds),
                       removeSelf()));
}
