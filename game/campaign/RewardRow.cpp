#include "game/campaign/RewardRow.h"

#include <cstdint>
#include <map>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/TagManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"
#include "game/ui/StorePanel.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr float cardGap = 10;
// Relative to the lower left corner of a card.
constexpr float iconScale = 0.9f, iconY = 103, amountY = 33, amountSize = 30, amountWidth = 104, bonusY = 66;
constexpr Color3B bonusColor{255, 246, 154};
constexpr float popSeconds = 0.3f, popDelay = 0.2f, popStep = 0.1f;
constexpr Color4B bonusOutline{61, 30, 158};
constexpr Vec2 badgePlace{112, 134}, infoPlace{112, 146};
constexpr float badgeScale = 0.5f, badgeWordSize = 32, badgeWordRise = 22, badgeLevelSize = 50,
                badgeLevelDrop = 16;
constexpr float badgeStart = 0.15f, badgeSwell = 1.2f, badgeGrowSeconds = 0.5f, badgeSettleSeconds = 0.25f;
constexpr float dragonWidth = 90, starWidth = 20, starY = 24;
constexpr float offerSize = 26, offerY = 45, infoWidth = 40;

const std::string plainCard = "bg-win-resource.png";

// Each resource has an icon and a card in its colour.
std::string pictureOf(int resource, const std::string& beginning) {
    static const std::map<int, std::string> names = {{ResourceId::coins, "coin"},
                                                     {ResourceId::foods, "food"},
                                                     {ResourceId::bucks, "gems"},
                                                     {ResourceId::evolutionMaterial, "evo"}};
    return names.contains(resource) ? beginning + names.at(resource) + ".png" : plainCard;
}

// Returns the smallest amount that results in `amount` once the VIP bonus is added.
int amountWithoutVIP(int resource, int amount) {
    const int percent = resource == ResourceId::coins ? VIPStatus::getVIPCoinLootPercentage()
                                                      : VIPStatus::getVIPFoodLootPercentage();
    const std::int64_t percentWithBonus = 100 + percent;
    return static_cast<int>((100 * std::int64_t{amount} + percentWithBonus - 1) / percentWithBonus);
}

Label* addText(Node& parent, std::string_view text, float size, Vec2 place) {
    Label* label = PanelTexts::createLabel(text, size);
    PanelTexts::addLabelOutline(label);
    label->shrinkToFit({amountWidth, 0});
    return parent.add(label, place, 1);
}

void addVIPBadge(Node& card) {
    const bool isBought = VIPStatus::isPurchaseVIPactivated();
    Sprite* badge =
        card.add(Sprite::create(imagesVIPPath + (isBought ? "vip_extra_bar.png" : "vip-status-bar.png")),
                 badgePlace, 2);
    addText(*badge, "VIP", badgeWordSize, badge->middle() + Vec2{0, isBought ? 0 : badgeWordRise});
    if (!isBought)
        addText(*badge, std::to_string(VIPStatus::getVIPLevel() + 1), badgeLevelSize,
                badge->middle() - Vec2{0, badgeLevelDrop});
    badge->setScale(badgeStart);
    badge->run(sequence(scaleTo(badgeGrowSeconds, badgeSwell * badgeScale),
                        scaleTo(badgeSettleSeconds, badgeScale)));
}

}  // namespace

bool RewardRow::hasVIP() {
    return VIPStatus::getVIPLevel() > 0 || VIPStatus::isPurchaseVIPactivated();
}

bool RewardRow::init(const ResourceList& reward, bool withBonus, int rescuedKind,
                     std::function<void()> vipPressed) {
    setAnchor(0.5f, 0.5f);
    for (const auto& [resource, amount] : reward) {
        const bool isLoot = resource == ResourceId::coins || resource == ResourceId::foods;
        if (amount > 0 && resource != ResourceId::experience)
            rewardResource(resource, amount, withBonus && hasVIP() && isLoot);
    }
    if (rescuedKind != 0) addRescueCard(rescuedKind);
    const bool isVIPOnSale = TagManager::getVIPBenefitsPopUpEnable() && TagManager::isStoreOpen();
    if (vipPressed && !hasVIP() && isVIPOnSale) addVIPCard(std::move(vipPressed));
    return true;
}

// Adds a card at the right end of the row. The cards appear one after another.
Node* RewardRow::addCard(const std::string& picture) {
    Sprite* card = Sprite::create(fightWinLoosePath + picture);
    const float left = children().empty() ? 0 : size().width + cardGap;
    setSize({left + card->size().width, card->size().height});
    card->setScale(0);
    card->run(sequence(delay(popDelay + popStep * static_cast<float>(children().size())),
                       easeBackOut(scaleTo(popSeconds, 1))));
    return add(card, Vec2{left, 0} + card->middle());
}

void RewardRow::rewardResource(int resource, int amount, bool hasBonus) {
    Card& card = cards.emplace_back();
    card.resource = resource;
    card.base = hasBonus ? amountWithoutVIP(resource, amount) : amount;
    card.bonus = amount - card.base;
    card.node = addCard(pictureOf(resource, "bg-win-resource-"));
    const float middle = card.node->middle().x;
    card.node->add(Sprite::create(fightWinLoosePath + pictureOf(resource, "win-resource-")), {middle, iconY})
        ->setScale(iconScale);
    card.baseLabel =
        addText(*card.node, NumberTexts::getStringFromValue(card.base), amountSize, {middle, amountY});
    if (hasBonus) addVIPBadge(*card.node);
    if (card.bonus != 0) addBonus(card);
}

void RewardRow::addBonus(Card& card) {
    Label* label = addText(*card.node, "", amountSize, {card.node->middle().x, bonusY});
    label->setTextColor(bonusColor);
    PanelTexts::addLabelOutline(label, bonusOutline);
    card.shownBonus = std::make_unique<CountUp>(*label, "bonus", [label](int shown) {
        label->setText("+" + NumberTexts::getStringFromValue(shown));
    });
    card.shownBonus->runTo(card.bonus);
}

void RewardRow::showDoubled() {
    for (Card& card : cards) {
        card.baseLabel->setText(NumberTexts::getStringFromValue(2 * int64_t{card.base}));
        if (card.shownBonus) card.shownBonus->set(2 * card.bonus);
    }
}

void RewardRow::addRescueCard(int kind) {
    Node* card = addCard(plainCard);
    Sprite* dragon =
        Sprite::create(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(kind) + "b.png");
    fitWidth(*card->add(dragon, {card->middle().x, iconY}), dragonWidth);
    Node* stars = DragonCards::loadProductStar(DBProductInfo::create(kind), starWidth, 0);
    card->add(stars, {card->middle().x - stars->size().width / 2, starY});
}

void RewardRow::addVIPCard(std::function<void()> pressed) {
    Node* card = addCard(plainCard);
    ImageItem* button = addButton(*card,
                                  {.name = "activate-vip",
                                   .picture = fightWinLoosePath + "inactive-vip-box.png",
                                   .at = card->middle(),
                                   .scale = 1},
                                  std::move(pressed));
    addText(*button, "Activate\nVIP", offerSize, {button->middle().x, offerY});
    fitWidth(*card->add(Sprite::create(storeProductUpdatePath + "btn-info.png"), infoPlace, 3), infoWidth);
}
