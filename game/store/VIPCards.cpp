#include "game/store/VIPCards.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/core/Clock.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/Resources.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/ReadingDirection.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/ScrollableButton.h"
#include "game/ui/VIPStatus.h"

namespace VIPCards {
namespace {

constexpr int levelsPerLook = 3, lookCount = 3;
constexpr TextPlace levelName{{-48, 130}, 46, {140, 0}}, benefitsWord{{0, 54}, 26, {240, 0}};
constexpr PicturePlace emblem{{74, 132}, 96};
constexpr TextPlace hint{{0, -28}, 27, {236, 160}};

constexpr Vec2 firstLine{-118, 22};  // left end of the first line with benefits, from the card's centre
constexpr float lineStep = 29, lineStepOfOffer = 27;
// Relative to the left end of a line.
constexpr float lineMiddle = -firstLine.x;
constexpr TextPlace headingLine{{}, 24, {236, 0}, HAlign::left},
    detailLine{{46, 0}, 23, {196, 0}, HAlign::left};
constexpr PicturePlace detailIcon{{28, 0}, 26}, noAdsIcon{{220, 0}, 30};
constexpr TextPlace noAdsLine{{}, 24, {206, 0}, HAlign::left};
constexpr Color4B headingInk{255, 235, 125};

// Relative to the card's centre.
constexpr PicturePlace stamp{{0, -156}, 170}, pricePlate{{0, -156}, 190}, priceIcon{{-32, -154}, 34};
constexpr TextPlace offerTime{{0, -115}, 22, {240, 0}}, priceAmount{{-8, -154}, 28, {}, HAlign::left};
constexpr TextPlace stampWord{stamp.at, 21, {130, 0}};
constexpr float stampTurn = -3;
constexpr TextPlace countdown{{0, -148}, 30};

class BenefitLines {
public:
    explicit BenefitLines(DesignCanvas& card, float distance) : canvas(card), step(distance) {}

    void addNoAds() {
        DesignCanvas& line = next();
        Label* words = line.text("• " + localized("No Forced Ads!"), noAdsLine);
        words->setTextColor(headingInk);
        ReadingDirection::follow({words, line.picture(imagesVIPPath + "remove-add-icon.png", noAdsIcon)},
                                 lineMiddle);
    }
    void addVideoBonus(int gems) {
        addHeading("Watching Videos:");
        addDetail(ResourceId::bucks, localized("%@ Gems", "+" + std::to_string(gems)));
    }
    void addBattleBonus(const DBVIPInfo* level) {
        const auto bonuses = ResourceList(level ? level->battle_reward : "");
        if (!bonuses.empty()) addHeading("Battle Bonus:");
        for (const auto& [resource, percent] : bonuses)
            addDetail(resource, "+" + std::to_string(percent) + "% " +
                                    localized(resource == ResourceId::foods ? "Food" : "Coins"));
    }

private:
    DesignCanvas& next() {
        return DesignCanvas::within(canvas, firstLine - Vec2{0, step * static_cast<float>(count++)});
    }
    void addHeading(const char* words) {
        Label* heading = next().text("• " + localized(words), headingLine);
        heading->setTextColor(headingInk);
        ReadingDirection::follow({heading}, lineMiddle);
    }
    void addDetail(int resource, const std::string& words) {
        DesignCanvas& line = next();
        ReadingDirection::follow(
            {line.picture(ResourceChip::pictureOf(resource), detailIcon), line.text(words, detailLine)},
            lineMiddle);
    }

    DesignCanvas& canvas;
    float step;
    int count = 0;
};

void addStamp(DesignCanvas& card, bool isActive) {
    card.picture(imagesVIPPath + (isActive ? "on-going.png" : "claimed.png"), stamp);
    card.text(isActive ? "ACTIVE" : "REACHED", stampWord)->setRotation(stampTurn);
}

// Returns the canvas on the card; its parent is the card itself.
DesignCanvas& makeCard(const std::string& name, const std::string& picture, bool isActive,
                       std::function<void()> tapped) {
    ScrollableButton* card = ScrollableButton::create(imagesVIPPath + picture);
    card->setName(name);
    card->setScale(deviceScale());
    if (tapped) card->setCallback([tapped = std::move(tapped)](Ref*) { tapped(); });
    DesignCanvas& canvas = DesignCanvas::within(*card, {}, 1);
    if (isActive)
        canvas.picture(imagesVIPPath + "bg-vip-cell-glow.png")
            ->run(forever(sequence(delay(0.2f), tintTo(0.4f, {100, 100, 100}), tintTo(0.4f, white))));
    return canvas;
}

}  // namespace

Node* makeLevelCard(const DBVIPInfo& level, int index, std::function<void()> tapped) {
    const int reached = VIPStatus::getVIPLevel();
    const std::string number = std::to_string(level.vip_id + 1);
    const int look = std::min(index / levelsPerLook + 1, lookCount);
    DesignCanvas& card =
        makeCard("vip-" + number, "bg_vip_cell_" + std::to_string(look) + ".png", level.vip_id == reached,
                 level.vip_id > reached ? std::move(tapped) : nullptr);
    card.text("VIP " + number, levelName);
    card.picture(imagesVIPIconPath + "vip_icon_" + std::to_string(level.vip_id) + ".png", emblem);
    if (level.vip_id == 0) {  // the initial level, without benefits
        card.text("Increase your VIP level to get exciting VIP benefits.", hint);
    } else {
        card.text("Benefits", benefitsWord);
        BenefitLines lines(card, lineStep);
        lines.addNoAds();
        lines.addVideoBonus(VIPStatus::getVIPVideoAdsRewardForVIPLevel(level.vip_id));
        lines.addBattleBonus(&level);
    }
    if (level.vip_id <= reached) addStamp(card, level.vip_id == reached);
    return card.parent();
}

Node* makeOfferCard(std::function<void()> tapped, std::function<void()> timeIsOver) {
    const int secondsLeft = VIPStatus::getPurchaseVIPactivatedRemainingTime();
    const bool isForSale = VIPStatus::canPurchaseVIP() && secondsLeft == 0;
    DesignCanvas& card = makeCard("vip-day", "bg_vip_cell_extra.png", secondsLeft > 0,
                                  isForSale ? std::move(tapped) : nullptr);
    card.text("VIP", levelName);
    card.picture(imagesVIPPath + "vip_extra_bar.png", emblem);
    card.text("Benefits", benefitsWord);
    BenefitLines lines(card, lineStepOfOffer);
    lines.addVideoBonus(VIPStatus::purchaseVIPVideoReward);
    lines.addBattleBonus(VIPStatus::getVIPInfoForLevel(VIPStatus::purchaseVIPLootLevel));
    if (isForSale) {
        card.text(localized("For %@ hours", VIPStatus::purchaseVIPHours), offerTime);
        card.picture(inAppPurchasePath + "price-bg.png", pricePlate);
        card.picture(ResourceChip::pictureOf(ResourceId::bucks), priceIcon);
        card.text(std::to_string(VIPStatus::purchaseVIPGems), priceAmount);
    } else if (secondsLeft > 0) {
        card.text("ACTIVATED FOR", offerTime);
        auto* time =
            card.text(CountdownLabel::create(countdown.size, NumberTexts::getClockTimeString), countdown);
        time->setTextColor(headingInk);
        time->runUntil(WallClock::now() + secondsLeft, std::move(timeIsOver));
    } else {
        addStamp(card, false);
    }
    return card.parent();
}

}  // namespace VIPCards
