#include "game/store/RewardCollectPanel.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/campaign/FightWinLoose.h"
#include "game/data/BuildingData.h"
#include "game/data/DBProductInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/Resources.h"
#include "game/market/ProductUpdate.h"
#include "game/park/Nursery.h"
#include "game/store/DragonReveal.h"
#include "game/ui/Layout.h"
#include "game/ui/ResourceClaimAnimation.h"
#include "game/ui/Sounds.h"
#include "game/ui/VIPPointsBar.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr size_t maxCards = 5;
constexpr int chestFigure = 7731;
constexpr int sceneZ = 0, cardZ = 2, packZ = 3, flightZ = 4, barZ = 5;  // the scene is behind the title

// Heights relative to the middle of the window, except for the bars (upper edge) and the button (lower edge).
constexpr float barDrop = 135, barGap = 12, sideInset = 8, cardRise = 225, packRise = -45, chestRise = -370;
constexpr float okHeight = 60, okScale = 1.5f, okTextSize = 35;
constexpr float lowestChest = 122;  // so that the chest doesn't touch the button
constexpr float packHeight = 250;
constexpr float cardWidth = 170, chipScale = 1.25f, chipDrop = 85;
constexpr float maxCardScale = 1.5f;      // when no dragon needs the space
constexpr float maxPaidCardScale = 2.2f;  // at the end, after a purchase
constexpr float restingCardRise = 95;     // at the end, when the cards replace the pack
constexpr float cardBesideDragon = 0.75f, cardBelowBars = 95, cardFoot = 85, makeRoomSeconds = 0.4f;

constexpr float chestSeconds = 2.5f, fadeSeconds = 0.25f, beatSeconds = 0.25f, cardSeconds = 1;
constexpr float flightSeconds = 1.1f, growSeconds = 0.75f;
constexpr float beatScale = 0.9f;
constexpr int flightIcons = 10;

std::string pictureOfCard(int type) {
    switch (type) {
        case ResourceId::coins:
            return imagesInAppPath + "inapp-reward-coins.png";
        case ResourceId::foods:
            return imagesInAppPath + "inapp-reward-foods.png";
        case ResourceId::bucks:
            return imagesInAppPath + "inapp-reward-bucks.png";
        case ResourceId::evolutionMaterial:
            return imagesInAppPath + "inapp-reward-evo.png";
        case RewardEntryType::battlePass:
            return challengeRoyalPassPath + "icon-in-app-panel.png";
        case ResourceId::experience:
            return fightWinLoosePath + "win-resource-xp.png";
        default:
            return imagesInAppPath + "inapp-info-products-back.png";
    }
}

bool hasBar(int type) {
    return type >= ResourceId::coins && type <= ResourceId::evolutionMaterial;
}

}  // namespace

RewardCollectPanel* RewardCollectPanel::create() {
    auto* open = findOpen<RewardCollectPanel>();
    if (!open) return make<RewardCollectPanel>();
    open->isRequestedAgain = true;
    return open;
}

bool RewardCollectPanel::init() {
    if (!initWithTouch()) return false;
    loadBackgroundColor();
    loadBackground(inAppPurchasePath + "reward-collect-bg.png");
    loadTopBar();
    loadBarTitle("Reward");
    loadRewardData();
    loadScoreBar();
    playSound("reward-panel");
    loadInAppImage();
    return true;
}

void RewardCollectPanel::loadRewardData() {
    rewardEntries = pendingRewards();
    for (const Entry& entry : rewardEntries) {
        if (entry.type == RewardEntryType::dragon) {
            if (DBProductInfo::getProductInfo(entry.amount).productid != 0) dragons.push_back(entry.amount);
            continue;
        }
        const auto same = std::ranges::find(cards, entry.type, &Entry::type);
        if (same != cards.end())
            same->amount += entry.amount;
        else if (cards.size() < maxCards)
            cards.push_back(entry);
    }
}

int RewardCollectPanel::stillToCome(int resource) const {
    int sum = 0;
    for (size_t i = cardIndex; i < cards.size(); ++i)
        if (cards[i].type == resource) sum += cards[i].amount;
    return sum;
}

// Places an item in a row around the panel's centre, as large as the row's width and `maxScale` allow.
RewardCollectPanel::Place RewardCollectPanel::placeInRow(size_t index, size_t count, float width,
                                                         float maxScale) const {
    const float scale =
        std::min(maxScale, (panelSize.width - 2 * scaled(sideInset)) / (static_cast<float>(count) * width));
    const float fromMiddle = static_cast<float>(index) - static_cast<float>(count - 1) / 2;
    return {panelSize.width / 2 + fromMiddle * scale * width, scale};
}

// --- the bars ---

void RewardCollectPanel::loadScoreBar() {
    for (const Entry& card : cards) {
        if (!hasBar(card.type) || std::ranges::find(bars, card.type, &Bar::resource) != bars.end()) continue;
        Node* node = loadResourceScorBar(card.type);
        node->setVisible(false);
        auto* label = node->child<Label>("lblResourceAmount");
        auto count = std::make_unique<CountUp>(
            *node, "count", [label](int amount) { label->setText(getStringFromValue(amount)); });
        count->set(
            std::max(0, Resources::sharedManager()->amountOfResource(card.type) - stillToCome(card.type)));
        addChild(node, barZ);
        bars.push_back({card.type, node, std::move(count)});
    }
    placeBars();
}

void RewardCollectPanel::placeBars() {
    for (size_t i = 0; i < bars.size(); ++i) {
        Node& node = *bars[i].node;
        const Place place = placeInRow(i, bars.size(), node.size().width + scaled(barGap), 1);
        node.setScale(place.scale);
        node.setPosition(place.x, panelSize.height - scaled(barDrop));
    }
}

void RewardCollectPanel::setVisibleScoreBar(const Entry& reward) {
    const auto bar = std::ranges::find(bars, reward.type, &Bar::resource);
    if (bar == bars.end()) return;
    bar->node->setVisible(true);
    const Vec2 target = bar->node->childByName("imgResource")->worldBox().middle();
    addChild(ResourceClaimAnimation::create(reward.type, flightIcons, pack->position(), target), flightZ);
    const int amount = Resources::sharedManager()->amountOfResource(reward.type) - stillToCome(reward.type);
    bar->node->run(sequence(delay(ResourceClaimAnimation::flightDuration),
                            call([count = bar->amount.get(), amount] { count->runTo(amount); })));
}

// --- the cards ---

void RewardCollectPanel::loadInAppImage() {
    const bool isPass = rewardEntries.size() == 1 && rewardEntries[0].type == RewardEntryType::battlePass;
    const std::string standard = storePath + "default-reward-pack.png";
    const std::string chosen = Settings::getText(rewardImageNameKey);
    const std::string passPicture = challengeRoyalPassPath + "icon-in-app-reward.png";
    addRewardPackName(standard);

    pack = Sprite::create(isPass ? passPicture : isImageExistInProject(chosen) ? chosen : standard);
    const float scale = scaled(packHeight) / pack->size().height;
    pack->setScale(scale);
    pack->setOpacity(0);
    add(pack.get(), panelSize.middle() + scaled(0, packRise), packZ);

    Skeleton* skeleton = loadSkeletonAnimation(chestFigure, "b", "1");
    skeleton->play("1", false);
    skeleton->setScale(deviceScale());
    chest =
        add(skeleton, {middle().x, std::max(middle().y + scaled(chestRise), scaled(lowestChest))}, sceneZ);

    cardRow = add(Node::create(), {0, 0}, cardZ);

    std::vector<ActionPtr> steps{delay(chestSeconds), fadeIn(fadeSeconds)};
    for (size_t i = 0; i < std::max<size_t>(cards.size(), 1); ++i)  // one beat even without cards
        steps.insert(steps.end(), {scaleTo(beatSeconds, beatScale * scale), call([this] { showNextCard(); }),
                                   scaleTo(beatSeconds, scale), delay(cardSeconds)});
    steps.insert(steps.end(),
                 {delay(beatSeconds), call([this] { loadProductFront(); }), fadeOut(fadeSeconds)});
    pack->run(sequence(std::move(steps)));
}

void RewardCollectPanel::showNextCard() {
    if (cardIndex == cards.size()) return;
    const Entry& reward = cards[cardIndex];
    Node* card = rewardResource(reward);
    cardRow->add(card, pack->position());
    startRewardAnimation(card);
    ++cardIndex;
    setVisibleScoreBar(reward);
}

Node* RewardCollectPanel::rewardResource(const Entry& reward) const {
    Node* card = Node::create();
    Sprite* icon = Sprite::create(pictureOfCard(reward.type));
    icon->setScale(deviceScale());
    icon->add(Sprite::create(imagesInAppPath + "inapp-reward-spot.png"), {icon->middle().x, 15}, -1);
    card->addChild(icon);

    Node* chip = loadResourceData(reward.type, reward.amount, false);
    auto* label = chip->child<Label>("lblResource");
    label->setTextColor(white);
    addLabelOutline(label);
    chip->setScale(chipScale);
    card->add(chip, {-chipScale * chip->size().width / 4, -scaled(chipDrop)});
    return card;
}

void RewardCollectPanel::startRewardAnimation(Node* card) {
    const Place place =
        placeInRow(cardIndex, cards.size(), scaled(cardWidth), dragons.empty() ? maxCardScale : 1);
    const Vec2 slot{place.x, panelSize.height / 2 + scaled(cardRise)};
    const Vec2 lean = scaled(slot.x < panelSize.width / 2 ? 150 : -150, 100);
    card->setScale(0.1f);
    card->run(sequence(together(scaleTo(flightSeconds, place.scale),
                                curveTo(flightSeconds, card->position(), slot + lean, slot)),
                       call([this, number = cardIndex + 1] {
                           if (number < rewardEntries.size()) playSound("reward-" + std::to_string(number));
                       })));
}

// --- the dragons ---

void RewardCollectPanel::loadProductFront() {
    if (dragonIndex == dragons.size()) {
        const auto scaleWith = [this](float maxScale) {
            return placeInRow(0, cards.size(), scaled(cardWidth), maxScale).scale;
        };
        const bool isPaid = VIPStatus::unannouncedPoints() > 0;
        moveCards(isPaid ? scaleWith(maxPaidCardScale) / scaleWith(maxCardScale) : 1,
                  panelSize.height / 2 + scaled(restingCardRise), growSeconds);
        return loadOkButton();
    }
    if (dragonIndex == 0)
        moveCards(cardBesideDragon, panelSize.height - scaled(barDrop + cardBelowBars), makeRoomSeconds);
    playSound("reward-4");
    Node* covered = dragon ? dragon.get() : chest.get();
    dragon = add(DragonReveal::create(DBProductInfo::getProductInfo(dragons[dragonIndex++]),
                                      cards.empty() ? 0 : barDrop + cardBelowBars + cardFoot),
                 {}, sceneZ);
    dragon->run(sequence(delay(DragonReveal::coverSeconds), call([this, covered = WeakPtr<Node>(covered)] {
                             background->setVisible(false);
                             if (covered) covered->removeFromParent();
                         }),
                         delay(DragonReveal::showSeconds - DragonReveal::coverSeconds), call([this] {
                             dragonIndex == dragons.size() ? loadOkButton() : loadProductFront();
                         })));
}

// Moves and scales all cards together, around the panel's centre.
void RewardCollectPanel::moveCards(float factor, float height, float seconds) {
    const float row = panelSize.height / 2 + scaled(cardRise);
    const Vec2 place{panelSize.width / 2 * (1 - factor), height - row * factor};
    cardRow->run(together(easeOut(scaleTo(seconds, factor), 2), easeOut(moveTo(seconds, place), 2)));
}

// --- the end ---

void RewardCollectPanel::vipPointsAddedShow() {
    if (VIPStatus::unannouncedPoints() == 0) return;
    VIPStatus::announcePoints();
    loadStorePanel(Panel::vipPoints);
    PLOMFirebaseManager::sendAnalyticsEvent("vipLevel_" + std::to_string(VIPStatus::getVIPLevel() + 1), "0",
                                            "0", 1);
    Node* bar = VIPPointsBar::create();
    addChild(bar, barZ);
    bars.push_back({0, bar, nullptr});
    placeBars();
}

void RewardCollectPanel::loadOkButton() {
    vipPointsAddedShow();
    addButton(*this,
              {.name = "ok",
               .picture = buttonPath + "btn-rect-green.png",
               .title = "OK",
               .titleSize = okTextSize,
               .at = {panelSize.width / 2, scaled(okHeight)},
               .scale = scaled(okScale),
               .z = barZ},
              [this] { okBtnCallBack(); });
    loadCrossButton();
    crossButton->setCallback([this](MenuItem*) { okBtnCallBack(); });
}

void RewardCollectPanel::okBtnCallBack() {
    playSound("market-cross");
    const std::vector<int> newDragons = collectReward(rewardEntries);
    const auto& nurseries = IslandRecords::nurseries;
    if (!newDragons.empty() && !nurseries.empty() && nurseries.front()->node)
        nurseries.front()->node->loadInventoryProduct();
    const bool reopens = isRequestedAgain && !pendingRewards().empty();
    removeFromParentAndCleanup(true);
    // The result screen of a battle would cover the dragon's panel, and the next screen would open below it.
    if (!newDragons.empty() && !FightWinLoose::sharedManager())
        ProductUpdate::open(IslandRecords::activeProducts[newDragons.front()]);
    if (reopens) loadStorePanel(Panel::rewardReveal);
}

void RewardCollectPanel::clearGacha() {
    RewardQueue::clearGacha(rewardEntries);
}
