#include "game/arcade/ball/BallShope.h"

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/activities/PGBoard.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/ball/Universal.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/RewardBar.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr int pageCount = 3, charactersPerPage = 8, columns = 4, priceStep = 20;

constexpr Size pageSize{590, 320};  // narrow enough to show part of the next page
constexpr float pageScale = 0.89f, pagesDrop = 290, buttonsDrop = 375, buttonX = 135;
constexpr Vec2 firstCell{115, 225}, cellDistance{140, -130}, stagePlace{0, 130}, previewPlace{0, 140};
constexpr float titleDrop = 46, lockedScale = 1, ownedScale = 1.25f, swollenScale = 1.6f, previewScale = 1.9f;
constexpr float hopSeconds = 0.15f, litSeconds = 0.1f;

std::string keyOf(int cell) {
    constexpr int firstNumber = 100;
    return "SHOP_COLOR_" + std::to_string(firstNumber + cell);
}

bool isOwned(int cell) {
    return Settings::getBool(keyOf(cell));
}

bool canPay() {
    return Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks,
                                                              Universal::purchasePrice.get(), false);
}

int anyOf(const std::vector<int>& cells) {
    return cells[Random::system() % cells.size()];
}

std::string shopPicture(const std::string& name) {
    return imagesMinigameBallJumpShopPath + name + ".png";
}

void playShopSound(const std::string& file) {
    Sound::playEffect(imagesMinigameSoundsBallJumpPath + file);
}

}  // namespace

bool BallShope::init() {
    if (!initBallScreen("BallShope")) return false;
    loadBackground(imagesMinigamePuzzleGamePath + "puzzle-game-bg.png");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(76);
    backgroundColorLayer->setZ(1);
    loadCrossButton();
    canvas->text("Market", {{0, panelSize.height / 2 / deviceScale() - titleDrop}, 50, {240, 0}});
    if (!isOwned(0)) Settings::setBool(keyOf(0), true);
    loadScrollView();
    loadPurchaseButton();
    canvas->picture(shopPicture("ch-stage"), {stagePlace});
    setcharacter();
    gemBar = RewardBar::addTo(*this, ResourceId::bucks, 0);
    showPriceAndGems();
    checkPurchaseButtonHighlight();
    TouchDispatcher::restrictKeysTo(*this);
    addBackKeyListener([this](EventKeyboard::KeyCode) {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeBJMarket_BackKey");
        crossCallBack(nullptr);
    });
    return true;
}

void BallShope::loadScrollView() {
    const Size page = pageSize * deviceScale();
    ScrollView* view = add(ScrollView::create({panelSize.width, page.height}),
                           {0, panelSize.height / 2 - scaled(pagesDrop)}, 2);
    view->setName("pages");
    view->setContainerSize({panelSize.width + (pageCount - 1) * page.width, page.height});
    view->setDirection(ScrollView::Direction::horizontal);
    view->setWheelStep(page.width / panelSize.width);  // with a smaller step the view would snap back
    view->setDelegate(this);
    for (int number = 0; number < pageCount; ++number) {
        Sprite* shelves =
            view->add(Sprite::create(shopPicture("market-bg")),
                      {panelSize.width / 2 + static_cast<float>(number) * page.width, page.height / 2});
        shelves->setScale(scaled(pageScale));
        for (int cell = 0; cell < charactersPerPage; ++cell)
            loadCell(*shelves, firstCell + Vec2{static_cast<float>(cell % columns) * cellDistance.x,
                                                static_cast<float>(cell / columns) * cellDistance.y});
    }
}

void BallShope::loadCell(Node& page, Vec2 place) {
    const int index = static_cast<int>(cells.size());
    ScrollableButton* button = page.add(ScrollableButton::create(shopPicture("cell")), place);
    button->setName("cell-" + std::to_string(index));
    button->setCallback([this, index](Ref*) { menuItemCallBack(index); });
    const auto part = [button](const std::string& file) { return button->add(Sprite::create(file), {}, 1); };
    const Cell& cell = cells.emplace_back(
        Cell{part(BallProperties::create(BallProperties::firstCharacterId + index).pngName),
             part(shopPicture("cell-random")), part(shopPicture("cell-unlock"))});
    cell.highlight->setVisible(false);
    cell.ball->setScale(isOwned(index) ? ownedScale : lockedScale);
    if (!isOwned(index)) addShader(cell.ball.get());
}

void BallShope::loadPurchaseButton() {
    unlockButton = canvas->button(
        {.name = "unlock", .picture = shopPicture("unlock-btn"), .at = {-buttonX, -buttonsDrop}},
        [this] { purchaseItemCallBack(); });
    DesignCanvas& face = DesignCanvas::within(*unlockButton, unlockButton->middle(), 1);
    face.picture(ResourceChip::pictureOf(ResourceId::bucks), {{-80, 3}, 46});
    face.text("Unlock any", {{24, 21}, 24, {150, 0}});
    priceLabel = face.text("0", {{24, -11}, 36});
    priceLabel->setName("price");
    Node* boardButton =
        canvas->button({.name = "keys", .picture = shopPicture("watch-btn"), .at = {buttonX, -buttonsDrop}},
                       [this] { loadBestReward(); });
    setPulsing(*boardButton, PGBoard::isUnlockedKeysFulled());
}

void BallShope::setcharacter() {
    const BallProperties chosen = Universal::getCurrentBall();
    int id = BallProperties::firstCharacterId;
    for (const Cell& cell : cells) cell.mark->setVisible(id++ == chosen.characterId);
    if (characterPreview) characterPreview->removeFromParent();
    characterPreview = canvas->add(chosen.getAnimation(), previewPlace, 1);
    characterPreview->setScale(previewScale);
}

void BallShope::showPriceAndGems() {
    priceLabel->setText(std::to_string(Universal::purchasePrice.get()));
    gemBar->show(Resources::sharedManager()->amountOfResource(ResourceId::bucks));
}

std::vector<int> BallShope::lockedCells() const {
    std::vector<int> locked;
    for (int cell = currentPage * charactersPerPage; cell < (currentPage + 1) * charactersPerPage; ++cell)
        if (!isOwned(cell)) locked.push_back(cell);
    return locked;
}

void BallShope::checkPurchaseButtonHighlight() {
    setPulsing(*unlockButton, canPay() && !lockedCells().empty());
}

void BallShope::scrollViewDidScrollFinished(ScrollView* view) {
    const float pageWidth = scaled(pageSize.width);
    currentPage = std::clamp(static_cast<int>(std::lround(-view->offset().x / pageWidth)), 0, pageCount - 1);
    view->moveOffset({-pageWidth * static_cast<float>(currentPage), 0}, 0.25f);
    checkPurchaseButtonHighlight();
}

void BallShope::menuItemCallBack(int cell) {
    if (isShuffling || !isOwned(cell)) return;
    Universal::selectedBallCharacterId.set(BallProperties::firstCharacterId + cell);
    setcharacter();
}

void BallShope::purchaseItemCallBack() {
    const std::vector<int> candidates = lockedCells();
    if (isShuffling || candidates.empty()) return;
    if (canPay()) {
        if (const int chosen = anyOf(candidates); itemPurchase(chosen)) unlockRandom(candidates, chosen);
    } else if (ResourceShortagePopUp* shortage = ResourceShortagePopUp::create()) {
        shortage->delegate = this;
        addChild(shortage, PanelZ::overEverything);
    }
}

bool BallShope::itemPurchase(int cell) {
    const int price = Universal::purchasePrice.get(), id = BallProperties::firstCharacterId + cell;
    if (!Trade::pay(ResourceId::bucks, price, {.name = "BJBallShop", .spendEvent = "gaeBucksSpend"}, [&] {
            Settings::setBool(keyOf(cell), true);
            Universal::selectedBallCharacterId.set(id);
            Universal::purchasePrice.set(price + priceStep);
        }))
        return false;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeBJMarket_Unlock_" + std::to_string(price));
    PLOMFirebaseManager::sendAnalyticsEvent("gaeBJMarket_ChooseProduct_" + std::to_string(id));
    showPriceAndGems();
    return true;
}

// Highlights random candidates one after another, twice as often as there are candidates. Then shows the
// chosen one, which is already paid, as unlocked.
void BallShope::unlockRandom(const std::vector<int>& candidates, int chosen) {
    isShuffling = true;
    const auto hop = [this, candidates] {
        playShopSound("suffle-dragon.mp3");
        cells[static_cast<size_t>(anyOf(candidates))].highlight->run(
            sequence(show(), delay(litSeconds), hide()));
    };
    run(sequence(delay(litSeconds),
                 repeat(sequence(call(hop), delay(hopSeconds)), 2 * static_cast<int>(candidates.size())),
                 call([this, chosen] { unlockAniamtion(chosen); })));
}

void BallShope::unlockAniamtion(int cell) {
    isShuffling = false;
    playShopSound("unlock-random-dragon.mp3");
    Sprite* ball = cells[static_cast<size_t>(cell)].ball.get();
    resetShader(ball);
    ball->run(together(sequence(scaleTo(0.2f, swollenScale), scaleTo(0.2f, ownedScale)),
                       sequence(jumpBy(0.3f, {}, 20, 2), fadeOut(0.3f), fadeIn(0.3f))));
    setcharacter();
    checkPurchaseButtonHighlight();
}

void BallShope::loadBestReward() {
    playShopSound("tap-reward.mp3");
    close();
    PGBoard::loadPGBoardPanel(PGBoard::CallFrom::ballShop);
}

void BallShope::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    loadStorePanel(Panel::ballJump);
}
