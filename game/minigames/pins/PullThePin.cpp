#include "game/minigames/pins/PullThePin.h"

#include <optional>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/minigames/pins/PullThePinLevels.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr StoredNumber winCounter{"Pull_The_Pin_Level_", 1};
constexpr int backgrounds = 4, counterWrap = 10000, hudZ = 11;

// The middle of the pit's opening, in pixels from the lower left of the background pictures. It becomes the
// stage's origin.
constexpr Vec2 pitMouth{408, 460};
// In pixels of the background pictures, but `pitWidth` in points of the stage. The tunnel is right of the
// pit's middle.
constexpr float pitDepth = 313, pitWidth = 97, dragonTunnelMiddle = 192, groundBelowPit = 110;
constexpr float largestDragon = 1.15f, tunnelDepthPerScale = 290;
constexpr Size neededRoom{720, 620};  // above the ground, in points of the stage

constexpr Vec2 chutePlace{-92, 290};
constexpr float chuteScale = 1.05f;
// In pixels of the chute's picture, relative to its centre.
const std::vector<Vec2> chuteSolids[] = {
    {{-162, -73}, {-142, -73}, {-9, -125}, {55, -178}, {55, -280}, {-162, -280}},
    {{70, 241}, {165, 241}, {165, -100}, {130, -100}},
    {{130, -100}, {165, -100}, {165, -280}, {120, -280}},
    {{-168, -73}, {-142, -73}, {-142, 277}, {-168, 277}},
};

struct PinLook {
    Vec2 place;               // relative to the chute's centre
    Vec2 way;                 // how far the pulled pin moves
    std::vector<Vec2> wedge;  // the pin's solid shape; its first edge runs along the shaft
};
const std::vector<Vec2> slantingWedge{{-120, 60}, {120, -48}, {120, -72}, {-120, 36}};
const PinLook pinLooks[] = {{{0, 85}, {30, 380}, {{43, 120}, {-19, -120}, {-43, -120}, {19, 120}}},
                            {{-85, 180}, {-200, 80}, slantingWedge},
                            {{-90, 40}, {-200, 140}, slantingWedge},
                            {{-95, -65}, {-200, 170}, slantingWedge}};
constexpr Vec2 upperGold{10, 60}, lowerGold{10, 62}, bombPlace{10, 42};  // relative to their pins
constexpr int upperCoins = 4, lowerCoins = 7;

constexpr int chuteZ = 1, pinZ = 100, cartZ = 150, boomZ = 200, dragonZ = 250;
constexpr int blastFigure = 8337;
constexpr float bombScale = 1.05f, bombInset = 16, bombDensity = 0.05f, blastReach = 60, blastStretch = 1.05f;
constexpr float cartScale = 0.95f, cartRise = 52, cartDepth = 20, earthWidth = 600, dragonRise = 6;
constexpr Vec2 blastFoot{5, -165}, boomAtBomb{-20, 150}, boomAtCart{-30, 170};
constexpr float boomScale = 0.3f;

// Seconds after a pin is pulled.
constexpr float pullSeconds = 0.35f, bombGoesOff = 0.25f, trapSetsOffBomb = 0.45f, blastHitsCoins = 0.6f,
                bombReachesCart = 1.5f, goldReachesCart = 2.25f;
constexpr float blastSeconds = 0.15f, blastWallSeconds = 0.2f, boomGrows = 0.25f, boomFades = 0.35f,
                boomSeconds = 0.75f;

std::string fileOf(const std::string& name) {
    return imagesMinigamePullThePinPath + name + ".png";
}

}  // namespace

void PullThePin::loadPullThePinLevel() {
    constexpr StoredNumber gameNumber = PullThePinLevels::gameNumber;
    if (gameNumber.get() % PullThePinLevels::gamesInRound != 0)
        return showOnHud(PullThePinLevels::create(), hudZ);
    showOnHud(create(), hudZ);
    gameNumber.set(gameNumber.next());
}

bool PullThePin::init() {
    const int number = std::abs(winCounter.get() % backgrounds) + 1;
    if (!initPinGame("PullThePin", fileOf("bg" + std::to_string(number))) || !background) return false;
    showPit();
    // Positions the stage at the pit.
    const Vec2 mouth = background->toParent().apply(pitMouth);
    const float stageScale =
        std::min(panelSize.width / neededRoom.width, (panelSize.height - mouth.y) / neededRoom.height);
    loadStage(mouth, stageScale);
    const float pitFloor = -pitDepth * background->scaleY() / stageScale;
    cart = addPicture(fileOf("cart"), {0, pitFloor + cartRise}, cartScale, cartZ);
    loadDragon();
    loadSprites();
    loadPhysicsBodies(pitFloor);
    return true;
}

// If the background doesn't fit the window, keeps the dragon's tunnel at the right and the ground below the
// pit visible.
void PullThePin::showPit() {
    const Size window = Stage::windowSize(), shown = sizeInParent(*background);
    const float cutBelow =
        std::min((shown.height - window.height) / 2, groundBelowPit * background->scaleY());
    background->setPosition(Vec2{window.width - shown.width / 2, shown.height / 2 - cutBelow} -
                            Stage::safeArea().origin());
}

void PullThePin::loadDragon() {
    const Vec2 place{dragonTunnelMiddle * background->scaleX() / stage->scale(),
                     cart->boundingBox().y + dragonRise};
    ProductBody* dragon = stage->add(createChosenDragon(DragonAge::adult), place, dragonZ);
    dragon->setScale(std::min(largestDragon, -place.y / tunnelDepthPerScale));
    dragon->startNewAnimation(DragonSequence::happy);
    dragon->addShadow();
}

void PullThePin::loadWizard() {
    constexpr Vec2 besideTheChute{170, 0};
    constexpr float wizardScale = 0.32f;
    Skeleton* wizard =
        stage->add(Skeleton::create(skeletalAnimationRigPath + "7312/7312a.json"), besideTheChute, dragonZ);
    wizard->setScale(wizardScale);
    wizard->play("1", true);
}

void PullThePin::loadSprites() {
    addPicture(fileOf("line"), chutePlace, chuteScale, chuteZ);
    for (int pin = 0; pin < pinCount; ++pin) {
        const std::string name = "key" + std::to_string(pin + 1);
        const Vec2 place = chutePlace + pinLooks[pin].place;
        pins[pin] = addPicture(fileOf(name), place, 1, pinZ);
        pins[pin]->setName(name);
        pinColliders[pin] = addSolid(PhysicsShape::polygon(pinLooks[pin].wedge), place);
    }
    loadGold(upperCoins, pins[goldPin]->position() + upperGold);
    loadGold(lowerCoins, pins[trapPin]->position() + lowerGold);
    bomb = addPicture(fileOf("bomb"), pins[bombPin]->position() + bombPlace, bombScale, chuteZ);
    makeRoll(*bomb, bombInset, bombDensity);
}

void PullThePin::loadPhysicsBodies(float pitFloor) {
    for (const auto& corners : chuteSolids)
        addSolid(PhysicsShape::polygon(corners), chutePlace)->setScale(chuteScale);
    const Size earth{earthWidth, -2 * pitFloor};
    for (float side : {-1.f, 1.f})
        addSolid(PhysicsShape::box(earth), {side * (pitWidth + earth.width) / 2, pitFloor});
    const float cartBottom = cart->y() - cartDepth;
    addSolid(PhysicsShape::box(earth), {0, cartBottom - earth.height / 2});
}

// The pins' pictures overlap, so the pin with the nearest shaft is used.
bool PullThePin::fingerDown(Vec2 place) {
    const Vec2 point = stage->toNode(toWorld(place));
    const auto distanceTo = [&](int pin) {
        const Vec2 along = pinLooks[pin].wedge[1] - pinLooks[pin].wedge[0];
        const Vec2 off = point - pins[pin]->position();
        return std::abs(off.x * along.y - off.y * along.x) / along.length();
    };
    std::optional<int> nearest;
    for (int pin = 0; pin < pinCount; ++pin)
        if (pins[pin]->boundingBox().contains(point) && (!nearest || distanceTo(pin) < distanceTo(*nearest)))
            nearest = pin;
    if (nearest) pull(static_cast<Pin>(*nearest));
    return false;
}

void PullThePin::pull(Pin pin) {
    slideOut(*pins[pin], *pinColliders[pin], pinLooks[pin].way, pullSeconds);
    playGameSound("pin-pull.mp3");
    if (pin == goldPin) {
        playGameSound("coin-movement.mp3");
    } else if (pin == bombPin) {
        bombKeyPulled = true;
        after(bombGoesOff, [this] { explosion(); });
    } else if (bombKeyPulled) {
        playGameSound("coin-movement.mp3");
        after(goldReachesCart, [this] { win(0, [] { winCounter.set(winCounter.next() % counterWrap); }); });
    } else if (pin == trapPin) {
        trapKeyPulled = true;
        after(trapSetsOffBomb, [this] { explosion(); });
        after(blastHitsCoins, [this] { loadBombEx(); });
    } else if (!trapKeyPulled) {
        after(bombReachesCart, [this] { showBoom(); });
    }
}

void PullThePin::explosion() {
    blastPlace = bomb->position();
    FighterAnimation* blast = createPowerFigure(blastFigure);
    blast->timeStretch = blastStretch;
    addEffect(*stage, blast, blastPlace + blastFoot, dragonZ);
    bomb->run(scaleTo(blastSeconds, 0));
    playGameSound("bomb-blast.mp3");
    if (trapKeyPulled) after(blastSeconds, [this] { showBoom(); });
}

// Adds a temporary wall that pushes the coins aside.
void PullThePin::loadBombEx() {
    addSolid(PhysicsShape::circle(bomb->size().height / 2 + blastReach), bomb->position())
        ->run(sequence(delay(blastWallSeconds), removeSelf()));
}

void PullThePin::showBoom() {
    const Vec2 place =
        bombKeyPulled || trapKeyPulled ? blastPlace + boomAtBomb : cart->position() + boomAtCart;
    addPicture(fileOf("BOOM"), place, boomScale / 2, boomZ)
        ->run(sequence(scaleTo(boomGrows, boomScale), fadeOut(boomFades)));
    playGameSound("bomb-blast.mp3");
    after(boomSeconds, [this] { lose(); });
}
