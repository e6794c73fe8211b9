#include "game/battlepass/RoyalPassGoals.h"

#include "engine/sound/Sound.h"
#include "game/activities/JigsawMainNode.h"
#include "game/activities/PGBoard.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/battlepass/PassParts.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/campaign/TowerOblivion.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/goals/Goal.h"
#include "game/park/GameNode.h"
#include "game/ui/AlertView.h"
#include "game/ui/CanvasList.h"
#include "game/ui/ElementFlag.h"

namespace {

constexpr float statusHeight = 190, headingHeight = 56, goalHeight = 94, listInset = 8, layerInset = 8,
                rowWidth = 610;

// The current level, relative to the middle of the tab's upper edge.
constexpr Vec2 statusPlateAt{0, -76}, statusBarAt{0, -160};
constexpr TextPlace plusSign{{0, -68}, 36};
constexpr Vec2 statusBarEnd{180, 0};  // relative to the middle of the bar
// The rewards of the current level, relative to the middle of the plate, and their contents.
constexpr Vec2 rewardsApart{72, 0};
constexpr PicturePlace statusPicture{{0, 14}, 72}, statusLock{{36, 36}, 26}, statusAmountPlate{{0, -34}, 84};
constexpr TextPlace statusAmount{{0, -33}, 19, {70, 0}};
constexpr Color3B lockedTint{178, 190, 181};

// The card with the season's dragon, relative to the middle of the tab's upper edge, and its contents,
// relative to the card's centre.
constexpr Vec2 exclusiveAt{-250, -84};
constexpr Vec2 exclusiveUnlockAt{0, -120}, exclusiveLevelAt{-110, 135};
constexpr PicturePlace exclusiveLock{{110, 140}, 70};
constexpr float exclusiveScale = 0.34f, exclusivePartScale = 2;

// Headings and goals, relative to the centre of their row.
constexpr TextPlace heading{{-285, -4}, 26, {270, 0}, HAlign::left},
    refreshTime{{285, -4}, 20, {290, 0}, HAlign::right};
constexpr Vec2 goalIconAt{-248, 2}, elementAt{-220, 20}, progressAt{212, 21}, buttonAt{212, -13};
constexpr float elementWidth = 22, buttonTitleSize = 20;
constexpr TextPlace goalTitle{{-205, 2}, 21, {270, 66}, HAlign::left}, goalCoins{{105, -17}, 20},
    progressText{progressAt, 17, {118, 0}};
constexpr PicturePlace coinIcon{{105, 14}, 42}, doneTick{{212, 2}};

RoyalPassManager& pass() {
    return *RoyalPassManager::sharedManager();
}

std::string picturePath(std::string_view name) {
    return challengeRoyalPassGoalsPath + name;
}

void loadHeading(DesignCanvas& row, bool isDaily) {
    row.darkText(isDaily ? "DAILY GOALS" : "WEEKLY GOALS", heading);
    Label* time = row.darkText("", refreshTime);
    const auto showTime = [time, isDaily](float) {
        const int seconds = isDaily ? pass().dailyTimeLeft : pass().weeklyTimeLeft;
        time->setText(localized("Refreshes in: %@", RoyalPassManager::getFullTimeString(seconds)));
    };
    showTime(0);
    time->schedule("time", showTime, 1);
}

void loadStatusReward(DesignCanvas& place, const std::string& picture, int amount, PassTrack track) {
    const bool isPremium = track == PassTrack::premium;
    Sprite* icon = place.picture(picture, statusPicture);
    place.picture(picturePath(isPremium ? "bg-current-premium-value.png" : "bg-current-free-value.png"),
                  statusAmountPlate);
    place.text(std::to_string(amount), statusAmount);
    if (!isPremium || RoyalPassManager::getInAppPurchaseData()) return;
    icon->setColor(lockedTint);
    place.picture(challengeRoyalPassRewardsPath + "lock.png", statusLock);
}

void openSecondCampaign() {
    const int level = TagManager::battle3EnableLevel();
    if (PlayerState::currentUser->level >= level) return loadStorePanel(Panel::secondCampaign);
    showAlert(localized("Battle Level %@ required", level),
              localized("Challenging fights are waiting for you at Level %@. Show your team's strength and "
                        "collect exciting rewards.",
                        level));
}

void goToPlaceOf(PassGoalType type) {
    switch (type) {
        case PassGoalType::campaignWin:
            return loadStorePanel(Panel::campaignMap);
        case PassGoalType::secondCampaignWin:
            return openSecondCampaign();
        case PassGoalType::tournamentWin:
            return loadStorePanel(Panel::tournaments);
        case PassGoalType::towerWin:
            return TowerOblivion::sharedManager()->loadTowerOblivionPanel();
        case PassGoalType::jigsawPiece:
            return JigsawMainNode::open();
        case PassGoalType::keyChest:
            return PGBoard::loadPGBoardPanel(PGBoard::CallFrom::goal);
        case PassGoalType::minigameStart:
            return loadStorePanel(Panel::minigames);
        default:
            // The goal is reached on the island, where earlier arrows and buttons would lead elsewhere.
            GameNode::cancelPlacing();
            Goal::sharedManager()->removeGoalAssistence(false);
            pass().removeArrowSprite();
    }
}

}  // namespace

bool RoyalPassGoals::init(RoyalPassMainPanel& owner, Size room) {
    if (!Node::init()) return false;
    panel = &owner;
    setSize(room);
    add(Sprite::create(picturePath("bg-royal-pass-goals.png")), room.middle())->setSize(room);
    loadGoalList();
    loadCurrentStatus();
    return true;
}

void RoyalPassGoals::refresh() {
    list->reload();
    loadCurrentStatus();
    if (exclusiveCard) loadExclusiveProduct();
}

void RoyalPassGoals::loadExclusiveProduct() {
    if (exclusiveCard) exclusiveCard->removeFromParent();
    DesignCanvas& card =
        DesignCanvas::addTo(*this, Vec2{size().width / 2, size().height} + exclusiveAt * deviceScale());
    exclusiveCard = &card;
    card.setScale(scaled(exclusiveScale));
    PassParts::addExclusiveCard(card, pass().rewardProductId);
    DesignCanvas& corner = DesignCanvas::within(card, exclusiveLevelAt);
    corner.setScale(exclusivePartScale);
    if (!pass().royalPassData.empty())
        PassParts::addLevelShield(corner, pass().royalPassData.back().level, false, {});
    if (RoyalPassManager::getInAppPurchaseData()) return;
    card.picture(challengeRoyalPassRewardsPath + "lock.png", exclusiveLock);
    card.button({.name = "unlock",
                 .picture = challengeRoyalPassRewardsPath + "btn-unlock.png",
                 .title = "UNLOCK",
                 .titleSize = buttonTitleSize,
                 .at = exclusiveUnlockAt},
                [this] { panel->loadUnlockPanel(); })
        ->setScale(exclusivePartScale);
}

void RoyalPassGoals::loadGoalList() {
    const Size layer{size().width - scaled(2 * layerInset),
                     size().height - scaled(statusHeight + layerInset)};
    add(Sprite::create(picturePath("bg-goal-layer.png")), layer.middle() + scaled(layerInset, layerInset))
        ->setSize(layer);
    const int weeklyHeading = static_cast<int>(pass().dailyGoalData.size()) + 1;
    const auto height = [weeklyHeading](int row) {
        return row == 0 || row == weeklyHeading ? headingHeight : goalHeight;
    };
    const auto fill = [this, weeklyHeading](DesignCanvas& canvas, int row) {
        if (row == 0 || row == weeklyHeading) return loadHeading(canvas, row == 0);
        loadGoal(canvas, row < weeklyHeading ? pass().dailyGoalData[row - 1]
                                             : pass().weeklyGoalData[row - weeklyHeading - 1]);
    };
    const int rows = weeklyHeading + 1 + static_cast<int>(pass().weeklyGoalData.size());
    list = add(CanvasList::create({layer.width, layer.height - scaled(2 * listInset)},
                                  {rows, height, fill, rowWidth, true}),
               scaled(layerInset, layerInset + listInset));
}

void RoyalPassGoals::loadGoal(DesignCanvas& row, RoyalPassGoalData& goal) {
    row.picture(picturePath("bg-cell-on.png"));
    const std::string icon = challengeRoyalPassGoalsIconPath + "goal-icon";
    Sprite* own = Sprite::find(icon + "-" + std::to_string(static_cast<int>(goal.goalType)) + ".png");
    row.add(own ? own : Sprite::create(icon + ".png"), goalIconAt);
    if (goal.goalType == PassGoalType::elementLevelUp)
        row.add(makeElementFlag(goal.goalProduct, elementWidth), elementAt);
    row.darkText(goal.goalTitle, goalTitle);
    row.picture(challengeRoyalPassPath + "r-royal-pass-coin.png", coinIcon);
    row.darkText(std::to_string(goal.rewardValue), goalCoins);
    if (goal.isClaimed) {
        row.picture(picturePath("bg-cell-off.png"));
        row.picture(challengeRoyalPassRewardsPath + "done.png", doneTick);
        return;
    }
    row.bar(picturePath("progress-bar-bg.png"), picturePath("progress-bar.png"), progressAt,
            percentageOf(goal.goalProgress, goal.goalStep));
    row.text(std::to_string(goal.goalProgress) + "/" + std::to_string(goal.goalStep), progressText);
    const std::string action = goal.isComplete() ? "claim" : "go";
    row.listButton({.name = action + (goal.isDaily ? "-daily-" : "-weekly-") + std::to_string(goal.goalId),
                    .picture = picturePath("btn-" + action + ".png"),
                    .title = goal.isComplete() ? "CLAIM" : "GO",
                    .titleSize = buttonTitleSize,
                    .at = buttonAt},
                   [this, &goal] {
                       if (goal.isComplete()) return claimCallBack(goal);
                       panel->close();
                       goToPlaceOf(goal.goalType);
                   });
}

void RoyalPassGoals::loadCurrentStatus() {
    if (status) status->removeFromParent();
    DesignCanvas& canvas = DesignCanvas::addTo(*this, {size().width / 2, size().height});
    status = &canvas;
    canvas.picture(picturePath("bg-current-status.png"), {statusPlateAt});
    const int coins = RoyalPassManager::getRoyalPassCoin(), index = pass().levelInProgress(coins);
    PassParts::addLevelBar(canvas, index < 0 ? 100 : pass().percentTowards(index, coins), statusBarAt);
    if (index < 0)
        return loadStatusReward(DesignCanvas::within(canvas, statusPlateAt),
                                picturePath("gift-chest-boxs.png"), 1, PassTrack::premium);

    const RoyalPassData& level = pass().royalPassData[index];
    const auto show = [&](PassTrack track, Vec2 at) {
        const PassReward& reward = level.reward(track);
        loadStatusReward(DesignCanvas::within(canvas, at), PassParts::rewardPicture(reward, track),
                         reward.amount(), track);
    };
    if (level.freeReward.type == PassReward::none) {
        show(PassTrack::premium, statusPlateAt);
    } else {
        show(PassTrack::free, statusPlateAt - rewardsApart);
        canvas.darkText("+", plusSign);
        show(PassTrack::premium, statusPlateAt + rewardsApart);
    }
    PassParts::addLevelShield(canvas, index, true, statusBarAt - statusBarEnd);
    PassParts::addLevelShield(canvas, index + 1, coins >= level.passValue, statusBarAt + statusBarEnd);
}

void RoyalPassGoals::claimCallBack(RoyalPassGoalData& goal) {
    if (!pass().claimGoal(goal)) return;
    Sound::playEffect(soundSupremePassPath + "supreme-pass-claim.mp3");
    panel->refresh();
    panel->showPassCoinsArriving();
}
