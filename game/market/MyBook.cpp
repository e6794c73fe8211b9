#include "game/market/MyBook.h"

#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/market/FreeCardPlaces.h"
#include "game/market/ProductUpdate.h"
#include "game/ui/CardList.h"
#include "game/ui/DragonWatch.h"
#include "game/ui/ShopCard.h"
#include "game/ui/TabRow.h"

namespace {

constexpr int ownedTab = 1;
constexpr int marketAlert = 1, marketButton = 1;
constexpr struct {
    const char *caption, *sound;
    int stars;  // 0: any
} tabTable[] = {{"All", "market-cross", 0},       {"Owned", "market-cross", 0},
                {"1-Star", "Rarity/rarity-5", 1}, {"2-Star", "Rarity/rarity-4", 2},
                {"3-Star", "Rarity/rarity-3", 3}, {"4-Star", "Rarity/rarity-2", 4},
                {"5-Star", "Rarity/rarity-1", 5}};

constexpr TabRow::Style tabStyle{.scale = 0.92f, .gap = 1, .captionSize = 22, .captionHeight = 0.46f};
// `tabDrop` and `listTop` are distances below the panel's upper edge.
constexpr float tabDrop = 115, listTop = 154, pageMargin = 24;
constexpr CardList::Grid grid{.rowHeight = 254, .columnDistance = 198, .columns = 3, .enlargesCards = true};
constexpr int listZ = 1, tabZ = 2;

// Layout of a card, in points before it is scaled; y from its lower edge.
constexpr float cardScale = 0.78f, pictureY = 180, nameY = 44, nameSize = 25;
constexpr Size maxPictureSize{200, 200};
constexpr uint8_t freePlaceOpacity = 70;

}  // namespace

bool MyBook::init() {
    if (!initWithTouch()) return false;
    loadBackground(bookPath + "bg-book-index.jpg");
    loadTopBar();
    loadCrossButton();
    loadBarTitle("All Dragons");
    loadTableView();
    reloadAllData();
    DragonWatch::addTo(*this, [this] { reloadAllData(); });
    loadTabButton();
    playSound("my-book-open");
    PLOMFirebaseManager::sendAnalyticsEvent("gaeMyBook");
    PLOMFirebaseManager::setCurrentScreen("Book", "MyBook");
    return true;
}

void MyBook::loadTableView() {
    const Size view{panelSize.width - 2 * scaled(pageMargin), panelSize.height - scaled(listTop)};
    tableView = add(CardList::create(view, grid, [this](int position) { return makeCard(position); }),
                    scaled(pageMargin, 0), listZ);
}

void MyBook::loadTabButton() {
    const std::string picture = imagesRarityPath + "btn-book-tab-category";
    std::vector<TabRow::Tab> buttons;
    for (int tab = 0; tab < std::ssize(tabTable); ++tab)
        buttons.push_back({tab, "tab-" + std::to_string(tab), tabTable[tab].caption, picture + ".png",
                           picture + "-selected.png"});
    TabRow* tabs = add(TabRow::create(buttons, tabStyle, [this](int tab) { tabBtnCallBack(tab); }),
                       {middle().x, panelSize.height - scaled(tabDrop)}, tabZ);
    tabs->select(currentTab);
}

void MyBook::tabBtnCallBack(int tab) {
    playSound(tabTable[tab].sound);
    currentTab = tab;
    reloadAllData();
    tableView->scrollToStart();
}

void MyBook::alertViewCallBack(int tag, int button) {
    if (tag != marketAlert || button != marketButton) return;
    close();
    loadStorePanel(Panel::dragonMarket);
}

void MyBook::reloadAllData() {
    const int stars = tabTable[currentTab].stars;
    owned = stars ? ProductData::allActiveProductDataForStar(stars) : ProductData::allActiveProductData();
    catalogue =
        currentTab == ownedTab ? std::vector<DBProductInfo>{} : DBProductInfo::getStarLALLProducts(stars, 0);
    std::erase_if(catalogue, [](const DBProductInfo& kind) {
        return kind.isPrize() || DBMyProduct::totalProductNumber(kind.productid) > 0;
    });
    tableView->showCards(placesInList(*tableView, grid, owned.size() + catalogue.size()));
}

Node* MyBook::makeCard(int position) {
    if (position >= std::ssize(owned) + std::ssize(catalogue)) {
        Sprite* place = Sprite::create(imagesRarityBackgroundPath + "background-rarity-1.png");
        place->setScale(scaled(cardScale));
        place->setOpacity(freePlaceOpacity);
        return place;
    }
    const bool isOwned = position < std::ssize(owned);
    const DBProductInfo& kind = isOwned ? owned[position]->productInfo : catalogue[position - owned.size()];
    const std::string stars = std::to_string(kind.star);
    ShopCard* card = ShopCard::create(imagesRarityBackgroundPath + "background-rarity-" + stars + ".png");
    card->setScale(scaled(cardScale));
    Sprite* picture = card->addPicture(
        skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(kind.productid) + "b.png", pictureY,
        maxPictureSize);
    card->addPicture(imagesRarityBackgroundPath + "rarity-name-bg-" + stars + ".png", nameY);
    card->addText(kind.name, nameY, nameSize);
    card->addStars(kind.star);
    card->addFlag(kind.element);
    if (isOwned) {
        card->setCallback([dragon = owned[position]](Ref*) { ProductUpdate::open(dragon); });
    } else {
        addShader(picture);
        card->setCallback([this, id = kind.productid](Ref*) { ProductPurchasePanel::loadPanel(id, this); });
    }
    return card;
}
