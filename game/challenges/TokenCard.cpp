#include "game/challenges/TokenCard.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Texts.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ChallengeTokens.h"
#include "game/data/Resources.h"
#include "game/ui/Capitals.h"
#include "game/ui/PaymentGuard.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size cardSize{204, 310};
constexpr PicturePlace icon{{-52, 102}, 68}, doneMark{{0, -100}, 168}, clockPlate{{0, 0}, 176},
    gem{{58, 1}, 28};
constexpr TextPlace tokenName{{34, 120}, 21, {104, 0}}, amount{{34, 88}, 28, {104, 0}},
    hint{{0, 14}, 21, {168, 96}};
constexpr Vec2 clockAt{0, -58}, buyAt{0, -108};
constexpr float buyScale = 1.2f, tickSeconds = 0.25f;
constexpr float swellScale = 1.5f, swellSeconds = 0.12f, settleSeconds = 0.3f;
constexpr TextPlace freeText{{0, 2}, 26, {140, 0}}, itemText{{-70, 2}, 20, {76, 0}, HAlign::left},
    priceText{{42, 2}, 26, {34, 0}, HAlign::right}, timeText{{14, 1}, 18, {128, 0}};

// Indexed by Challenge::Slot; there is none for `harvest`.
constexpr const char* hints[] = {"Win campaign battles to get %@", "Feed Dragons to get %@",
                                 "Collect coins to get %@", "Breed Dragons to get %@"};

std::string hintFor(int slot, const std::string& token) {
    return slot >= 0 && slot < std::ssize(hints) ? localized(hints[slot], token) : "Hint";
}

}  // namespace

bool TokenCard::init(const Challenge& challenge, const DBChallengeUnit& unit, int card,
                     std::function<void()> buy) {
    if (!DesignCanvas::init()) return false;
    setName(nameOf(card));
    challengeId = challenge.id();
    cardIndex = card;
    const DBResourceInfo token = Resources::sharedManager()->getResourceInfo(unit.unit_type);
    Sprite* paper = picture(challenge.imageOf("unit-background.png"));
    paper->setScale(cardSize.width / paper->size().width, cardSize.height / paper->size().height);
    tokenPicture = picture(challenge.imageOf(token.res_name + ".png"), icon);
    darkText(inCapitals(localized(token.display_name)), tokenName);
    darkText(std::to_string(unit.isOpen() ? token.amount : unit.value) + "/" + std::to_string(unit.value),
             amount);
    darkText(unit.isOpen() ? hintFor(challenge.findIndexForResource(unit.unit_type), token.display_name)
                           : "Completed",
             hint)
        ->setName("lblHints");
    if (!unit.isOpen()) {
        picture(challenge.imageOf("progress-bar-completed.png"), doneMark)->setName("imgCompleteImage");
        return true;
    }

    buyButton = listButton(
        {.name = "btnBuyResource", .picture = challenge.imageOf("challange-btn-bucks.png"), .at = buyAt},
        [this, buy = std::move(buy)] {
            if (isFree() || PaymentGuard::allows(*buyButton)) buy();
        });
    buyButton->setScale(buyScale);
    // Each new token replaces all cards, so this also protects the price of a card that was tapped before.
    if (ChallengeTokens::wasJustTaken(challengeId, card)) PaymentGuard::protect(*buyButton);
    freeFace = &within(*this, buyAt);
    freeFace->text("FREE", freeText);
    paidFace = &within(*this, buyAt);
    paidFace->text("1 item", itemText);
    paidFace->text(std::to_string(token.bucks_value), priceText)->setName("lblResource");
    paidFace->picture(ResourceChip::pictureOf(ResourceId::bucks), gem)->setName("imgBuyPrice");
    clock = &within(*this, clockAt);
    clock->picture(inAppPurchaseSpecialOfferPath + "clock-time-back.png", clockPlate)->setName("timeBarBG");
    clockText = clock->text("", timeText);
    clockText->setName("remainingTimeLabel");
    updateTimeBar(0);
    schedule(&TokenCard::updateTimeBar, tickSeconds);
    return true;
}

bool TokenCard::isFree() const {
    return ChallengeTokens::isFree(challengeId, cardIndex);
}

void TokenCard::showNewToken() {
    const float scale = tokenPicture->scale();
    tokenPicture->run(
        sequence(scaleTo(swellSeconds, swellScale * scale), easeBackOut(scaleTo(settleSeconds, scale))));
}

void TokenCard::updateTimeBar(float) {
    freeFace->setVisible(isFree());
    paidFace->setVisible(!isFree());
    clock->setVisible(!isFree());
    clockText->setText(
        ChallengeTokens::timeFormatter(ChallengeTokens::secondsUntilFree(challengeId, cardIndex)));
}
