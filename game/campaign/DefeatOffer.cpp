#include "game/campaign/DefeatOffer.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/FightWinLoose.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/Challenge9Summon.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/ui/ElementFlag.h"

namespace {

constexpr int rowZ = 2;
constexpr float cardScale = 0.8f, cardStep = 189, rowRise = -4, challengeScale = 1.2f;
constexpr float rowWidth = 600;  // for three cards with gaps

// Relative to a card's centre.
constexpr TextPlace caption{{0, -104}, 32, {180, 0}};
constexpr Vec2 iconAt{0, 30}, flagAt{76, 104}, unitAt{0, 38};
constexpr Vec2 priceAt{0, -46}, badgeAt{78, 122};
constexpr float flagWidth = 50, unitScale = 0.7f, priceScale = 0.85f;
// Relative to the centre of the store unit's picture.
constexpr Vec2 starsAt{0, -66}, bannerAt{65, 55};

class CardRow {
public:
    explicit CardRow(FightWinLoose& screen)
        : canvas(DesignCanvas::addTo(screen, screen.place(0, rowRise), rowZ)) {
        canvas.setScale(std::min(scaled(screen.growth()), screen.size().width / rowWidth));
    }

    // Returns the card's canvas. The row stays centred.
    DesignCanvas& addCard(const char* name, std::string_view words, std::function<void()> pressed) {
        for (Node* earlier : cards) earlier->setX(earlier->x() - cardStep / 2);
        ImageItem* card = canvas.button({.name = name,
                                         .picture = fightWinLoosePath + "defeated-box-bg.png",
                                         .at = {static_cast<float>(cards.size()) * cardStep / 2, 0}},
                                        std::move(pressed));
        card->setScale(cardScale);
        cards.push_back(card);
        DesignCanvas& face = DesignCanvas::within(*card, card->middle(), 1);
        face.text(words, caption);
        return face;
    }

private:
    DesignCanvas& canvas;
    std::vector<Node*> cards;
};

void addStoreCard(CardRow& row, FightWinLoose& screen) {
    InAppUnit* unit =
        InAppUnit::randomOf(InAppUnit::loadInAppOfKinds({Random::system() % 2 != 0 ? "chest" : "pack"}));
    if (!unit || !TagManager::isStoreOpen()) return;
    DesignCanvas& face = row.addCard("get", "Get", [&screen, unit] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppTapped", "0", "0", 0);
        screen.close();
        InAppUSDInfo::open(*unit, InAppUSDInfo::Opener::battleResult);
    });
    DesignCanvas& offer = DesignCanvas::within(face, unitAt);
    offer.setScale(unitScale);
    OfferParts::addSparks(*offer.picture(unit->picturePath), *unit);
    OfferParts::addEvolutionBanner(offer, *unit, bannerAt);
    OfferParts::addDragonStars(offer, unit->productId, starsAt);
    DesignCanvas& price = DesignCanvas::within(face, priceAt);
    price.setScale(priceScale);
    OfferParts::addPricePlate(price, *unit, {});
    OfferParts::addOfferBadge(face, *unit, badgeAt);
}

void challenge9InAppButtonClicked(FightWinLoose& screen) {
    const Challenge* challenge = Challenge9FightManager::sharedManager()->getSelectedFightChallenge();
    if (!challenge) return;
    screen.close();
    showOnHud(Challenge9Summon::create(challenge), PanelZ::hub);
}

}  // namespace

void DefeatOffer::loadPackChestOffer(FightWinLoose& screen) {
    CardRow row(screen);
    if (screen.result.mode() != BattleType::Campaign2)
        row.addCard("level-up", "Level Up", [&screen] { screen.buttonCallBack(ResultButton::levelUp); })
            .picture(fightWinLoosePath + "defeated-box-level-up.png", {iconAt});
    DesignCanvas& summon =
        row.addCard("summon", "Summon", [&screen] { screen.buttonCallBack(ResultButton::summon); });
    summon.picture(fightWinLoosePath + "defeated-box-summon.png", {iconAt});
    if (screen.result.mode() == BattleType::Tournament)
        summon.add(makeElementFlag(screen.tournamentCounterElement, flagWidth), flagAt);
    addStoreCard(row, screen);
}

void DefeatOffer::loadChallengeButton(FightWinLoose& screen, Vec2 place) {
    const Challenge* challenge = Challenge9FightManager::sharedManager()->getSelectedFightChallenge();
    if (!challenge) return;
    addButton(screen,
              {.name = "challenge-summon",
               .picture = challenge->imageOf("btn-inapp.png"),
               .at = place,
               .scale = scaled(challengeScale)},
              [&screen] { challenge9InAppButtonClicked(screen); });
}
