#include "game/minigames/frame/PlayerSelection.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/files/PropertyList.h"
#include "game/PanelList.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Texts.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/minigames/frame/Minigame.h"
#include "game/minigames/frame/MinigameTable.h"
#include "game/minigames/pins/PullThePin.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/CardStrip.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ProductBody.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr StoredNumber chosenDragon{"Minigame_Product_Id_", PlayerSelection::defaultDragon};
constexpr StoredNumber progress{"Minigame_Progress_"}, endPanelShown{"Minigame_isShownAtFirstSession"};
constexpr int progressRound = 1000;

// Depths are from the top of the page. Even the shortest window shows the whole first row of minigames.
constexpr float pageHeight = 1640, dragonRowDepth = 262, figureDepth = 432, playDepth = 534;
constexpr float firstRowDepth = 916, rowDistance = 350, headerRise = 311, headerInset = 10;
constexpr float playTitleSize = 40, playArrowX = -125, headerSize = 30, headerTextShare = 0.72f;
constexpr float closeScale = 0.8f, figureScale = 0.7f;

constexpr Size dragonCell{156, 204};
constexpr float dragonCardScale = 0.76f;
// `nameRise` and `portraitDrop` are relative to a card's centre.
constexpr float nameRise = 78, nameSize = 26, portraitWidth = 150, portraitDrop = 32;
constexpr Size nameRoom{160, 72};

struct Figure {
    int age;
    Vec2 place;
    float scale;
};
constexpr Figure shownAges[] = {{DragonAge::adult, {-235, -10}, 1.05f},
                                {DragonAge::legendary, {235, -10}, 1},
                                {DragonAge::young, {0, -20}, 1.2f}};

// Breaks a name before the word for "dragon", even if there is no space. If the name begins with that word or
// lacks it, breaks it after the first word.
std::string onTwoLines(std::string name) {
    size_t second = name.rfind(localized("Dragon"));
    if (second == 0 || second == std::string::npos) second = name.find(' ') + 1;
    if (second == 0) return name;
    const size_t space = name[second - 1] == ' ' ? 1 : 0;
    return name.replace(second - space, space, "\n");
}

}  // namespace

void PlayerSelection::loadMinigame(MinigameId id) {
    RoyalPassManager::checkGoalComplition(PassGoalType::minigameStart, 1);
    playSound("tap-button.mp3");
    if (id == MinigameId::pullThePin) {
        PullThePin::loadPullThePinLevel();
        return PLOMFirebaseManager::sendAnalyticsEvent("DragPinPlay");
    }
    if (id == MinigameId::ballJump) {
        PLOMFirebaseManager::sendAnalyticsEvent("minigame_ballJump");
        PLOMNetworking::getInstance()->sendCustomEvent("minigame_ballJump");
    }
    const auto game = std::ranges::find(allMinigames, id, &MinigameEntry::id);
    const PanelEntry* entry = game == std::end(allMinigames) ? nullptr : findPanel(game->panel);
    if (entry) return openPanel(*entry);
    engine::logLine("Minigame {} has no panel", static_cast<int>(id));
}

int PlayerSelection::getSelectedProductId() {
    return chosenDragon.get();
}

int PlayerSelection::getPlayingProductId() {
    return chosenDragon.get() == noDragon ? defaultDragon : chosenDragon.get();
}

void PlayerSelection::setSelectedProductId(int id) {
    chosenDragon.set(id);
}

int PlayerSelection::getMinigameProgress() {
    return progress.get();
}

void PlayerSelection::updateMinigameProgress() {
    progress.set(progress.next() % progressRound);
}

bool PlayerSelection::isShownAtFirstSession() {
    return endPanelShown.get() != 0;
}

void PlayerSelection::updateShownAtFirstSession() {
    endPanelShown.set(1);
}

std::string PlayerSelection::getCountryName() {
    const std::string code = capitalizeWord(PLOMApplicationWrapper::getUserCountryCode());
    const std::string name =
        PropertyList::read(storePlayerSelectionPath + "country-names.plist")[code].asText();
    return name.empty() ? code : name;
}

std::vector<DBProductInfo> PlayerSelection::reorderAllSelectedProduct(std::vector<DBProductInfo> kinds) {
    const auto firstLocked = std::stable_partition(kinds.begin(), kinds.end(), [](const DBProductInfo& kind) {
        return kind.level <= PlayerState::currentUser->level;
    });
    std::reverse(kinds.begin(), firstLocked);
    return kinds;
}

bool PlayerSelection::init() {
    if (!initWithTouch()) return false;
    setName("PlayerSelection");
    loadScrollView();
    loadTableView();
    loadConfirmButton();
    loadSelectedProduct();
    loadMinigameTable();
    loadCrossButton();
    crossButton->setScale(scaled(closeScale));
    return true;
}

Vec2 PlayerSelection::fromTop(float x, float depth) const {
    return {panelSize.width / 2 + scaled(x), page->size().height - scaled(depth)};
}

// The scroll view and its background fill the window; the content stays inside the safe area.
void PlayerSelection::loadScrollView() {
    const Size window = Stage::windowSize();
    const Rect safe = Stage::safeArea();
    page = Node::create();
    page->setSize({safe.width, std::max(scaled(pageHeight), safe.height)});
    const Size content{window.width, page->size().height + window.height - safe.height};

    ScrollView* view = add(ScrollView::create(window), -safe.origin());
    view->setDirection(ScrollView::Direction::vertical);
    view->setBouncing(false);
    view->setContainerSize(content);
    view->add(Sprite::create(storePlayerSelectionPath + "preview-bg.png"), content.middle())
        ->setSize(content);
    view->add(page.get(), safe.origin());
    view->scrollToStart();
}

void PlayerSelection::loadTableView() {
    for (const DBProductInfo& kind : reorderAllSelectedProduct(DBProductInfo::getElementaLALLProducts(0, 0)))
        dragons.push_back({kind.productid, kind.name});
    dragonTable = page->add(CardStrip::create({panelSize.width, scaled(dragonCell.height)}),
                            {0, fromTop(0, dragonRowDepth).y});
    dragonTable->setName("dragons");
    dragonTable->setSwallowsTouches(false);
    dragonTable->fill(static_cast<int>(dragons.size()), scaled(dragonCell.width),
                      [this](DesignCanvas& cell, int index) { fillDragonCell(cell, index); });
}

void PlayerSelection::fillDragonCell(DesignCanvas& cell, int index) {
    const Dragon& dragon = dragons[index];
    const float scale = scaled(dragonCardScale);
    auto* card = cell.add(ScrollableButton::create(storePlayerSelectionPath + "bg-buy-product-cell.png"), {});
    card->setName("dragon-" + std::to_string(dragon.id));
    card->setScale(scale);
    card->setCallback([this, index](Ref*) { buttonClicked(index); });

    Sprite* glow = cell.add(Sprite::create(storePlayerSelectionPath + "card-highlight.png"), {});
    glow->setName("highlight");
    glow->setScale(scale);
    glow->setVisible(dragon.id == getSelectedProductId());
    if (glow->visible()) highlight = glow;

    Sprite* portrait =
        Sprite::create(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(dragon.id) + "b.png");
    fitWidth(*portrait, scale * portraitWidth);
    cell.add(portrait, {0, -scale * portraitDrop});
    cell.darkText(onTwoLines(localized(dragon.name)),
                  {{0, scale * nameRise}, scale * nameSize, nameRoom * scale});
}

void PlayerSelection::buttonClicked(int index) {
    if (highlight) highlight->setVisible(false);
    if (Node* cell = dragonTable->cardAt(index)) {
        highlight = cell->childByName("highlight");
        highlight->setVisible(true);
    }
    playSound("tap-button.mp3");
    setSelectedProductId(dragons[index].id);
    loadSelectedProduct();
}

void PlayerSelection::loadSelectedProduct() {
    if (figures) figures->removeFromParent();
    figures = page->add(Node::create(), fromTop(0, figureDepth));
    figures->setScale(scaled(figureScale));
    if (getSelectedProductId() == noDragon) return;
    for (const Figure& figure : shownAges) {
        ProductBody* body = figures->add(Minigame::createChosenDragon(figure.age), figure.place);
        body->setScale(figure.scale);
        body->startNewAnimation(DragonSequence::happy);
        body->addShadow();
    }
}

void PlayerSelection::loadConfirmButton() {
    Node* button = addButton(*page,
                             {.name = "play",
                              .picture = storePlayerSelectionPath + "btn-buy.png",
                              .title = "PLAY",
                              .titleSize = playTitleSize,
                              .at = fromTop(0, playDepth)},
                             [this] { confirmButtonCallBack(); });
    if (getMinigameProgress() == 0)
        addGuideArrow(*page, fromTop(playArrowX, playDepth), Pointing::right, deviceScale(), 2, button);
}

void PlayerSelection::confirmButtonCallBack() {
    PLOMFirebaseManager::sendAnalyticsEvent("MiniGameSelectBtnClicked");
    close();
    playSound("fight-button.mp3");
    loadMinigame(MinigameId::tower);
}

void PlayerSelection::loadMinigameTable() {
    // The countries' names are only available in English.
    const bool isTranslated = LocalizationManager::sharedManager()->isTranslated();
    const std::pair<MinigameRow, std::string> titles[] = {
        {MinigameRow::all, "All Minigames"},
        {MinigameRow::trending, isTranslated ? "Trending" : "Trending in " + getCountryName()},
        {MinigameRow::popular, "New & Popular Minigames"}};
    float y = fromTop(0, firstRowDepth).y;
    for (const auto& [kind, title] : titles) {
        rows.emplace_back(page->add(MinigameTable::create(kind, *this), {0, y}));
        Sprite* header = page->add(Sprite::create(storePlayerSelectionPath + "mini-game-bar.png"),
                                   {scaled(headerInset), y + scaled(headerRise)});
        header->setAnchor(0, 0.5f);
        header->setScale(deviceScale());
        Label* label = header->add(createLabel(title, headerSize), header->middle() + Vec2{0, 7});
        addLabelOutline(label);
        label->shrinkToFit({header->size().width * headerTextShare, 0});
        y -= scaled(rowDistance);
    }
}

void PlayerSelection::reloadMinigameTables() {
    for (const auto& row : rows) row->reload();
}
