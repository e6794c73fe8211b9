#include "game/challenges/Challenge3ComponentView.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/ComponentProgress.h"
#include "game/challenges/TokenCard.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/ui/AlertView.h"
#include "game/ui/CardStrip.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/InfoPanelTapNext.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size minSheet{640, 850};
// On tall windows the sheet is higher, at most `tallestSheet`, and both rows move up by these shares of the
// additional height.
constexpr float tallestSheet = 1130, componentRise = 0.55f, unitRise = 0.14f;
// Relative to the sheet's lower left corner.
constexpr Rect componentRoom{0, 390, 640, 380}, unitRoom{0, 40, 640, 330};
constexpr Vec2 timeAt{320, 808}, infoAt{590, 808};
constexpr TextPlace timeText{{16, 1}, 26, {150, 0}};  // relative to `timeAt`
// More token cards than fit into the row are drawn smaller, so that the next one is partly visible.
constexpr int fittingCards = 3;
constexpr float smallCardScale = 0.9f;
constexpr int helpPages = 4, helpZ = 10;
constexpr float tickSeconds = 0.25f;

// The cell of a dragon, relative to its centre.
constexpr float cellWidth = 208, starWidth = 26, flagWidth = 34, buttonScale = 1.3f;
constexpr PicturePlace tile{{0, 62}, 180}, portrait{{0, 66}, 170}, padlock{{0, 40}, 96},
    priceIcon{{-42, 1}, 30};
constexpr Vec2 starsAt{0, 156}, flagAt{-74, 122}, buttonAt{0, -102}, barAt{0, -156};
constexpr TextPlace kindName{{0, -50}, 28, {190, 0}}, priceText{{14, 2}, 26, {80, 0}},
    percentText{barAt, 20, {160, 0}};
constexpr int fallbackPrice = 20;

bool isListed(const DBChallengeComponent& component) {
    return component.component_type == DBChallengeComponent::dragonReward &&
           DBProductInfo::find(engine::toInt(component.componentid));
}

}  // namespace

Challenge3ComponentView::Challenge3ComponentView() = default;
Challenge3ComponentView::~Challenge3ComponentView() = default;

bool Challenge3ComponentView::init(Challenge* challenge) {
    if (!challenge || !initWithTouch()) return false;
    challengeObject = challenge;
    loadWindow();
    updateComponent();
    componentStrip->showCard(currentComponent);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeChallenge_Open_" + std::to_string(challenge->id()), "0",
                                            std::to_string(PlayerState::currentUser->level), 0);
    return true;
}

void Challenge3ComponentView::loadWindow() {
    loadBackground(challengeObject->imageOf("challange-picture.png"));
    loadTopBar(challengeObject->imageOf("challenge-top-bar.png"));
    loadCrossButton(challengeObject->imageOf("challange-btn-cross.png"));
    loadBarTitle(challengeObject->challengeRow.challenge_name);
    loadWallet(ResourceId::bucks);
    const Size room{panelSize.width, panelSize.height - sizeInParent(*topBar).height};
    const float height = std::clamp(room.height / room.width * minSheet.width, minSheet.height, tallestSheet);
    const Vec2 extraHeight{0, height - minSheet.height};
    DesignCanvas& sheet = DesignCanvas::fitInto(*this, {minSheet.width, height}, room);
    componentStrip = sheet.add(CardStrip::create(componentRoom.size()),
                               componentRoom.origin() + extraHeight * componentRise);
    unitStrip = sheet.add(CardStrip::create(unitRoom.size()), unitRoom.origin() + extraHeight * unitRise);
    DesignCanvas::within(sheet, infoAt + extraHeight)
        .button({.name = "info", .picture = storeProductUpdatePath + "btn-info.png"},
                [this] { tutorialCallBack(); });
    if (challengeObject->getTimeLeft() >= 0) loadTimeLeft(DesignCanvas::within(sheet, timeAt + extraHeight));
}

void Challenge3ComponentView::loadTimeLeft(DesignCanvas& canvas) {
    canvas.picture(inAppPurchaseSpecialOfferPath + "clock-time-back.png");
    Label* label = canvas.text("", timeText);
    const auto updateTimeLeft = [this, label](float) {
        label->setText(getProgressTimeString(challengeObject->getTimeLeft()));
    };
    updateTimeLeft(0);
    label->schedule("time", updateTimeLeft, tickSeconds);
}

void Challenge3ComponentView::updateComponent() {
    currentComponent = ComponentProgress(*challengeObject).loadComponentIndex();
    // With a new name, the next dragon's tokens count as new buttons. So quick taps after the last token of a
    // dragon take no gems.
    setName("dragon-" + std::to_string(currentComponent));
    loadComponentList();
    loadUnitListView();
}

// --- the dragons ---

void Challenge3ComponentView::loadComponentList() {
    std::vector<int> listed;
    for (int i = 0; i < std::ssize(challengeObject->components); ++i)
        if (isListed(challengeObject->components[i])) listed.push_back(i);
    componentStrip->fill(static_cast<int>(listed.size()), cellWidth,
                         [this, listed](DesignCanvas& cell, int row) { loadComponent(cell, listed[row]); });
}

void Challenge3ComponentView::loadComponent(DesignCanvas& cell, int component) {
    const DBChallengeComponent& row = challengeObject->components[component];
    const DBProductInfo kind = DBProductInfo::create(engine::toInt(row.componentid));
    const bool isOpen = row.component_status == DBChallengeComponent::open,
               isLocked = isOpen && component != currentComponent;
    cell.picture(elementBackgroundPath + "background-element-" +
                     (isLocked ? "default" : std::to_string(kind.element)) + ".png",
                 tile);
    cell.picture(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(kind.productid) + "b.png",
                 portrait);
    cell.add(makeElementFlag(kind.element, flagWidth), flagAt);
    Node* stars = loadProductStar(kind, starWidth, 2.5f);
    cell.add(stars, starsAt - Vec2{stars->size().width / 2, 0});
    cell.text(kind.name, kindName);
    if (isLocked)
        cell.picture(challengeObject->imageOf("challange-lock.png"), padlock);
    else
        loadComponentButton(cell, component, kind.price);

    const float percentage = isLocked ? 0
                             : isOpen ? ComponentProgress(*challengeObject).percentage(row)
                                      : 100;
    cell.bar(challengeObject->imageOf("progress-bar-bg.png"), challengeObject->imageOf("progress-bar.png"),
             barAt, percentage);
    if (row.component_status == DBChallengeComponent::rewarded)
        cell.picture(challengeObject->imageOf("progress-bar-completed.png"), {barAt});
    else
        cell.text(NumberTexts::percentage(percentage), percentText);
}

void Challenge3ComponentView::loadComponentButton(DesignCanvas& cell, int component,
                                                  const std::string& price) {
    const int status = challengeObject->components[component].component_status;
    const bool isForSale = status == DBChallengeComponent::open;
    const std::string title =
        status == DBChallengeComponent::finished ? "Claim" : localizedAs("Complete (state)", "Complete");
    ScrollableButton* button = cell.listButton(
        {.name = "component-" + std::to_string(component),
         .picture =
             challengeObject->imageOf(isForSale ? "challange-btn-bucks.png" : "challange-btn-coins.png"),
         .title = isForSale ? "" : title,
         .titleSize = 24,
         .at = buttonAt},
        [this, component] { componentCallBack(component); });
    button->setScale(buttonScale);
    if (!isForSale) return;
    const auto prices = ResourceList(price);
    const auto [resource, amount] =
        prices.size() == 1 ? prices.front() : std::pair{ResourceId::bucks, fallbackPrice};
    DesignCanvas& face = DesignCanvas::within(*button, {}, 1);
    face.picture(pictureOf(resource), priceIcon)->setName("imgResource");
    face.text(getStringFromValue(amount), priceText)->setName("lblResource");
}

void Challenge3ComponentView::componentCallBack(int component) {
    if (challengeObject->components[component].component_status == DBChallengeComponent::rewarded) {
        showAlert("Can't Battle???", "This challenge is already completed.");
        return;
    }
    if (ComponentProgress(*challengeObject).createBuyComponent(component)) close();
}

// --- the tokens ---

void Challenge3ComponentView::loadUnitListView() {
    std::vector<DBChallengeUnit*> units;
    if (currentComponent >= 0)
        units =
            challengeObject->unitsOf(challengeObject->components[currentComponent].challenge_component_id);
    const float scale = std::ssize(units) > fittingCards ? smallCardScale : 1;
    unitStrip->fill(static_cast<int>(units.size()), TokenCard::width * scale,
                    [this, units, scale](DesignCanvas& cell, int card) {
                        const DBChallengeUnit* unit = units[card];
                        cell.add(TokenCard::create(*challengeObject, *unit, card,
                                                   [this, unit, card] { buyResourceCallBack(*unit, card); }),
                                 {})
                            ->setScale(scale);
                    });
}

void Challenge3ComponentView::buyResourceCallBack(const DBChallengeUnit& unit, int card) {
    if (!ComponentProgress(*challengeObject).buyToken(unit, card)) return;
    updateComponent();
    if (const DesignCanvas* cell = unitStrip->cardAt(card))
        if (auto* token = cell->child<TokenCard>(TokenCard::nameOf(card))) token->showNewToken();
}

void Challenge3ComponentView::tutorialCallBack() {
    std::vector<std::string> pages;
    for (int page = 1; page <= helpPages; ++page)
        pages.push_back(challengeObject->imageOf("challenge" + std::to_string(challengeObject->id()) +
                                                 "-ti-" + std::to_string(page) + ".png"));
    if (std::ranges::count(pages, ChallengeData::missingPicture) == 0)
        return showOnHud(InfoPanelTapNext::create(pages), helpZ);
    showAlert("Tutorial!",
              "Visit your island daily and complete the required tasks in time to win exclusive rewards.\n "
              "Hurry! The clock is ticking!");
}
