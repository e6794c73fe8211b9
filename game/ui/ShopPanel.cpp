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
// Relative to a card's centre: it points at the price without covering the coin.
constexpr Vec2 arrowTip{-105, -145};

}  // namespace

bool Ware::isUnlocked() const {
    return PlayerState::currentUser && PlayerState::currentUser->level >= level;
}

void ShopPanel::putNewestFirst() {
    const auto locked = std::stable_partition(wares.begin(), wares.end(), std::mem_fn(&Ware::isUnlocked));
    std::reverse(wares.begin(), locked);
}

void ShopPanel::loadTableView(float bottom, float top, CardList::Grid grid, float width) {
    if (width == 0) width = panelSize.width;
    tableView =
        CardList::create({width, top - bottom}, grid, [this](int position) { return makeCard(position); });
    tableView->setPosition((panelSize.width - width) / 2, bottom);
    addChild(tableView.get(), listZ);
    tableView->showCards(static_cast<int>(wares.size()));
    const auto guided = std::ranges::find(wares, guidedId, &Ware::id);
    if (guided != wares.end()) tableView->scrollToCard(static_cast<int>(guided - wares.begin()));
}

Node* ShopPanel::makeCard(int position) {
    const Ware& ware = wares[position];
    ShopCard* card = loadCellContent(ware);
    card->setTag(position);
    card->setCallback([this, position](Ref*) { buttonClicked(position); });
    if (ware.isUnlocked())
        card->addPrice(ware.price);
    else
        card->lock(ware.level);
    if (ware.id == guidedId && isWithinReach(ware.level, ware.price))
        addGuideArrow(*card, arrowTip, Pointing::right, 1, arrowZ);
    return card;
}

void ShopPanel::buttonClicked(int position) {
    if (position < 0 || position >= std::ssize(wares)) return;
    const Ware ware = wares[position];  // copied, because the panel may close meanwhile
    if (!ware.isUnlocked()) return refuseLevel(ware);
    if (checkPrice(ware)) buy(ware);
}

bool ShopPanel::checkPrice(const Ware& ware) {
    if (Resources::sharedManager()->checkResourceAvailable(ware.price, false)) return true;
    offerResources(ware);
    return false;
}

void ShopPanel::refuseLevel(const Ware& ware) {
    showAlert(localized("Level %@ required!", ware.level),
              "Your level is not high enough yet to buy this. Battle & earn experience to level up.",
              {{"OK", [this] { levelRefusalRead(); }}}, this);
}
