#include "game/battle/FighterObjects.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductJoint.h"
#include "game/data/ProductData.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int firstBossBattles[] = {5, 10};              // their opponents look adult whatever their level
constexpr DragonAge::Scales bodyHeights{110, 175, 205};  // at scale 1
constexpr float youngSize = 1.2f;                        // young dragons are drawn too small for a fight
constexpr float briskStretch = 0.6f;  // all sequences but resting play twice as fast as on the island
constexpr float flashSeconds = 0.12f;

constexpr float barSeconds = 0.2f, trailDelay = 0.35f, trailSeconds = 0.35f, minPercentage = 10;
constexpr float glowSeconds = 0.4f;
constexpr Color3B trailColor{255, 245, 190}, chargingColor{200, 200, 200}, healthOutline{40, 20, 30};

// Bars below the fighter.
constexpr float lifeBarDrop = 6, skillBarDrop = 31, smallText = 24, smallTextWidth = 132, smallTextShift = 7,
                smallTextOutline = 1.2f;
constexpr float badgeScale = 0.8f, badgeText = 29;
constexpr Vec2 badgePlace{-6, 14};
// Panel in an upper corner of the screen. `panelDrop` is its distance from the upper edge. On the panel,
// rises and drops are relative to its middle, and insets to one of its ends.
constexpr float panelScale = 0.8f, panelDrop = 18, panelText = 28, nameText = 30, levelText = 24;
constexpr float panelFillX = 15, panelFillDrop = 10, panelTextDrop = 36, nameInset = 125, nameRise = 54,
                levelRise = 27, nameWidth = 185, symbolInset = 48, symbolRise = 42;
// Bar above the head.
constexpr float slimScale = 1, slimGap = 8;

// The player's bars fill from the left, the opponents' from the right.
ProgressBar* createFill(const std::string& picture, bool owned, float percentage) {
    Sprite* sprite = Sprite::create(picture);
    sprite->setFlippedX(!owned);
    ProgressBar* bar = ProgressBar::create(sprite);
    bar->setBar({owned ? 0.f : 1.f, 0.5f}, {1, 0});
    bar->setAnchor(0, 0);
    bar->setPercentage(percentage);
    return bar;
}

Label* createOutlined(const std::string& text, float size) {
    Label* label = PanelTexts::createLabel(text, size);
    label->setTextColor(white);
    PanelTexts::addLabelOutline(label);
    return label;
}

Sprite* createBarBack(const std::string& picture, bool owned, Vec2 top, float size) {
    Sprite* back = Sprite::create(imagesFightPath + picture);
    back->setFlippedX(!owned);
    back->setScale(scaled(size));
    back->setAnchor(0.5f, 1);
    back->setPosition(top);
    return back;
}

}  // namespace

FighterObjects::Pointer FighterObjects::create(std::shared_ptr<ProductData> dragon, bool owned, float size) {
    return std::make_shared<FighterObjects>(std::move(dragon), owned, size);
}

FighterObjects::FighterObjects(std::shared_ptr<ProductData> dragon, bool owned, float size)
    : Fighter(std::move(dragon), owned),
      ageLevel(DragonPictures::productAgeLevel(level)),
      restingStretch(Random::real(1, ProductBody::usualTimeStretch + 0.2f)) {
    updateUserInfo("FighterObjects");
    if (!owned && std::ranges::count(firstBossBattles, GameApplication::sharedApplication()->battleId))
        ageLevel = DragonAge::adult;
    body = FighterAnimation::create(productData->productInfo.productid, ageLevel, false);
    body->addShadow();
    fighterNode = Node::create();
    fighterNode->addChild(body.get());
    bodyScaleX = -facing();  // dragons are drawn looking to the left
    enlarge(scaled(getScalePercentage() * size * (ageLevel == DragonAge::young ? youngSize : 1)));
    setFightAnimation(DragonSequence::resting);
}

Team FighterObjects::teamOf(const List& fighters) {
    Team team;
    for (const Pointer& fighter : fighters) team.push_back(fighter.get());
    return team;
}

void FighterObjects::setFightAnimation(int dragonSequence) {
    fightAnimation = dragonSequence;
    body->timeStretch = dragonSequence == DragonSequence::resting ? restingStretch : briskStretch;
    body->startNewAnimation(dragonSequence);
}

float FighterObjects::getScalePercentage() const {
    const std::string age = DragonPictures::prductAgeSuffix(level);
    const auto& rig = DBProductJoint::create(productData->productInfo.productid, age);
    return static_cast<float>(rig.scaleInFights()) / 100;
}

void FighterObjects::enlarge(float factor) {
    bodyScaleX *= factor;
    bodyScaleY *= factor;
    fighterNode->setScale(bodyScaleX, bodyScaleY);
}

void FighterObjects::setVisible(bool visible) {
    fighterNode->setVisible(visible);
    if (lifeBar) lifeBar->setVisible(visible);
    if (skillBar) skillBar->setVisible(visible);
}

// A separate node runs the timer, because new sequences stop the body's actions, and a power may pause both
// the body and its parent.
void FighterObjects::flash(Color3B color) {
    const auto paler = [](uint8_t value) { return static_cast<uint8_t>((value + 2 * 255) / 3); };
    body->setShader(Shader::load(imagesShadersPath + "shader_Flash.fsh"));
    body->setColor({paler(color.r), paler(color.g), paler(color.b)});
    fighterNode->add(Node::create(), {})
        ->run(sequence(delay(flashSeconds), call([figure = body] {
                           figure->setShader(nullptr);
                           figure->setProductToWhite();
                       }),
                       removeSelf()));
}

const std::string& FighterObjects::kindName() const {
    return productData->productInfo.name;
}

std::string FighterObjects::icon() const {
    return DragonPictures::productIcon(productData->productInfo.productid, level);
}

float FighterObjects::bodyHeight() const {
    return bodyScaleY * bodyHeights.at(ageLevel);
}

Vec2 FighterObjects::chest() const {
    return fighterNode->position() + Vec2{0, bodyHeight() / 2};
}

bool FighterObjects::hasBar() const {
    return lifeBar && lifeBar->parent() == fighterNode.get();
}

Vec2 FighterObjects::overhead() const {
    const float bar = hasBar() ? (slimGap + lifeBar->size().height) * bodyScaleY : 0;
    return fighterNode->position() + Vec2{0, bodyHeight() + bar};
}

std::vector<Rect> FighterObjects::shownParts() const {
    std::vector<Rect> boxes = body->shownParts();
    const Node* place = fighterNode->parent();
    for (Rect& box : boxes) {
        const Vec2 low = place->toNode(box.origin()) - fighterNode->position(),
                   high = place->toNode({box.right(), box.top()}) - fighterNode->position();
        box = {isOwned ? low.x : -high.x, low.y, high.x - low.x, high.y - low.y};
    }
    return boxes;
}

Vec2 FighterObjects::snout() const {
    const auto parts = shownParts();
    const auto foremost = std::ranges::max_element(parts, {}, &Rect::right);
    if (foremost == parts.end()) return chest();
    return fighterNode->position() + Vec2{facing() * foremost->middle().x, foremost->middle().y};
}

float FighterObjects::reachAt(float height) const {
    float atThisHeight = 0, largest = 0;
    for (const Rect& part : shownParts()) {
        largest = std::max(largest, part.right());
        if (part.y <= height && height <= part.top()) atThisHeight = std::max(atThisHeight, part.right());
    }
    return atThisHeight > 0 ? atThisHeight : largest;
}

float FighterObjects::reachBehind() const {
    float reach = 0;
    for (const Rect& part : shownParts()) reach = std::max(reach, -part.x);
    return reach;
}

std::string FighterObjects::healthText() const {
    return std::to_string(health * healthDisplayFactor) + "/" +
           std::to_string(maxHealth * healthDisplayFactor);
}

float FighterObjects::healthPercentage() const {
    if (!isAlive()) return 0;
    return std::max(std::trunc(static_cast<float>(health) / static_cast<float>(maxHealth) * 100),
                    minPercentage);
}

// A pale bar behind the fill briefly shows the health lost with the last hit.
void FighterObjects::fillLifeBar(const std::string& picture, Vec2 place, float textSize, Vec2 textPlace) {
    lifeTrail = lifeBar->add(createFill(picture, isOwned, healthPercentage()), place, 1);
    lifeTrail->setColor(trailColor);
    lifeProgress = lifeBar->add(createFill(picture, isOwned, healthPercentage()), place, 1);
    lifeProgress->setColor(isOwned ? ownedLife : opponentLife);
    healthLabel = textSize > 0 ? lifeBar->add(createOutlined(healthText(), textSize), textPlace, 2) : nullptr;
}

void FighterObjects::addLevelBadge() {
    Sprite* badge =
        Sprite::create(elementLevelBGPath + "fighter-level-element-" + std::to_string(element()) + ".png");
    badge->setName("imglevelShow");
    badge->setScale(badgeScale);
    lifeBar->add(badge, {isOwned ? badgePlace.x : lifeBar->size().width - badgePlace.x, badgePlace.y}, 3);
    Label* number = createOutlined(std::to_string(productData->myFighter.fighter_level), badgeText);
    number->shrinkToFit({badge->size().width * badgeScale, 0});
    badge->add(number, badge->middle());
}

void FighterObjects::loadProgressBar(float size) {
    const Vec2 foot = fighterNode->position();
    lifeBar = createBarBack("fighter-life-bar.png", isOwned, foot - scaled(0, lifeBarDrop) * size, size);
    fillLifeBar(imagesFightPath + "fighter-life-bar-over.png", {}, smallText,
                lifeBar->middle() + Vec2{facing() * smallTextShift, 0});  // beside the badge
    healthLabel->setOutline(healthOutline, smallTextOutline);  // thin, so that the fill stays visible
    healthLabel->setShadow(healthOutline, {});
    healthLabel->shrinkToFit({smallTextWidth, 0});
    addLevelBadge();

    skillBar = createBarBack("fighter-skill-bar.png", isOwned, foot - scaled(0, skillBarDrop) * size, size);
    skillProgress = skillBar->add(
        createFill(imagesFightPath + "fighter-skill-bar-over.png", isOwned, static_cast<float>(skillCharge)),
        {}, 2);
    skillProgress->setColor(chargingColor);
    skillGlow =
        skillBar->add(Sprite::create(imagesFightPath + "fighter-skill-bar-glow.png"), skillBar->middle(), 3);
    skillGlow->setOpacity(0);
}

Node* FighterObjects::loadProgressBar_2() {
    const Size screen = Stage::safeArea().size();
    lifeBar = Sprite::create(elementProgressBarPath + "fight_progress-bar_1.png");
    lifeBar->setScale(std::min(scaled(panelScale), screen.width / 2 / lifeBar->size().width));
    lifeBar->setAnchor(isOwned ? 0 : 1, 1);
    lifeBar->setPosition(isOwned ? 0 : screen.width, screen.height - scaled(panelDrop));

    const Vec2 middle = lifeBar->middle();
    const auto fromEdge = [&](float inset, float rise) {
        return Vec2{middle.x - facing() * (middle.x - inset), middle.y + rise};
    };
    fillLifeBar(imagesFightPath + "fighter-life-bar-over-2.png", {panelFillX, middle.y - panelFillDrop},
                panelText, middle - Vec2{0, panelTextDrop});
    lifeBar->add(Sprite::create(elementSymbolPath + "element_" + std::to_string(element()) + ".png"),
                 fromEdge(2 * middle.x - symbolInset, symbolRise));
    const auto addLine = [&](const std::string& text, float size, float rise) {
        Label* label = lifeBar->add(createOutlined(text, size), fromEdge(nameInset, rise), 2);
        label->shrinkToFit({nameWidth, 0});
        label->setAnchor(isOwned ? 0 : 1, 0.5f);
    };
    addLine(productData->myFighter.fighter_name, nameText, nameRise);
    addLine(localized("Level: %@", level), levelText, levelRise);
    return lifeBar.get();
}

Node* FighterObjects::loadProgressBar_3() {
    lifeBar = Sprite::create(fightFightDragon3Path + "fight-progress-bar-bg.png");
    lifeBar->setScale(-facing() * slimScale, slimScale);
    lifeBar->setY(bodyHeight() / bodyScaleY + slimGap);
    fillLifeBar(fightFightDragon3Path + "fight-progress-bar.png", {}, 0, {});
    return lifeBar.get();
}

void FighterObjects::updateProgressBar() {
    if (healthLabel) healthLabel->setText(healthText());
    if (!lifeProgress) return;
    lifeProgress->stopAllActions();
    lifeProgress->run(progressTo(barSeconds, healthPercentage()));
    lifeTrail->stopAllActions();
    lifeTrail->run(sequence(delay(trailDelay), progressTo(trailSeconds, healthPercentage())));
}

void FighterObjects::updateSkillBar() {
    if (!skillProgress) return;
    skillProgress->run(progressTo(barSeconds, static_cast<float>(std::min(skillCharge, fullCharge))));
    skillProgress->setColor(normalHit ? chargingColor : white);
    skillGlow->stopAllActions();
    skillGlow->setOpacity(0);
    if (!normalHit)
        skillGlow->run(
            sequence(delay(barSeconds), forever(sequence(fadeIn(glowSeconds), fadeOut(glowSeconds)))));
}
