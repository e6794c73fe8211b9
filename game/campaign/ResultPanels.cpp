#include "game/campaign/ResultPanels.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/DefeatOffer.h"
#include "game/campaign/ResultRoulette.h"
#include "game/data/Elements.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Pulse.h"

namespace {

constexpr int victoryFigure = 7615, figureZ = 11;
// Rises and drops are relative to the centre of the layout.
constexpr float figureRise = 105, figureScale = 1.1f, windowRise = 15;
// The winner stands on the ribbon, as tall as the space below the resource bars allows.
constexpr float winnerRise = 226, winnerMargin = 75, tallestWinner = 350, winnerDelay = 0.45f,
                winnerSeconds = 0.35f, winnerDrop = 60;
constexpr DragonAge::Scales winnerHeights{110, 190, 220};  // at scale 1
constexpr float claimDrop = 235, rouletteButtonsDrop = 420, buttonGap = 10, twiceGap = 30;
constexpr float noThanksDelay = 2.5f, noThanksSize = 36, videoNoteSize = 22, videoNoteDrop = 8;
// On the button below the roulette. The X positions are relative to its left edge.
constexpr float videoIconX = 50, amountSize = 30, amountSpread = 20, amountIconX = 265, amountIconWidth = 36,
                faceRise = 4;

constexpr float ribbonRise = 325, ribbonSeconds = 1, defeatedSize = 52, defeatedRise = 18,
                defeatedWidth = 340;
constexpr float titleRise = 228, titleSize = 36, hintRise = 160, hintSize = 24, textWidth = 510,
                widestText = 610;
constexpr float leaveDrop = 220, leaveScale = 1.5f, lowLeaveDrop = 340;
constexpr float challengeRise = -10, challengeScale = 0.95f, challengeOfferDrop = 70;
constexpr float adviceDrop = 325, lastAdviceDrop = 395, adviceMargin = 14;
constexpr float sufficientStrength = 1.4f;  // of a team, relative to the level of its opponents
constexpr float levelsPerStar = 3.5f;       // of a low-level opponent, as strong as one more star
constexpr Color3B hintColor{255, 226, 100}, warningColor{255, 140, 120};

// Returns the level at which a full team of one-star dragons with the suggested element beats the tournament's
// opponents, measured with all stages. A boss fights alone, at a multiple of the level.
int sufficientLevel() {
    float sum = 0;
    for (const auto& opponent : ProductData::getOpponentFighterList()) {
        const auto level = static_cast<float>(opponent->myFighter.fighter_level),
                   furtherStars = static_cast<float>(opponent->productInfo.star - 1);
        sum += std::max(level * sufficientStrength, level + furtherStars * levelsPerStar);
    }
    return static_cast<int>(sum) / TagManager::maxFighterInTeam(static_cast<int>(BattleType::Tournament)) + 2;
}

// Coins and food as the video would pay them.
void writeDoubledAmounts(Node& button, ResourceList amounts) {
    std::erase_if(amounts, [](const auto& pair) {
        return pair.first != ResourceId::coins && pair.first != ResourceId::foods;
    });
    float y = button.middle().y + faceRise + (amounts.size() > 1 ? amountSpread : 0);
    for (const auto& [resource, amount] : amounts) {
        Label* label = PanelTexts::createLabel(std::to_string(2 * int64_t{amount}), amountSize);
        PanelTexts::addLabelOutline(button.add(label, {button.middle().x, y}, 1));
        fitWidth(*button.add(Sprite::create(ResourceChip::pictureOf(resource)), {amountIconX, y}, 1),
                 amountIconWidth);
        y -= 2 * amountSpread;
    }
}

}  // namespace

void ResultPanels::reportResult(const BattleResult& result) {
    switch (result.mode()) {
        case BattleType::Campaign: {
            // The blank after "Map_" marks a defeat in the reports.
            const std::string battle = (result.isWon ? "Map_" : "Map_ ") +
                                       std::to_string(result.mapData->mapId) + "_Battle_" +
                                       std::to_string(result.mapData->currentBattleId());
            return PLOMFirebaseManager::sendAnalyticsEvent(
                "FightDragon_Campaign", result.isWon ? "CampaignBattleWin" : "CampaignBattleLoose", battle);
        }
        case BattleType::Campaign2:
            return;
        case BattleType::Tower:
            return PLOMFirebaseManager::sendAnalyticsEvent("FightDragon_TowerOblivion");
        case BattleType::FightChallenge:
            return PLOMFirebaseManager::sendAnalyticsEvent("FightDragon_Challenge9");
        case BattleType::Tournament:
            return PLOMFirebaseManager::sendAnalyticsEvent("FightDragon_Colosseum");
    }
}

void ResultPanels::loadPanel() {
    screen.panelMenu = screen.add(Node::create(), {}, 2);
    screen.panelMenu->setName("panelMenu");
    if (result.isWon)
        loadWon();
    else
        loadLost();
}

// --- a victory ---

void ResultPanels::loadWon() {
    addBackdrop(sceneryPicture("bg-win-background.png"));
    if (screen.playsChestGame) addBackdrop(fightWinLoosePath + "bg-win-background-glow.png");
    addWeather(ResultWeather::confetti);
    if (!screen.playsChestGame) loadRewardWindow();
    loadWinner();

    FighterAnimation* figure = FighterAnimation::create(victoryFigure, 1, true, skeletalAnimationOtherPath);
    figure->setScale(scaled(figureScale));
    screen.add(figure, screen.place(0, figureRise), figureZ)->startNewAnimation(0);

    if (screen.showsRoulette)
        loadRouletteButtons();
    else
        loadClaimButtons();
    screen.slideIn(*screen.panelMenu);
    if (screen.roulette) screen.slideIn(*screen.roulette);
    screen.panelMenu->setVisible(!screen.playsChestGame);
}

void ResultPanels::loadRewardWindow() {
    Sprite* window = Sprite::create(fightWinLoosePath + "bg-win-midst.png");
    window->setScale(deviceScale());
    screen.slideIn(*screen.add(window, screen.place(0, windowRise)));
}

// Shows the most powerful dragon of the team.
void ResultPanels::loadWinner() {
    const auto team = ProductData::getFighterList(static_cast<int>(result.mode()));
    if (team.empty()) return;
    const ProductData& hero =
        **std::ranges::max_element(team, {}, [](const auto& each) { return each->myFighter.power; });
    const int age = DragonPictures::productAgeLevel(hero.myProduct);
    ProductBody* winner = ProductBody::create(hero.productInfo.productid, age, false);
    winner->showCloseUp();
    const Vec2 place = screen.place(0, winnerRise);
    const float room = screen.size().height - scaled(winnerMargin) - place.y;
    const float scale = std::min(room, scaled(tallestWinner)) / winnerHeights.at(age);
    winner->startNewAnimation(DragonSequence::happy);
    winner->setScale(0);
    winner->run(
        sequence(delay(winnerDelay), together(easeBackOut(scaleTo(winnerSeconds, scale)),
                                              easeBackOut(moveBy(winnerSeconds, scaled(0, winnerDrop))))));
    screen.add(winner, place - scaled(0, winnerDrop), figureZ + 1);
}

void ResultPanels::loadClaimButtons() {
    ImageItem* claim = addResultButton(ResultButton::claim, buttonPath + "btn-fight-win-collect.png");
    const bool isWaves = result.mode() == BattleType::Campaign2;
    if (!isWaves) pulse(*claim);
    if (!isWaves || result.mapData->currentBattleId() % 2 != 0)
        return loadButtonMenu({claim}, claimDrop, buttonGap);

    ImageItem* twice = addResultButton(ResultButton::claimTwice,
                                       fightFightDragon3WinLoosePath + "btn-fight-win-collect2x.png");
    pulse(*twice);
    PanelTexts::addLabelOutline(twice->add(PanelTexts::createLabel("By Watching ads", videoNoteSize),
                                           {twice->middle().x, -videoNoteDrop}));
    loadButtonMenu({claim, twice}, claimDrop + twiceGap, buttonGap);
}

void ResultPanels::loadRouletteButtons() {
    screen.roulette = screen.add(ResultRoulette::create(screen), {}, 1);

    ImageItem* twice =
        addResultButton(ResultButton::claimTwice, imagesMinigameSpinWheelPath + "claimRewardRoulette.png");
    twice->add(Sprite::create(imagesMinigameSpinWheelPath + "claimAdIconRoulette.png"),
               {videoIconX, twice->middle().y + faceRise}, 1);
    writeDoubledAmounts(*twice, result.reward);

    ImageItem* claim =
        addResultButton(ResultButton::claim, fightWinLoosePath + "no-thanks-back.png", "NO THANKS");
    // Only the text appears late; the button takes taps at once. Guided players see the text from the start,
    // because an arrow points to it.
    if (!screen.isGuided) {
        auto* words = claim->child<Label>("lblTitle");
        words->setVisible(false);
        words->run(sequence(delay(noThanksDelay), show()));
    }
    pulse(*claim);
    loadButtonMenu({twice, claim}, rouletteButtonsDrop, buttonGap);
}

// --- a defeat ---

void ResultPanels::loadLost() {
    const BattleType mode = result.mode();
    const bool isChallenge = mode == BattleType::FightChallenge,
               isTournament = mode == BattleType::Tournament;
    if (isChallenge) {
        loadChallengeOffer();
    } else {
        addBackdrop(sceneryPicture("bg-defeated-background.png"));
        addWeather(mode == BattleType::Campaign2 ? ResultWeather::ashes : ResultWeather::rain);
        addBand("bg-defeat-midst.png", screen.place(0, 0));
        DefeatOffer::loadPackChestOffer(screen);
    }

    moveWinLooseBanner();
    if (!isChallenge) textGrowth = screen.growth();  // a challenge's texts must fit into the offer's window
    addText(result.isTimeUp ? "Time's Up" : "Don't Give Up", titleSize, isChallenge ? hintRise : titleRise,
            white);
    if (isTournament)
        loadTournamentHints();
    else if (isChallenge)
        addText("Get these powerful Dragons to boost your team", hintSize, 2 * hintRise - titleRise,
                hintColor);
    else
        addText("Level up or get more powerful Dragons to boost your team", hintSize, hintRise, hintColor);

    ImageItem* leave = addResultButton(ResultButton::leave, storeButtonPath + "buy-bg.png",
                                       isChallenge || isTournament ? "OK" : "Retry");
    leave->setScale(scaled(leaveScale));
    loadButtonMenu({leave}, isChallenge ? lowLeaveDrop : leaveDrop, buttonGap);
}

void ResultPanels::moveWinLooseBanner() {
    Sprite* ribbon = Sprite::create(fightWinLoosePath + "ribbon-defeat.png");
    ribbon->setScale(deviceScale());
    Label* defeated = PanelTexts::createLabel("DEFEATED", defeatedSize);
    PanelTexts::addLabelOutline(ribbon->add(defeated, ribbon->middle() + Vec2{0, defeatedRise}));
    defeated->shrinkToFit({defeatedWidth, 0});
    screen.add(ribbon, {screen.middle().x, screen.size().height + sizeInParent(*ribbon).height}, figureZ)
        ->run(easeCubicOut(moveTo(ribbonSeconds, screen.place(0, ribbonRise * screen.growth()))));
}

void ResultPanels::loadTournamentHints() {
    const std::string element = localized(Elements::nameOfElement(screen.tournamentCounterElement));
    addText(localized("Get more %@ Dragons and level up", element), hintSize, hintRise, hintColor);
    const std::string advice =
        localized("Hints:") + "  " +
        localized("To win, fill your team with level %@ %@ Dragons", sufficientLevel(), element);
    const Rect first = addText(advice, hintSize, -adviceDrop, white)->boundingBox(),
               last = addText("Level Up and Evolve always increase the chance to win", hintSize,
                              -lastAdviceDrop, warningColor)
                          ->boundingBox();
    // Adds a band behind the text, because the picture shows fences and barrels there.
    const float margin = scaled(adviceMargin), bottom = last.y - margin,
                height = first.top() + margin - bottom;
    Sprite* band = addBand("bg-defeat-midst.png", {screen.middle().x, bottom + height / 2});
    band->setScale(band->scaleX(), height / band->size().height);
}

void ResultPanels::loadChallengeOffer() {
    screen
        .add(Sprite::create(fightWinLoosePath + "defeat-in-app-show-bg.png"), screen.place(0, challengeRise))
        ->setScale(scaled(challengeScale));
    DefeatOffer::loadChallengeButton(screen, screen.place(0, -challengeOfferDrop));
}

// --- parts ---

// The second campaign has its own pictures.
std::string ResultPanels::sceneryPicture(std::string_view name) const {
    return result.mode() == BattleType::Campaign2 ? fightFightDragon3WinLoosePath + name
                                                  : fightWinLoosePath + name;
}

void ResultPanels::addBackdrop(const std::string& picture) {
    Sprite* backdrop = Sprite::create(picture);
    backdrop->setSize(Stage::windowSize());
    screen.add(backdrop, Stage::windowSize().middle() - Stage::safeArea().origin());
}

void ResultPanels::addWeather(ResultWeather::Kind kind) {
    screen.add(ResultWeather::create(kind), Vec2{} - Stage::safeArea().origin());
}

Sprite* ResultPanels::addBand(std::string_view picture, Vec2 place) {
    Sprite* band = Sprite::create(fightWinLoosePath + picture);
    band->setScale(Stage::windowSize().width / band->size().width, deviceScale());
    return screen.add(band, place);
}

Label* ResultPanels::addText(std::string_view text, float size, float rise, Color3B color) {
    Label* label = PanelTexts::createLabel(text, scaled(size) * textGrowth);
    label->setBox({scaled(std::min(textWidth * textGrowth, widestText)), 0});
    label->setTextColor(color);
    PanelTexts::addLabelOutline(label);
    const Vec2 place = rise < 0 ? screen.lowerPlace(0, rise) : screen.place(0, rise * textGrowth);
    return screen.add(label, place, figureZ);
}

ImageItem* ResultPanels::addResultButton(ResultButton action, const std::string& picture, std::string title) {
    const bool isClaim = action == ResultButton::claim;
    const char* name = isClaim ? "BtnClaim" : action == ResultButton::claimTwice ? "btnCLAIMx2" : "leave";
    ImageItem* button = addButton(*screen.panelMenu,
                                  {.name = name,
                                   .picture = picture,
                                   .title = std::move(title),
                                   .titleSize = isClaim ? noThanksSize : amountSize},
                                  [owner = &screen, action] { owner->buttonCallBack(action); });
    if (isClaim) screen.claimButton = button;
    if (isClaim && screen.isGuided) addGuideArrow(*button, {0, button->middle().y}, Pointing::right, 1, 1);
    return button;
}

// Stacks the buttons, the first one on top.
void ResultPanels::loadButtonMenu(const std::vector<ImageItem*>& buttons, float drop, float gap) {
    float top = -scaled(gap) / 2;
    for (const ImageItem* button : buttons) top += (sizeInParent(*button).height + scaled(gap)) / 2;
    for (ImageItem* button : buttons) {
        const float height = sizeInParent(*button).height;
        button->setPosition(0, top - height / 2);
        top -= height + scaled(gap);
    }
    screen.panelMenu->setPosition(screen.lowerPlace(0, -drop));
    screen.panelMenu->setScale(screen.growth());
}
