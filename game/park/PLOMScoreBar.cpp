#include "game/park/PLOMScoreBar.h"

#include <utility>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "engine/scene/Sprite.h"
#include "game/Panels.h"
#include "game/ads/AdsManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/TowerOblivion.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/market/MarketPanel.h"
#include "game/park/GameHud.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/store/InAppUnit.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/NamePlate.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"
#include "game/ui/Sounds.h"
#include "game/ui/StorePanel.h"

namespace {

// X positions on the bottom bar, in points of its picture, and the width of the two large buttons.
constexpr float battleX = 50, tournamentX = 156, minigameFromMiddle = 165, marketFromRight = 52,
                largeButton = 104,
                widestCornerPlate = 0.97f;  // share of the button's width, so that it stays in the window
constexpr float topInset = 10, sideInset = 5, chipInset = 10;
constexpr float centreMenuY = 50, hiddenCentreMenuY = -1052;
constexpr float carvingY = 32;  // decoration shown while the centre menu is hidden
constexpr int barZ = 1, chipZ = 12, badgeZ = 100, figureZ = 10;
constexpr float figureScale = 0.32f, figureY = 25;
constexpr float starScale = 1.3f, levelSize = 18, levelWidth = 24, iconRise = 7;
constexpr Color4B levelOutline{15, 63, 120};
constexpr float tagStretch = 1.25f, tagDrop = 30;  // for the tag "2X GEMS"
constexpr Vec2 marketMarkInset{5, 5}, battleMarkInset{20, 5};
constexpr int marketFigure = 6520, battleFigure = 6513;
constexpr int lastLevelWithoutCentreMenu = 3, battlesWithNewTag = 3;
constexpr float countDelay = 1;
constexpr float barTextShare = 0.185f;

WeakPtr<PLOMScoreBar> bar;  // owned by the HUD

void report(const char* event) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, "0", "0", 1);
}

int playerLevel() {
    const auto& user = PlayerState::currentUser;
    return user ? user->level : 1;
}

bool promisesDoubleGems() {
    return InAppUnit::isFirstTimePurchase() && TagManager::isStoreOpen();
}

int campaignBattle() {
    const auto map = MapData::getCurrentMapData(false);
    return map ? map->currentBattleId() : 0;
}

// Adds an animated figure to a large button, or a still picture on weak devices.
void decorate(ImageItem* button, int figure, int animation, const char* picture, float pictureRise) {
    if (GameApplication::sharedApplication()->isLowDevice) {
        Sprite* icon = Sprite::create(buttonPath + picture);
        icon->setPosition(button->middle() + Vec2{0, pictureRise});
        button->addChild(icon);
        return;
    }
    ProductBody* body = ProductBody::create(figure, 1, false, skeletalAnimationOtherPath);
    body->setScale(figureScale);
    body->setPosition(button->middle().x, figureY);
    body->startNewAnimation(animation);
    button->addChild(body, figureZ);
}

Sprite* addPicture(Node* parent, const std::string& file) {
    Sprite* sprite = Sprite::create(file);
    sprite->setPosition(parent->middle());
    parent->addChild(sprite);
    return sprite;
}

Sprite* addNamedPicture(Node* button, const std::string& file, std::string_view name) {
    addNamePlate(*button, name, {.textShare = barTextShare});
    return button->add(Sprite::create(file), button->middle() + Vec2{0, iconRise});
}

void openGemStore(MenuItem*) {
    if (!TagManager::isStoreOpen()) return;
    playSound("resource-bucks-tap.mp3");
    loadStorePanel(Panel::gemStore);
}

// Adds a picture in the upper left corner of a button.
Sprite* addMark(Node& button, const char* picture, Vec2 inset) {
    Sprite* mark = Sprite::create(imagesResourceBarPath + picture);
    return button.add(mark, {mark->middle().x + inset.x, button.size().height - mark->middle().y - inset.y},
                      badgeZ);
}

void openPromotedGame() {
    const AdsManager* ads = AdsManager::sharedManager();
    PLOMNetworking::getInstance()->crossPromoSource = "GameHudPlayButton";
    AdsManager::openURLAds(ads->getAdsBundleId(ads->getSelectedAdsIndex()), "PLOMScoreBar");
}

}  // namespace

PLOMScoreBar* PLOMScoreBar::sharedManager() {
    if (!bar) bar = make<PLOMScoreBar>();
    return bar.get();
}

bool PLOMScoreBar::init() {
    if (!Node::init()) return false;
    updateUserInfo("P12PLOMScoreBar");
    loadBottomBar(storePath + "bottom-bar.png");
    loadScoreBar();
    loadStaticButton();
    return true;
}

ImageItem* PLOMScoreBar::makeButton(Button which, std::string_view picture, float scale) {
    ImageItem* button = PanelTexts::createButton(picture);
    button->setScale(scale);
    button->setTag(which);
    button->setCallback([this, which](MenuItem*) { pressed(which); });
    return button;
}

Node* PLOMScoreBar::buttonOf(Button which) const {
    for (const Node* part : children())
        if (auto* button = part->child<MenuItem>(which)) return button;
    return nullptr;
}

Menu* PLOMScoreBar::place(ImageItem* button, Vec2 position) {
    Menu* menu = Menu::create({button});
    menu->setPosition(position);
    addChild(menu, barZ);
    return menu;
}

void PLOMScoreBar::loadBottomBar(std::string_view picture) {
    Sprite* sprite = Sprite::create(picture);
    const float width = Stage::windowSize().width;
    sprite->setScale(width / sprite->size().width, deviceScale());
    sprite->setPosition(width / 2 - Stage::safeArea().x,
                        sizeInParent(*sprite).height / 2 - Stage::safeArea().y);
    addChild(sprite, barZ);
    bottomBar = sprite;
    carving = add(Sprite::create(storePath + "bottom-bar-carving.png"),
                  {sprite->x(), scaled(carvingY) - Stage::safeArea().y}, barZ);
    carving->setScale(deviceScale());
}

// --- the upper edge ---

void PLOMScoreBar::loadLevelButton() {
    ImageItem* button = makeButton(level, imagesResourceBarPath + "vip-bar.png", deviceScale());
    const Size shown = sizeInParent(*button);
    const float y = Stage::safeArea().height - shown.height / 2 - scaled(topInset);
    levelLabel = PanelTexts::createLabel(std::to_string(playerLevel()), levelSize);
    levelLabel->shrinkToFit({levelWidth, 0});
    levelLabel->setOutline(levelOutline, 2);
    Sprite* badge = addPicture(button, imagesResourceBarPath + "xpr.png");
    badge->setScale(starScale);
    levelLabel->setPosition(badge->middle() - Vec2{0, 2});
    badge->addChild(levelLabel.get());
    place(button, {shown.width / 2 + scaled(2), y})->setZ(chipZ);
    levelButton = button;
}

void PLOMScoreBar::loadScoreBar() {
    loadLevelButton();
    const Size safe = Stage::safeArea().size();
    const float y = levelButton->parent()->y();
    Sprite* wood = Sprite::create(imagesResourceBarPath + "res-bar.png");
    wood->setScale(deviceScale());
    wood->setPosition(safe.width / 2, y);
    addChild(wood);

    const float side = sizeInParent(*wood).width / 2 - chipInset;
    Node* coinChip = addChip(ResourceId::coins, safe.width / 2 - side, y);
    coinChip->setX(coinChip->x() + coinChip->size().width / 2);
    coinChip->setVisible(!PlayerState::bucksOnlyPrices);
    coinCounter.chip = coinChip;
    foodCounter.chip = addChip(ResourceId::foods, safe.width / 2, y);
    Node* gems = addChip(ResourceId::bucks, safe.width / 2 + side, y);
    gems->setX(gems->x() - gems->size().width / 2);
    gemChip = gems;

    const auto counting = [this](Counter& counter, int resource, const char* name) {
        counter.count = std::make_unique<CountUp>(*this, name, [&counter, resource](int amount) {
            if (counter.chip) ResourceChip::setHudAmount(*counter.chip, resource, amount);
        });
        counter.count->set(Resources::sharedManager()->amountOfResource(resource));
    };
    counting(coinCounter, ResourceId::coins, "count coins");
    counting(foodCounter, ResourceId::foods, "count food");

    const auto onTap = [](Node* chip, std::function<void(MenuItem*)> callback) {
        chip->childByName("menuResource")->child<ImageItem>("btnResource")->setCallback(std::move(callback));
    };
    onTap(coinChip, [this](MenuItem*) { pressed(coins); });
    onTap(gems, openGemStore);
    loadFirstPurchaseTag();
}

void PLOMScoreBar::loadFirstPurchaseTag() {
    ImageItem* tag = PanelTexts::createButton(imagesResourceBarPath + "tag-2x-gems.png");
    tag->setName("tag2XGems");
    tag->setScale(deviceScale(), scaled(tagStretch));
    tag->setCallback(openGemStore);
    Menu* tagMenu = Menu::create({tag});
    tagMenu->setPosition(0, -scaled(tagDrop));
    gemChip->addChild(tagMenu, 2, "menu2Xtag");
    tagMenu->setVisible(promisesDoubleGems());
    firstPurchaseTagMenu = tagMenu;
}

void PLOMScoreBar::loadSettingsButton() {
    const Size safe = Stage::safeArea().size();
    ImageItem* settingsButton =
        makeButton(settings, imagesResourceBarPath + "settings-bar.png", deviceScale());
    addPicture(settingsButton, buttonPath + "btn-settings.png");
    const Size shown = sizeInParent(*settingsButton);
    place(settingsButton, {safe.width - shown.width / 2 - scaled(sideInset),
                           safe.height - shown.height / 2 - scaled(topInset)});
}

Node* PLOMScoreBar::addChip(int resource, float x, float y) {
    Node* chip = ResourceChip::loadResourceScorBarHud(resource);
    chip->setPosition(x, y);
    addChild(chip, chipZ);
    return chip;
}

Vec2 PLOMScoreBar::placeOfResource(int resourceId) {
    const PLOMScoreBar& self = *sharedManager();
    const Node* chip = resourceId == ResourceId::coins   ? self.coinCounter.chip.get()
                       : resourceId == ResourceId::bucks ? self.gemChip.get()
                       : resourceId == ResourceId::foods || resourceId == ResourceId::evolutionMaterial
                           ? self.foodCounter.chip.get()
                           : nullptr;
    if (!chip) return self.levelButton->worldBox().middle();
    return chip->childByName("imgResource")->worldBox().middle();
}

// --- the lower edge ---

void PLOMScoreBar::loadStaticButton() {
    const Rect safe = Stage::safeArea();
    const float window = Stage::windowSize().width, left = -safe.x;
    const float barScale = bottomBar->scaleX();
    const std::string plain = buttonPath + "btn-market-transparent.png";
    const auto atBottom = [&](ImageItem* button, float x) {
        return place(button, {left + x, sizeInParent(*button).height / 2 - safe.y});
    };

    ImageItem* marketButton = makeButton(market, plain, 1);
    marketButton->setName("market");
    fitWidth(*marketButton, largeButton * barScale);
    decorate(marketButton, marketFigure, 1, "btn-market-icon.png", 25);
    addNamePlate(*marketButton, "Market",
                 {.colour = "green", .textShare = barTextShare, .widest = widestCornerPlate});
    atBottom(marketButton, window - marketFromRight * barScale);
    marketBadge = addMark(*marketButton, "exclamatory.png", marketMarkInset);
    beckon(*marketBadge);

    ImageItem* battleButton = makeButton(battle, plain, 1);
    battleButton->setName("battle");
    fitWidth(*battleButton, largeButton * barScale);
    decorate(battleButton, battleFigure, 2, "btn-battle-icon.png", 15);
    addNamePlate(*battleButton, "Battle",
                 {.colour = "red", .textShare = barTextShare, .widest = widestCornerPlate});
    atBottom(battleButton, battleX * barScale);
    fightNewTag = addMark(*battleButton, "tag-btn-fight.png", battleMarkInset);

    ImageItem* tournamentButton = makeButton(tournament, plain, deviceScale());
    tournamentButton->setName("tournament");
    addNamedPicture(tournamentButton, colosseumPath + "btn-tournament-hud.png", "Arena");
    tournamentMenu = atBottom(tournamentButton, tournamentX * barScale);

    ImageItem* minigameButton = makeButton(minigame, plain, deviceScale());
    minigameButton->setName("minigame");
    addNamedPicture(minigameButton, buttonPath + "btn-mini-game.png", "Games");
    minigameMenu = atBottom(minigameButton, window / 2 + minigameFromMiddle * barScale);

    loadSettingsButton();
    loadStaticCenterMenu();
    showStaticFightBtn();
    fightNewTag->setVisible(checkNewTagBtnFight());
    marketBadge->setVisible(GameApplication::sharedApplication()->isNewProductUnlocked);
}

void PLOMScoreBar::loadStaticCenterMenu() {
    const std::string plain = buttonPath + "btn-market-transparent.png";
    ImageItem* gamesButton = makeButton(moreGames, plain, deviceScale());
    gamesButton->setName("moreGames");
    Sprite* toys = addNamedPicture(gamesButton, imagesAdsPath + "adicon-more-games.png", "More Games");
    moreGamesToys = toys;
    toys->run(forever(sequence(rotateTo(0.15f, 15), rotateTo(0.3f, -15), rotateTo(0.3f, 15),
                               rotateTo(0.15f, 0), delay(5))));

    ImageItem* bookButton = makeButton(book, plain, deviceScale());
    bookButton->setName("book");
    addNamedPicture(bookButton, bookPath + "btn-book.png", "Book");

    centreMenu = Menu::create({gamesButton, bookButton});
    centreMenu->alignInRow(10 * bottomBar->scaleX());
    addChild(centreMenu.get(), barZ);
    showStaticCenterMenu();
}

void PLOMScoreBar::calmMoreGamesButton() {
    if (!moreGamesToys) return;
    moreGamesToys->stopAllActions();
    moreGamesToys->setRotation(0);
}

void PLOMScoreBar::showStaticCenterMenu() {
    if (playerLevel() <= lastLevelWithoutCentreMenu || !Goal::sharedManager()->guidedCandidates.empty())
        return hideStaticCenterMenu();
    carving->setVisible(false);
    centreMenu->setPosition(Stage::safeArea().width / 2, scaled(centreMenuY) - Stage::safeArea().y);
}

void PLOMScoreBar::hideStaticCenterMenu() {
    carving->setVisible(true);
    centreMenu->setPosition(Stage::safeArea().width / 2, scaled(hiddenCentreMenuY) - Stage::safeArea().y);
}

void PLOMScoreBar::showStaticFightBtn() {
    tournamentMenu->setVisible(playerLevel() >= TagManager::colosseumFightUnlockLevel());
    minigameMenu->setVisible(playerLevel() >= TagManager::miniGameEnableLevel());
    showStaticCenterMenu();
}

void PLOMScoreBar::setExclamatoryDisabled() {
    if (!std::exchange(GameApplication::sharedApplication()->isNewProductUnlocked, false)) return;
    Settings::setBool(isNewProductUnlockedKey, false);
    if (bar) bar->marketBadge->setVisible(false);
}

bool PLOMScoreBar::checkNewTagBtnFight() {
    if (!TagManager::isNewTagBtnFigtShowed() && !GameApplication::isTestMode()) return false;
    const auto justOpened = [now = campaignBattle()](int openingBattle) {
        return now >= openingBattle && now < openingBattle + battlesWithNewTag;
    };
    return justOpened(TagManager::colosseumFightUnlockLevel()) ||
           justOpened(TowerOblivion::sharedManager()->towerOblivionUnlockBattleLevel());
}

// --- changes ---

void PLOMScoreBar::updateScoreBar() {
    levelLabel->setText(NumberTexts::getStringFromValue(playerLevel()));
    ResourceChip::setHudAmount(*gemChip, ResourceId::bucks,
                               Resources::sharedManager()->amountOfResource(ResourceId::bucks));
    refresh(coinCounter, ResourceId::coins);
    refresh(foodCounter, ResourceId::foods);
    showStaticFightBtn();
    firstPurchaseTagMenu->setVisible(promisesDoubleGems());
    fightNewTag->setVisible(checkNewTagBtnFight());
    marketBadge->setVisible(GameApplication::sharedApplication()->isNewProductUnlocked);
}

void PLOMScoreBar::showChanges() {
    if (bar) bar->updateScoreBar();
}

void PLOMScoreBar::refresh(Counter& counter, int resource) {
    if (Resources::sharedManager()->amountOfResource(resource) == counter.count->shown()) return;
    // Waits for the icons that fly to the bar.
    run(sequence(delay(countDelay), call([&counter, resource] {
                     const float scale = deviceScale();
                     Node* icon = counter.chip->childByName("imgResource");
                     icon->stopAllActions();
                     icon->run(sequence(scaleTo(0.07f, 1.15f * scale), scaleTo(0.1f, 0.85f * scale),
                                        scaleTo(0.1f, 1.15f * scale), scaleTo(0.125f, scale)));
                     counter.count->runTo(Resources::sharedManager()->amountOfResource(resource));
                 })));
}

// --- buttons ---

void PLOMScoreBar::pressed(Button which) {
    switch (which) {
        case level:
        case vip:
            if (!TagManager::isStoreOpen()) return;
            report(which == level ? "gaeVIPInfoPanel_XpBar" : "gaeVIPInfoPanel_ScoreBar");
            playSound("click.mp3");
            return loadStorePanel(Panel::profile);
        case coins:
            return TagManager::isStoreOpen() ? loadStorePanel(Panel::resourceMarket) : void();
        case market:
            playSound("market-button.mp3");
            return loadStorePanel(MarketPanel::tabForGoal());
        case battle: {
            report("gaeBattlePanel_Open");
            playSound("battle-button.mp3");
            return loadStorePanel(Goal::sharedManager()->leadsToBattle() ? Panel::campaignMap
                                                                         : Panel::battleHub);
        }
        case settings:
            return loadStorePanel(Panel::soundSettings);
        case camera:
            return GameHud::hideGameHud();
        case tournament:
            return showTournament();
        case minigame:
            PLOMNetworking::getInstance()->sendCustomEvent("new_minigame_open");
            report("new_minigame_open");
            playSound("tap-button.mp3");
            return loadStorePanel(Panel::minigames);
        case moreGames:
            playSound("click.mp3");
            return loadStorePanel(Panel::moreGames);
        case promotedGame:
            return openPromotedGame();
        case book:
            return loadStorePanel(Panel::dragonBook);
    }
}

void PLOMScoreBar::showTournament() {
    const int openingBattle = TagManager::colosseumFightUnlockLevel();
    if (campaignBattle() >= openingBattle) {
        playSound("colosseum-fight-tap.mp3");
        return loadStorePanel(Panel::tournaments);
    }
    showAlert(
        localized("Battle Level %@ required", openingBattle),
        localized("Exciting tournaments are waiting at Battle Level %@. Beat the bosses and collect them.",
                  openingBattle));
}
