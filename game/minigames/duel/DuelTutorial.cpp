#include "game/minigames/duel/DuelTutorial.h"

#include <cmath>
#include <numbers>

#include "engine/action/Action.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/HintHand.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr const char* advice[DuelTutorial::lessons] = {"Fight the weaker one", "Grow step by step",
                                                       "Save the boss for last"};
constexpr float adviceSize = 32, adviceRoom = 290;
constexpr Size dash{15, 7};
constexpr Color4B dashColor{255, 190, 40};
constexpr float dragSeconds = 0.75f, fadeSeconds = 0.1f, pauseSeconds = 0.5f, handScale = 1.6f;

}  // namespace

void DuelTutorial::showTutorialText(int lesson, Vec2 foot) {
    if (lesson < 1 || lesson > lessons) return;
    Sprite* sign = add(Sprite::create(imagesMinigameTowerMinigamePath + "tutorial-text-" +
                                      std::to_string(lesson - 1) + ".png"),
                       foot);
    sign->setAnchor(0.5f, 0);
    Label* text = sign->add(PanelTexts::createLabel(advice[lesson - 1], adviceSize), sign->middle());
    text->setTextColor(parchmentInk);
    text->shrinkToFit({adviceRoom, 0});
}

Node* DuelTutorial::showHand(Vec2 from, Vec2 to) {
    Node* guide = add(Node::create(), {});
    Node* trail = guide->add(Node::create(), {});
    HintHand::add(*guide, from, handScale)
        ->run(forever(
            sequence(fadeIn(fadeSeconds), call([this, trail, from, to] { drawTrail(*trail, from, to); }),
                     moveTo(dragSeconds, to), delay(pauseSeconds / 2), fadeOut(fadeSeconds), moveTo(0, from),
                     call([trail] { trail->removeAllChildren(); }), delay(pauseSeconds / 2))));
    return guide;
}

// Each dash appears as the hand passes it.
void DuelTutorial::drawTrail(Node& trail, Vec2 from, Vec2 to) {
    const Vec2 way = to - from;
    const float length = from.distance(to),
                degrees = -std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
    for (float passed = 0; passed + dash.width <= length; passed += 2 * dash.width) {
        Node* piece = trail.add(ColorLayer::create(dashColor, dash), from + way * (passed / length));
        piece->setRotation(degrees);
        piece->setVisible(false);
        piece->run(sequence(delay(dragSeconds * passed / length), show()));
    }
}
