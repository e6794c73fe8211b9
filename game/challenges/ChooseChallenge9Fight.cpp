#include "game/challenges/ChooseChallenge9Fight.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Times.h"
#include "game/battle/FighterObjects.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/campaign/StaminaBar.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/Challenge9LeaderBoard.h"
#include "game/challenges/Challenge9Summon.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/ChallengeWindow.h"
#include "game/challenges/FightSign.h"
#include "game/challenges/KindSlots.h"
#include "game/challenges/NumberList.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FighterAttributes.h"
#include "game/data/PlayerState.h"
#include "game/ui/AlertView.h"
#include "game/ui/CanvasList.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/EditNamePanel.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float rowWidth = 640, rowHeight = 680, staminaRoom = 84, staminaWidth = 180, nameDelay = 0.5f;
constexpr int listZ = 15;
// Relative to the row's centre.
constexpr Vec2 bannerAt{0, 135}, giftAt{-140, -140}, summonAt{-140, -262}, leaderBoardAt{140, -262};
constexpr Vec2 trophyAt{140, -148}, plateAt{0, -196};

constexpr float bannerWidth = 600, bannerTextScale = 1.27f, giftScale = 0.8f, buttonScale = 1.4f,
                buttonTextSize = 26, bobDistance = 12, bobSeconds = 1.5f;
// Relative to the banner's centre.
constexpr float leftX = -208, firstLineY = 46, lineStep = 30, lineSize = 21, lineRoom = 210, iconWidth = 22,
                iconGap = 5;
constexpr TextPlace challengeName{{leftX, 114}, 32, {270, 0}, HAlign::left},
    fightName{{leftX, 79}, 22, {230, 0}, HAlign::left}, countdown{{leftX, -42}, 22, {130, 0}, HAlign::left},
    lockText{{0, 0}, 38, {400, 0}};
constexpr Vec2 lifeAt{134, 120}, slotsAt{0, -98}, beginAt{146, -32};
constexpr float slotsWidth = 424, slotsScale = 0.72f;
constexpr Color4B goldInk{255, 226, 110}, lockInk{255, 96, 80};
constexpr Color3B lockedTint{110, 110, 110}, dusk{190, 180, 210};

bool isLocked(const Challenge& challenge) {
    return ChallengeWindow::levelGate(challenge.challengeRow) >= PlayerState::currentUser->level;
}

int openingLevel(const Challenge& challenge) {
    return ChallengeWindow::levelGate(challenge.challengeRow) + 1;
}

std::string lineOf(const FightRequirement& requirement) {
    switch (requirement.kind) {
        case FightRequirement::star:
            return requirement.values.size() == 1 ? localized("%@ and above", requirement.valuesInWords())
                                                  : requirement.valuesInWords();
        case FightRequirement::rarity:
            return localized("Rarity") + " : " + requirement.valuesInWords();
        case FightRequirement::element:
            return localized("Element") + " : ";
        case FightRequirement::level:
            return localized("Level") + " : " + requirement.valuesInWords();
        default:
            return "";
    }
}

void loadRequirements(DesignCanvas& banner, const Challenge& challenge) {
    float y = firstLineY;
    for (const FightRequirement& requirement : FightRequirement::listOf(challenge.challengeRow.c7)) {
        float x = leftX;
        if (requirement.kind == FightRequirement::star) {
            banner.picture(elementPath + "product-star.png", {{x + iconWidth / 2, y}, iconWidth});
            x += iconWidth + iconGap;
        }
        const Label* words =
            banner.text(lineOf(requirement), {{x, y}, lineSize, {lineRoom, 0}, HAlign::left});
        x += sizeInParent(*words).width + iconGap + iconWidth / 2;
        if (requirement.kind == FightRequirement::element)
            for (const int element : requirement.values) {
                banner.add(makeElementFlag(element, iconWidth), {x, y});
                x += iconWidth;
            }
        y -= lineStep;
    }
}

void loadBossLife(DesignCanvas& banner, const DBChallengeComponent& fight) {
    const std::vector<int> kinds = Challenge9FightManager::kindsOf(fight);
    if (kinds.empty()) return;
    const int life =
        FighterAttributes::create(kinds[0], engine::toInt(fight.c3)).maxHealth * Fighter::healthDisplayFactor;
    ProgressBar* bar =
        banner.bar(imagesFightPath + "fighter-life-bar.png", imagesFightPath + "fighter-life-bar-over.png",
                   lifeAt, percentageOf(life - std::clamp(engine::toInt(fight.c4), 0, life), life));
    bar->setName("boss-life");
    bar->setColor(FighterObjects::opponentLife);
}

void loadBannerTexts(DesignCanvas& banner, const Challenge& challenge) {
    banner.text(challenge.challengeRow.challenge_name, challengeName);
    loadRequirements(banner, challenge);
    if (!challenge.components.empty()) {
        const int next = challenge.nextFight();
        const DBChallengeComponent& fight = challenge.components[next];
        banner
            .text(std::to_string(next + 1) + "/" + std::to_string(challenge.components.size()) + "  " +
                      localized(fight.component_name),
                  fightName)
            ->setTextColor(goldInk);
        if (ChallengeData::isBossBattle(&challenge)) loadBossLife(banner, fight);
    }
    const int secondsLeft = challenge.getTimeLeft();
    if (isLocked(challenge))
        banner.text(localized("Level %@ required", openingLevel(challenge)), lockText)->setTextColor(lockInk);
    else if (secondsLeft > 0 && ChallengeData::isGuildBattle(&challenge))
        banner.text(CountdownLabel::create(countdown.size, NumberTexts::getClockTimeString), countdown)
            ->runUntil(stampAfter(getTime(), secondsLeft));
}

bool isOpponentAvailable(const Challenge& challenge) {
    const int kind = engine::toInt(challenge.challengeRow.c3);
    return challenge.components.size() == 1 || kind == 0 || isFileExists(DragonPictures::productIcon(kind));
}

}  // namespace

bool ChooseChallenge9Fight::init() {
    if (!initWithTouch()) return false;
    loadBackground(challengePath + "challange-picture.png");
    background->setColor(dusk);
    loadTopBar();
    loadCrossButton();
    loadBarTitle("BATTLE");
    for (Challenge* challenge : ChallengeData::getAllChallenge9Fights())
        fightChallenges.emplace_back(challenge);
    loadTableView();
    addStaminaBar(*this, {(panelSize.width - scaled(staminaWidth)) / 2,
                          panelSize.height - sizeInParent(*topBar).height});
    scheduleOnce(&ChooseChallenge9Fight::loadPlayerProfileName, nameDelay);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeChooseChallenge9Fight", "0", "0", 1);
    return true;
}

void ChooseChallenge9Fight::loadTableView() {
    const float height = panelSize.height - sizeInParent(*topBar).height - scaled(staminaRoom);
    CanvasList* list = CanvasList::createInMiddleOf({panelSize.width, height},
                                                    {.count = static_cast<int>(fightChallenges.size()),
                                                     .height = [](int) { return rowHeight; },
                                                     .fill =
                                                         [this](DesignCanvas& row, int index) {
                                                             if (fightChallenges[index])
                                                                 loadRow(row, *fightChallenges[index]);
                                                         },
                                                     .width = rowWidth});
    addChild(list, listZ);
    // After a battle, its challenge is visible again.
    if (application->battleType != BattleType::FightChallenge) return;
    const Challenge* last = Challenge9FightManager::sharedManager()->getSelectedFightChallenge();
    const auto row = std::ranges::find(fightChallenges, last, &WeakPtr<Challenge>::get);
    if (row != fightChallenges.end()) list->scrollToCell(row - fightChallenges.begin(), false);
}

void ChooseChallenge9Fight::loadRow(DesignCanvas& row, Challenge& challenge) {
    const std::string id = std::to_string(challenge.id());
    const auto fight = whileAlive(&challenge, [this, &challenge] { fightButtonCallBack(challenge); });
    ScrollableButton* picture = row.listButton(
        {.name = "fight-" + id, .picture = challenge.imageOf("banner.png"), .at = bannerAt}, fight);
    picture->setScale(bannerWidth / picture->getImage()->size().width);
    if (isLocked(challenge)) picture->setButtonColor(lockedTint);
    DesignCanvas& banner = DesignCanvas::within(row, bannerAt);
    banner.setScale(bannerTextScale);
    loadBannerTexts(banner, challenge);
    addKindSlots(banner, challenge.opponentKinds(), slotsAt, slotsWidth, slotsScale,
                 [fight](int) { fight(); });
    if (!isLocked(challenge) && !ChallengeData::isGuildBattle(&challenge))
        addFightSign(banner, "begin-" + id, beginAt, fight);
    loadButtons(row, challenge);
}

void ChooseChallenge9Fight::loadButtons(DesignCanvas& row, Challenge& challenge) {
    row.picture(challengePath + "buttons-plate.png", {plateAt});
    const auto showRanks = [] { showOnHud(Challenge9LeaderBoard::create()); };
    row.listButton({.name = "trophy", .picture = challengePath + "leaderboard-trophy.png", .at = trophyAt},
                   showRanks);
    const auto summon = whileAlive(&challenge, [this, &challenge] { summonButtonCallBack(challenge); });
    ScrollableButton* gift =
        row.listButton({.name = "gift", .picture = challenge.imageOf("btn-inapp.png"), .at = giftAt}, summon);
    gift->setScale(giftScale);
    gift->run(forever(sequence(moveBy(bobSeconds, {0, -bobDistance}), moveBy(bobSeconds, {0, bobDistance}))));
    const auto look = [](const std::string& name, const char* title, Vec2 at) {
        return ButtonLook{.name = name,
                          .picture = storeProductUpdatePath + "btn-update.png",
                          .title = title,
                          .titleSize = buttonTextSize,
                          .at = at};
    };
    row.listButton(look("summon-" + std::to_string(challenge.id()), "Summon", summonAt), summon)
        ->setScale(buttonScale);
    row.listButton(look("leaderboard", "LeaderBoard", leaderBoardAt), showRanks)->setScale(buttonScale);
}

void ChooseChallenge9Fight::fightButtonCallBack(Challenge& challenge) {
    if (isLocked(challenge)) {
        const int level = openingLevel(challenge);
        showAlert(localized("Level %@ required", level),
                  localized("This event is locked. You need level %@ to start the battle", level));
    } else if (!isOpponentAvailable(challenge) || challenge.opponentKinds().empty()) {
        showAlert("Opponent Not Available!", "Stay online to find your opponent!");
    } else if (NextPuzzlePanel::checkStamina() && !ChallengeData::isGuildBattle(&challenge) &&
               GameApplication::sharedApplication()->gameState == IslandMode::normal) {
        close();
        challenge.open();
    }
}

void ChooseChallenge9Fight::summonButtonCallBack(Challenge& challenge) {
    close();
    showOnHud(Challenge9Summon::create(&challenge), PanelZ::hub);
}

void ChooseChallenge9Fight::loadPlayerProfileName(float) {
    if (EditNamePanel::shouldAskForName()) loadStorePanel(Panel::editName);
}
