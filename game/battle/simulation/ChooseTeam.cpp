#include "game/battle/simulation/ChooseTeam.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/SettingKeys.h"
#include "game/battle/FightDragon_Auto.h"
#include "game/campaign/BattleScreens.h"
#include "game/campaign/TeamCard.h"
#include "game/campaign/TowerOblivion.h"
#include "game/goals/Goal.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float trayWidth = 620, slideDistance = 1000, arrivalSeconds = 0.5f;
// Relative to the window's centre.
constexpr Vec2 stripPlace{0, 170}, listPlace{0, -110}, fightPlace{0, -330};
constexpr TextPlace captionText{{0, 45}, 28, {560, 0}};
constexpr Size minRoom{640, 960};
constexpr float listWidth = 570, cellSide = 160, cardWidth = 148, minTrayHeight = 257;
constexpr size_t frontRow = 2;
// The slots, relative to the centre of the strip.
constexpr float firstSlot = -250, slotStep = 95, rowGap = 25, slotWidth = 95, figureRise = -14;
constexpr float fightScale = 1.3f, fightTitleSize = 35;

constexpr int byLevel = 1, lastGuidedBattle = 3;

// The dragon's moving card, without its button.
Node* createFigure(ProductData& dragon) {
    Node* figure = DragonCards::loadProductIdealAnimSeq(dragon);
    Node* menu = figure->childByName("btnMenu");
    figure->setSize(menu->childByName("btnProductInfo")->size());
    menu->removeFromParent();
    fitWidth(*figure, slotWidth);
    figure->setPosition(-sizeInParent(*figure).middle());
    return figure;
}

}  // namespace

bool ChooseTeam::init(BattleType mode, bool withFight) {
    if (!initWindow("ChooseTeam", "Choose Your Team", storeChooseTeamPath + "bg-my-team.png")) return false;
    playSound("Fight/choose-team-open");
    fightFollows = withFight;
    team.emplace(mode);
    dragons = ChosenTeam::loadFighterInfo(byLevel);
    // In a tall window players with many dragons get more rows of cards.
    const float scale = panelSize.width / minRoom.width;
    canvas->setScale(scale);
    constexpr auto cardsInRow = static_cast<std::ptrdiff_t>(listWidth / cellSide);
    const auto extraRows =
        static_cast<std::ptrdiff_t>((panelSize.height / scale - minRoom.height) / cellSide);
    rows = std::clamp<std::ptrdiff_t>((std::ssize(dragons) + cardsInRow - 1) / cardsInRow, 1,
                                      1 + std::max<std::ptrdiff_t>(extraRows, 0));
    spread = {0, cellSide * static_cast<float>(rows - 1) / 2};
    loadTableView();
    loadSelectedTeamView();
    loadOwnedList();
    if (fightFollows) loadFightButton();
    return true;
}

void ChooseTeam::loadTableView() {
    canvas->picture(storeChooseTeamPath + "my-team-all-cards-back.png", {listPlace})
        ->setSize({trayWidth, minTrayHeight + 2 * spread.y});
    canvas->text("List of all Dragons", captionText)->setPosition(captionText.at + spread);
    const Size view{listWidth, cellSide * static_cast<float>(rows)};
    table = canvas->add(TableView::create(this, view), listPlace - view.middle());
    table->setDirection(ScrollView::Direction::horizontal);
    table->reload();
}

std::ptrdiff_t ChooseTeam::numberOfCellsInTableView(TableView*) {
    return (std::ssize(dragons) + rows - 1) / rows;
}

Size ChooseTeam::cellSizeForTable(TableView*) {
    return {cellSide, cellSide * static_cast<float>(rows)};
}

TableViewCell* ChooseTeam::tableCellAtIndex(TableView*, std::ptrdiff_t column) {
    TableViewCell* cell = TeamCard::emptyCell(*table);
    Vec2 place{cellSide / 2, cellSide * (static_cast<float>(rows) - 0.5f)};
    for (std::ptrdiff_t index = column * rows; index < std::min((column + 1) * rows, std::ssize(dragons));
         ++index) {
        TeamCard{*dragons[index], *team, index, [this, index] { buttonCallBack(index); }}.addTo(*cell, place,
                                                                                                cardWidth);
        place.y -= cellSide;
    }
    return cell;
}

void ChooseTeam::loadSelectedTeamView() {
    DesignCanvas& strip = DesignCanvas::within(*canvas, {0, slideDistance});
    strip.run(moveTo(arrivalSeconds, stripPlace + spread));
    strip.picture(storeChooseTeamPath + "my-team-selected-cards-back.png", {{}, trayWidth});
    for (size_t place = 0; place < team->places().size(); ++place) {
        const float x = firstSlot + slotStep * static_cast<float>(place) + (place < frontRow ? 0 : rowGap);
        slots.emplace_back(strip.add(ChooseTeamSlot::create(createFigure), {x, figureRise}));
    }
}

void ChooseTeam::loadOwnedList() {
    ChooseTeamSlot::showTeam(slots, *team);
}

void ChooseTeam::buttonCallBack(std::ptrdiff_t index) {
    playSound("click");
    team->has(*dragons[index]) ? team->remove(dragons[index]) : team->add(dragons[index]);
    loadOwnedList();
    table->reloadCell(index / rows);
}

void ChooseTeam::loadFightButton() {
    ImageItem* button = addButton(*canvas,
                                  {"fight",
                                   buttonPath + "btn-rect-cir-green-nor.png",
                                   "Fight",
                                   fightTitleSize,
                                   {0, -slideDistance},
                                   fightScale},
                                  [this] { fightCallBack(); });
    button->run(moveTo(arrivalSeconds, fightPlace - spread));
    pulse(*button);

    Goal* goals = Goal::sharedManager();
    if (!goals->leadsToBattle()) return;
    addGuideArrow(*button, {button->middle().x, button->size().height}, Pointing::down, 1, 2);
    goals->showStep(GuidanceStep::fight);
}

void ChooseTeam::fightCallBack() {
    if (!team->checkCanFight()) return;
    if (application->battleType == BattleType::Tower) TowerOblivion::loadBattleData();
    if (Settings::getInt(guidedBattleKey) <= lastGuidedBattle)
        Settings::setInt(guidedBattleKey, application->battleId);
    close();
    showOnHud(FightDragon_Auto::create(), PanelZ::hub);
}

void ChooseTeam::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    const BattleType type = application->battleType;
    if (fightFollows && (type == BattleType::Tower || type == BattleType::Campaign)) openScreenOfMode(type);
    application->battleType = BattleType::Campaign;
}
