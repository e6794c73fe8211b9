#include "game/park/LevelUpShow.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/campaign/FightWinLoose.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/market/WayToIsland.h"
#include "game/park/PLOMScoreBar.h"
#include "game/ui/Layout.h"
#include "game/ui/ParticlePresets.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Sounds.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr float designHeight = 960, largestGrowth = 1.45f;
constexpr float checkSeconds = 0.1f;
constexpr int badgeFigure = 7620, levelWithButtons = 5;

// Heights above the middle. With a dragon the badge is placed higher.
constexpr float badgeFoot = -125, badgeFootWithDragon = 60, numberRise = 200, dragonRise = -80,
                messageRise = -250, buttonRise = -350;
constexpr float numberSize = 75, messageSize = 26, messageMargin = 32, buttonTextSize = 35,
                buttonTextShare = 0.85f, buttonGap = 50;
constexpr float dragonHeight = 270, turnSeconds = 20;
constexpr int raysZ = -1;  // behind the badge
constexpr float ribbonTextSize = 54, ribbonTextWidth = 270, ribbonTextRise = 78;

// When each part appears, in seconds after the panel becomes visible.
constexpr float badgeEntrance = 0, ribbonTextEntrance = 0.25f, numberEntrance = 0.35f, dragonEntrance = 0.6f,
                messageEntrance = 0.75f, buttonsEntrance = 0.9f, entranceSeconds = 0.35f;

// Everything is larger in a tall window.
float growth() {
    return std::clamp(Stage::safeArea().size().height / scaled(designHeight), 1.f, largestGrowth);
}

float grown(float points) {
    return growth() * scaled(points);
}

}  // namespace

bool LevelUpShow::init() {
    if (!initWithTouch()) return false;
    setName("LevelUpShow");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);

    const int level = PlayerState::currentUser->level;
    const auto kinds = DBProductInfo::getALLProductOfLevel(level);
    loadUserLevel(level, kinds.empty() ? badgeFoot : badgeFootWithDragon);
    if (!kinds.empty()) loadUserLevelProduct(kinds[Random::system() % kinds.size()]);
    if (level >= levelWithButtons) loadButtons();
    schedule(&LevelUpShow::celebrateOnceSeen, checkSeconds);
    return true;
}

// Waits until the result screen of a battle is closed, which covers this panel and has its own fanfare.
void LevelUpShow::celebrateOnceSeen(float) {
    if (FightWinLoose::sharedManager()) return;
    unschedule(&LevelUpShow::celebrateOnceSeen);
    playSound("level-up-new.mp3");
    Particles* stars = ParticleStarExplosion::create();
    stars->setScale(grown(2));
    add(stars, badgeMiddle);
    for (const Entrance& each : entrances)
        each.part->run(sequence(delay(each.wait), easeBackOut(scaleTo(entranceSeconds, each.scale))));
}

void LevelUpShow::enterAfter(float seconds, Node& part) {
    entrances.push_back({&part, seconds, part.scale()});
    part.setScale(0);
}

void LevelUpShow::loadUserLevel(int level, float foot) {
    ProductBody* badge = ProductBody::create(badgeFigure, 1, false, skeletalAnimationOtherPath);
    badge->setScale(grown(1));
    badge->startNewAnimation(0);
    Node* badgePlace = add(Node::create(), panelSize.middle() + Vec2{0, grown(foot)});
    badgePlace->addChild(badge);
    enterAfter(badgeEntrance, *badgePlace);

    Label* ribbonText = createLabel("LEVEL UP", grown(ribbonTextSize));
    ribbonText->shrinkToFit({grown(ribbonTextWidth), 0});
    addLabelOutline(ribbonText);
    add(ribbonText, panelSize.middle() + Vec2{0, grown(foot + ribbonTextRise)}, 1);
    enterAfter(ribbonTextEntrance, *ribbonText);

    badgeMiddle = panelSize.middle() + Vec2{0, grown(foot + numberRise)};

    Label* number = createLabel(std::to_string(level), grown(numberSize));
    addLabelOutline(number);
    add(number, badgeMiddle, 1);
    enterAfter(numberEntrance, *number);
}

void LevelUpShow::loadUserLevelProduct(const DBProductInfo& kind) {
    Sprite* rays = Sprite::create(storeDailyBonusPath + "daily-bonus-glowback.png");
    rays->setScale(grown(1));
    rays->run(forever(rotateBy(turnSeconds, 360)));
    add(rays, panelSize.middle() + Vec2{0, grown(dragonRise)}, raysZ);
    enterAfter(dragonEntrance, *rays);

    Sprite* dragon = Sprite::create(skeletalAnimationAnimalFrontFacePath + "pi" +
                                    std::to_string(kind.productid) + "b.png");
    dragon->setScale(grown(dragonHeight) / dragon->size().height);
    add(dragon, panelSize.middle() + Vec2{0, grown(dragonRise)}, 1);
    enterAfter(dragonEntrance, *dragon);

    // The kinds' names end with " Dragon", which the sentence already contains.
    const std::string word = " Dragon";
    const std::string name =
        kind.name.ends_with(word) ? kind.name.substr(0, kind.name.size() - word.size()) : kind.name;
    Label* message =
        createLabel(localized("%@ Dragon is now unlocked! Find it in the Market.", name), grown(messageSize));
    addLabelOutline(message);
    message->shrinkToFit({panelSize.width - 2 * scaled(messageMargin), 0});
    add(message, panelSize.middle() + Vec2{0, grown(messageRise)}, 1);
    enterAfter(messageEntrance, *message);

    Settings::setBool(isNewProductUnlockedKey, true);
    GameApplication::sharedApplication()->isNewProductUnlocked = true;
    PLOMScoreBar::showChanges();
}

void LevelUpShow::loadButtons() {
    Menu* menu = Menu::create();
    for (const auto& [tag, text] : {std::pair{ok, "OK"}, {shop, "Shop"}}) {
        ImageItem* button =
            createButtonWithTitle(buttonPath + "btn-rect-cir-green-nor.png", text, buttonTextSize);
        auto* label = button->child<Label>("lblTitle");
        label->setTextColor(white);
        label->shrinkToFit({buttonTextShare * button->size().width, 0});
        addLabelOutline(label);
        button->setScale(grown(1));
        button->setTag(tag);
        button->setCallback([this](MenuItem* sender) { buttonCallBack(sender); });
        menu->addChild(button);
    }
    menu->alignInRow(grown(buttonGap));
    add(menu, panelSize.middle() + Vec2{0, grown(buttonRise)}, 1);
    enterAfter(buttonsEntrance, *menu);
}

void LevelUpShow::buttonCallBack(MenuItem* sender) {
    const int tag = sender->tag();
    removeFromParentAndCleanup(true);
    if (tag == ok) {
        playSound("click.mp3");
        return;
    }
    clearWayToIsland();
    loadStorePanel(Panel::dragonMarket);
}

void LevelUpShow::onTouchEnded(Touch*, Event*) {
    removeFromParentAndCleanup(true);
}
