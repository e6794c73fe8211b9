#include "game/park/DevelopmentMenus.h"

#include "engine/core/Random.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/campaign/TowerOblivion.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/market/EggWindow.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/RisingNotice.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int firstElement = 1, nurseryKind = 986, breedLabKind = 999, fusionKind = 966;

constexpr Vec2 firstCreateButton{95, 62};  // relative to the middle of the left edge
constexpr float createStep = 65, createTextSize = 24;
constexpr int mainColumns = 3;
constexpr Vec2 firstMainButton{-140, 250}, idleRewardButton{0, -290};  // relative to the centre
constexpr float mainStep = 140, mainScale = 0.55f;

void startPlacing(IslandMode::Mode mode, int kind) {
    GameApplication* application = GameApplication::sharedApplication();
    application->gameState = mode;
    application->pendingEggProductIds = {kind};
    application->gameNode->createTileSprite();
}

void placeAnyHabitat() {
    const auto kinds = DBProductsLandInfo::allProductsLandWithElement(firstElement);
    if (!kinds.empty())
        startPlacing(IslandMode::placingHabitat, kinds[Random::system() % kinds.size()].products_landid);
}

void buyAnyEgg() {
    const auto kinds = DBProductInfo::getElementaLALLProducts(firstElement, 0);
    if (!kinds.empty()) EggWindow::startPlacingEgg(kinds[Random::system() % kinds.size()]);
}

template <Panel::Number panel>
void open() {
    loadStorePanel(panel);
}

void showComingSoon() {
    RisingNotice::show(GameHud::current(), "Coming Soon");
}

struct Entry {
    const char* name;
    void (*pressed)();
};
constexpr Entry createButtons[] = {
    {"Create Habitat", placeAnyHabitat},
    {"Create Nursery", [] { startPlacing(IslandMode::placingDecoration, nurseryKind); }},
    {"Create Egg", buyAnyEgg},
    {"Breed Lab", [] { startPlacing(IslandMode::placingDecoration, breedLabKind); }},
    {"Fusion", [] { startPlacing(IslandMode::placingDecoration, fusionKind); }},
    {"Challenge9", open<Panel::fightChallenge>},
};
// The buttons are named after their pictures.
constexpr Entry mainButtons[] = {
    {"campaign", open<Panel::battleHub>},
    {"my-team", open<Panel::chooseTeam>},
    {"my-dragons", open<Panel::collection>},
    {"summon", open<Panel::summon>},
    {"cave-of-mystery", [] { TowerOblivion::sharedManager()->loadTowerOblivionPanel(); }},
    {"daily-bonus", open<Panel::dailyCalendar>},
    {"arena", showComingSoon},
    {"alter", open<Panel::fusion>},
    {"quest", showComingSoon},
    {"market", open<Panel::gemStore>},
    {"wheel-of-fortune", showComingSoon},
    {"heroic-track", showComingSoon},
};

void addPictureButton(const Entry& entry, Vec2 at) {
    GameHud& hud = *GameHud::current();
    const std::string name = std::string("main-layer-") + entry.name;
    addButton(hud,
              {.name = name,
               .picture = themePath + "btn-" + name + ".png",
               .at = hud.middle() + at * deviceScale(),
               .scale = scaled(mainScale),
               .z = 0},
              [pressed = entry.pressed] {
                  playSound("click.mp3");
                  pressed();
              });
}

}  // namespace

void DevelopmentMenus::loadCreateButton() {
    GameHud* hud = GameHud::current();
    if (!hud) return;
    DesignCanvas& menu = DesignCanvas::addTo(*hud, {0, hud->middle().y});
    Vec2 at = firstCreateButton;
    for (const Entry& entry : createButtons) {
        menu.button({.name = entry.name,
                     .picture = simulationPath + "btn-fight-button.png",
                     .title = entry.name,
                     .titleSize = createTextSize,
                     .at = at},
                    [pressed = entry.pressed] {
                        GameNode::cancelPlacing();
                        pressed();
                    });
        at.y -= createStep;
    }
}

void DevelopmentMenus::loadMainMenu() {
    if (!GameHud::current()) return;
    for (int i = 0; i < std::ssize(mainButtons); ++i) {
        const Vec2 cell{static_cast<float>(i % mainColumns), static_cast<float>(-(i / mainColumns))};
        addPictureButton(mainButtons[i], firstMainButton + cell * mainStep);
    }
}

void DevelopmentMenus::loadAutoRewardButton() {
    if (GameHud::current()) addPictureButton({"idle-reward", open<Panel::idleReward>}, idleRewardButton);
}
