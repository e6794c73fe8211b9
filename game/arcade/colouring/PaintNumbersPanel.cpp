#include "game/arcade/colouring/PaintNumbersPanel.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/draw/Textures.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/ads/InterstitialSlot.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/colouring/ColouringFiles.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/data/DBPaintNumbersInfo.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size cellSize{300, 410};
constexpr float tableDrop = 175, cardScale = 1.1f, pictureWidth = 216;
constexpr int tableZ = 10;

constexpr float toastRise = 200, toastTextSize = 48, toastMargin = 50, toastWidthShare = 0.9f,
                toastStartScale = 0.1f;
constexpr float toastGrowSeconds = 0.25f, toastSeconds = 1;
constexpr int toastZ = 100;
constexpr const char* toastName = "colouring-toast";

constexpr ConstantText levelKey = "ColorFillLevel", gemKey = "ColorFillGem";

std::string stateKey(int pictureId) {
    return "PaintNumbers" + std::to_string(pictureId);
}

const DBPaintNumbersInfo& pictureAt(std::ptrdiff_t index) {
    return DBPaintNumbersInfo::getAllPaintNumbersInfo()[static_cast<std::size_t>(index)];
}

// Pictures are large, so they are loaded in the background. If a thumbnail is damaged, the line art is shown.
void addPicture(Node* card, int pictureId, bool asColoured) {
    const std::string file =
        asColoured ? ColouringFiles::thumbnail(pictureId) : ColouringFiles::lineArt(pictureId);
    Textures::loadAsync(file, whileAlive(card, [=](Texture* texture) {
                            if (texture)
                                fitWidth(*card->add(Sprite::create(texture), {}, 1), pictureWidth);
                            else if (asColoured)
                                addPicture(card, pictureId, false);
                        }));
}

}  // namespace

bool PaintNumbersPanel::init() {
    if (!initWithTouch()) return false;
    loadBackground(imagesPaintNumbersPath + "bg.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle(application->gameKind + " Paint");
    loadUpdatedData();
    loadTableView();
    AdmobInterstitialColor2DManager::sharedManager()->loadIfMissing();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeColorPanel_Open", "0", "0", 0);
    PLOMFirebaseManager::setCurrentScreen("PaintNumbers", "PaintNumbersPanel");
    return true;
}

void PaintNumbersPanel::loadUpdatedData() {
    for (const DBPaintNumbersInfo& picture : DBPaintNumbersInfo::getAllPaintNumbersInfo())
        if (getState(picture.paintnumbers_id) == State::neverListed)
            setState(picture.paintnumbers_id, State::open);
}

Size PaintNumbersPanel::getTableViewContentSize() const {
    return {panelSize.width, scaled(cellSize.height)};
}

void PaintNumbersPanel::loadTableView() {
    tableView = TableView::create(this, getTableViewContentSize());
    tableView->setName("pictures");
    tableView->setDirection(ScrollView::Direction::horizontal);
    add(tableView.get(), {0, panelSize.height / 2 - scaled(tableDrop)}, tableZ);
    tableView->reload();
    tableView->setOffset(tableView->limited(application->colorListOffset));
}

std::ptrdiff_t PaintNumbersPanel::numberOfCellsInTableView(TableView*) {
    return std::ssize(DBPaintNumbersInfo::getAllPaintNumbersInfo());
}

Size PaintNumbersPanel::cellSizeForTable(TableView*) {
    return cellSize * deviceScale();
}

TableViewCell* PaintNumbersPanel::tableCellAtIndex(TableView* table, std::ptrdiff_t index) {
    TableViewCell* cell = table->freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    const int id = pictureAt(index).paintnumbers_id;
    ScrollableButton* card = ScrollableButton::create(imagesPaintNumbersPath + "background.png");
    card->setName("picture-" + std::to_string(id));
    card->setScale(scaled(cardScale));
    card->setCallback([this, id](Ref*) { btnBuyCallBack(id); });
    cell->add(card, cellSizeForTable(table).middle());
    addPicture(card, id, Files::exists(ColouringFiles::thumbnail(id)));
    return cell;
}

void PaintNumbersPanel::btnBuyCallBack(int pictureId) {
    showOnHud(SketchPanel::create(pictureId), SketchPanel::hudZ);
    removePaintNumbersPanel();
}

void PaintNumbersPanel::btnUnlockCallBack(std::ptrdiff_t index) {
    const DBPaintNumbersInfo& picture = pictureAt(index);
    if (Resources::sharedManager()->amountOfResource(ResourceId::bucks) < picture.price)
        loadStorePanel(Panel::keyChests);
    else if (!Trade::pay(ResourceId::bucks, picture.price, {"PaintNumbersUnlock"},
                         [&] { setState(picture.paintnumbers_id, State::open); }))
        return;
    tableView->reload();
}

void PaintNumbersPanel::removePaintNumbersPanel() {
    keepsOffset = true;
    close();
}

void PaintNumbersPanel::onClose() {
    application->colorListOffset = keepsOffset ? tableView->offset() : Vec2{};
}

void PaintNumbersPanel::showAlert(std::string_view text) {
    Node* hud = hudNode();
    if (!hud) return;
    if (Node* earlier = hud->childByName(toastName)) earlier->removeFromParent();
    Sprite* toast = Sprite::create(imagesPaintNumbersPath + "info-bar.png");
    toast->setName(toastName);
    const Size window = Stage::windowSize();
    hud->add(toast, hud->toNode(window.middle()) + scaled(0, toastRise), toastZ);
    toast->add(createLabel(text, toastTextSize), toast->middle())
        ->shrinkToFit({toast->size().width - toastMargin, 0});
    toast->setScale(toastStartScale);
    toast->run(sequence(scaleTo(toastGrowSeconds, window.width * toastWidthShare / toast->size().width),
                        delay(toastSeconds), scaleTo(toastGrowSeconds, toastStartScale), removeSelf()));
}

PaintNumbersPanel::State PaintNumbersPanel::getState(int pictureId) {
    return static_cast<State>(Settings::getInt(stateKey(pictureId)));
}

void PaintNumbersPanel::setState(int pictureId, State state) {
    Settings::setInt(stateKey(pictureId), static_cast<int>(state));
}

int PaintNumbersPanel::getLevel() {
    return Settings::getInt(levelKey, 1);
}

void PaintNumbersPanel::setLevel(int level) {
    Settings::setInt(levelKey, level);
}

int PaintNumbersPanel::getGem() {
    return Settings::getInt(gemKey);
}

void PaintNumbersPanel::setGem(int gems) {
    Settings::setInt(gemKey, gems);
}
