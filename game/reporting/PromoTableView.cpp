#include "game/reporting/PromoTableView.h"

#include "engine/files/Files.h"
#include "engine/scene/ClipNode.h"
#include "game/ads/AdsManager.h"
#include "game/app/Constants.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PromoHelpers.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size cardSize{280, 300};
constexpr float boardHeight = 322, boardRim = 10;

// Relative to the centre of a card.
constexpr float frameScale = 0.6f, badgeWidth = 130;
constexpr Size sceneSize{256, 208};
constexpr Vec2 scenePlace{0, 32}, invitationPlace{0, -102};
constexpr TextPlace namePlace{{0, -52}, 26, {236, 0}}, invitationWords{{0, -100}, 25, {190, 0}};

Node* createScene(const PromoEntry& game) {
    const std::string folder = imagesAdsPath + "Background/", own = folder + game.loadingPicture + ".jpg";
    ClipNode* clip =
        ClipNode::create({-sceneSize.width / 2, -sceneSize.height / 2, sceneSize.width, sceneSize.height});
    Sprite* picture =
        clip->add(Sprite::create(Files::exists(own) ? own : folder + "adloding-default.jpg"), {});
    picture->setScale(sceneSize.height / picture->size().height);
    return clip;
}

}  // namespace

PromoTableView* PromoTableView::create(float width) {
    return create(width, shuffled(AdsManager::sharedManager()->adsList), {});
}

PromoTableView* PromoTableView::create(float width, PromoList games, Style style) {
    return make<PromoTableView>(width, std::move(games), std::move(style));
}

bool PromoTableView::init(float width, PromoList list, Style look) {
    games = std::move(list);
    style = std::move(look);
    add(Sprite::create(storeQuitPanelPath + "table-bg-quit-promo.png"), {})->setSize({width, boardHeight});
    const Size view{width - 2 * boardRim, cardSize.height};
    TableView* table = add(TableView::create(this, view), -view.middle());
    table->setDirection(ScrollView::Direction::horizontal);
    table->reload();
    return true;
}

Size PromoTableView::cellSizeForTable(TableView*) {
    return cardSize;
}

TableViewCell* PromoTableView::tableCellAtIndex(TableView* table, std::ptrdiff_t index) {
    TableViewCell* cell = table->freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    const PromoEntry& game = games[index];
    const CrossPromoUnit unit = CrossPromoUnit::create(game);
    DesignCanvas& card = DesignCanvas::within(*cell, cardSize.middle());

    card.add(unit.hasLogo() ? PromoHelpers::createLogoWindow(unit, sceneSize) : createScene(game),
             scenePlace);
    if (unit.hasLogo() && style.marksNewGames &&
        !PLOMApplicationWrapper::isGameInstalledWithPackageName(game.packageId)) {
        const Vec2 corner = scenePlace + Vec2{-sceneSize.width / 2, sceneSize.height / 2};
        card.picture(storeQuitPanelPath + "new.png", {corner, badgeWidth})->setAnchor(0, 1);
    }
    card.listButton({.name = "game", .picture = imagesAdsPath + "Background/adloading-cellbg.png"},
                    [this, package = game.packageId] { buttonCallback(package); })
        ->setScale(frameScale);
    if (!unit.hasLogo()) card.text(game.name, namePlace);
    card.picture(storeQuitPanelPath + "downlod-btn.png", {invitationPlace});
    card.text(PromoHelpers::invitation(game.packageId), invitationWords)->setName("lblCenterText");
    return cell;
}

void PromoTableView::buttonCallback(const std::string& packageId) const {
    const bool installed = PLOMApplicationWrapper::isGameInstalledWithPackageName(packageId);
    PLOMFirebaseManager::sendAnalyticsEvent("gae" + style.source +
                                            (installed ? "_Gameinstalled" : "_StoreOpen"));
    AdsManager::openURLAds(packageId, PromoHelpers::withConnection(style.source));
}
