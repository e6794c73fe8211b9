#include "game/challenges/ColosseumTournamentInfo.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/challenges/ColosseumTournamentPanel.h"
#include "game/data/Elements.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/ElementFlag.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ReadingDirection.h"

namespace {

using Tournaments = ColosseumFakePlayerManager;

constexpr Size sheetSize{640, 950};
// Relative to the sheet's lower left corner.
constexpr Vec2 rewardBoxAt{320, 738}, hintBoxAt{320, 316}, fightAt{320, 56};
// Relative to the centre of a box.
constexpr TextPlace heading{{0, 170}, 30, {340, 0}};
constexpr TextPlace bossName{{116, 62}, 34, {270, 0}}, foodAmount{{136, -84}, 34, {140, 0}, HAlign::right};
constexpr PicturePlace portrait{{-140, -18}, 250}, foodIcon{{170, -84}};
constexpr Vec2 starsAt{116, -12}, strongAt{-120, 76}, weakAt{120, 76}, marketAt{0, -118};
constexpr TextPlace beats{{0, 76}, 32, {150, 0}}, advice{{0, -20}, 30, {500, 90}};
constexpr float starWidth = 40, flagWidth = 58;

DesignCanvas& addBox(Node& sheet, Vec2 at, std::string_view title) {
    DesignCanvas& box = DesignCanvas::within(sheet, at);
    box.picture(colosseumInfoPath + "bg-tournamet-info-box.png");
    box.text(title, heading);
    return box;
}

}  // namespace

bool ColosseumTournamentInfo::init(ColosseumTournamentPanel* panel) {
    if (!initWithTouch()) return false;
    tournamentPanel = panel;
    group = Tournaments::sharedManager()->currentGroup;
    suggestedElement = Tournaments::suggestedElement(group);
    loadBackground();
    loadTopBar();
    loadCrossButton();
    loadBarTitle(Tournaments::getTournamentName(group));
    DesignCanvas& sheet = DesignCanvas::fitInto(
        *this, sheetSize, {panelSize.width, panelSize.height - sizeInParent(*topBar).height});
    loadRewardInfo(addBox(sheet, rewardBoxAt, "Tournament Reward"));
    loadRewardHintInfo(addBox(sheet, hintBoxAt, "Tournament Hints"));
    ImageItem* fight = DesignCanvas::within(sheet, fightAt)
                           .button({.name = "fight",
                                    .picture = buttonPath + "btn-rect-cir-green-nor-wide.png",
                                    .title = "Fight",
                                    .titleSize = 40},
                                   [this] { fightCallBack(); });
    if (Goal::sharedManager()->asksForTournament(Tournaments::serialOfGroup(group)))
        addGuideArrow(*fight, {0, fight->middle().y}, Pointing::right, 1, 1);
    return true;
}

void ColosseumTournamentInfo::loadRewardInfo(DesignCanvas& box) const {
    const DBProductInfo boss = Tournaments::bossOf(Tournaments::serialOfGroup(group));
    box.picture(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(boss.productid) + "b.png",
                portrait);
    box.text(boss.name, bossName);
    Node* stars = loadProductStar(boss, starWidth, 2);
    box.add(stars, starsAt - Vec2{stars->size().width / 2, 0});
    const std::int64_t food =
        std::int64_t{Tournaments::stageFoodReward(group)} * Tournaments::getTargetStagesOfGroup(group);
    box.text("+ " + getStringCommaFormated(food), foodAmount);
    box.picture(pictureOf(ResourceId::foods), foodIcon);
}

void ColosseumTournamentInfo::loadRewardHintInfo(DesignCanvas& box) {
    box.text("Beats", beats);
    ReadingDirection::follow(
        {box.add(makeElementFlag(suggestedElement, flagWidth), strongAt),
         box.add(makeElementFlag(Tournaments::getCurrentElementId(group), flagWidth), weakAt)});
    box.text(localized("You need stronger\n%@ Dragons to win", Elements::nameOfElement(suggestedElement)),
             advice);
    box.button({.name = "market",
                .picture = buttonPath + "btn-rect-cir-green-nor.png",
                .title = "Market",
                .at = marketAt},
               [this] { marketCallBack(); });
}

void ColosseumTournamentInfo::marketCallBack() {
    close();
    if (tournamentPanel) tournamentPanel->close();
    application->marketElement = suggestedElement;
    loadStorePanel(Panel::dragonMarketPopUp);
}

void ColosseumTournamentInfo::fightCallBack() {
    close();
    if (tournamentPanel) tournamentPanel->fightCallBack(group);
}
