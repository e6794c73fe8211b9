#include "game/ui/ShopPanel.h"

#include <algorithm>

#include "game/app/LocalizationManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/WithinReach.h"
#include "game/ui/AlertView.h"
#include "game/ui/GuideArrow.h"

namespace {

constexpr int listZ = 15, arrowZ = 10;
// Relative to a card's centre. The arrow points at the price without covering the coin.
constexpr Vec2 arrowTip{-105, -145};

}  // namespace

bool ShopItem::isUnlocked() const {
    return PlayerState::currentUser && PlayerState::currentUser->level >= level;
}

void ShopPanel::putNewestFirst() {
    const auto firstLocked =
        std::stable_partition(items.begin(), items.end(), std::mem_fn(&ShopItem::isUnlocked));
    std::reverse(items.begin(), firstLocked);
}

void ShopPanel::loadTableView(float bottom, float top, CardList::Grid grid, float width) {
    if (width == 0) width = panelSize.width;
    tableView =
        CardList::create({width, top - bottom}, grid, [this](int position) { return makeCard(position); });
    tableView->setPosition((panelSize.width - width) / 2, bottom);
    addChild(tableView.get(), listZ);
    tableView->showCards(static_cast<int>(items.size()));
    const auto guided = std::ranges::find(items, guidedId, &ShopItem::id);
    if (guided != items.end()) tableView->scrollToCard(static_cast<int>(guided - items.begin()));
}

Node* ShopPanel::makeCard(int position) {
    const ShopItem& item = items[position];
    ShopCard* card = loadCellContent(item);
    card->setTag(position);
    card->setCallback([this, position](Ref*) { buttonClicked(position); });
    if (item.isUnlocked())
        card->addPrice(item.price);
    else
        card->lock(item.level);
    if (item.id == guidedId && isWithinReach(item.level, item.price))
        addGuideArrow(*card, arrowTip, Pointing::right, 1, arrowZ);
    return card;
}

void ShopPanel::buttonClicked(int position) {
    if (position < 0 || position >= std::ssize(items)) return;
    const ShopItem item = items[position];  // copied, because the panel may close meanwhile
    if (!item.isUnlocked()) return showLevelAlert(item);
    if (checkPrice(item)) buy(item);
}

bool ShopPanel::checkPrice(const ShopItem& item) {
    if (Resources::sharedManager()->checkResourceAvailable(item.price, false)) return true;
    offerResources(item);
    return false;
}

void ShopPanel::showLevelAlert(const ShopItem& item) {
    showAlert(localized("Level %@ required!", item.level),
              "Your level is not high enough yet to buy this. Battle & earn experience to level up.",
              {{"OK", [this] { levelAlertClosed(); }}}, this);
}
