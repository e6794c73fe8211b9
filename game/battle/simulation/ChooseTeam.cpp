#include "game/battle/simulation/ChooseTeam.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/battle/FightDragon_Auto.h"
#include "game/campaign/TowerOblivion.h"
#include "game/goals/Goal.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/Pulse.h"
#include "game/ui/RisingNotice.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float trayWidth = 620, wayIn = 1000, arrivalSeconds = 0.5f;
constexpr Vec2 stripPlace{0, 170}, listPlace{0, -110}, fightPlace{0, -330};
constexpr TextPlace captionText{{0, 45}, 28, {560, 0}};
constexpr Size listView{570, 160}, cellSize{160, 160};
constexpr float cardWidth = 148;
constexpr size_t frontRow = 2;
constexpr float firstSlot = -250, slotStep = 95, rowGap = 25, slotWidth = 95, figureRise = -14;
constexpr float fightScale = 1.3f, fightTitleSize = 35;

constexpr RisingNotice::Look slotInfoLook{white, 30, 0, 50, 1};

constexpr int byLevel = 1, lastGuidedBattle = 3;

}  // namespace

bool ChooseTeam::init(BattleType mode, bool withFight) {
    if (!initWindow("ChooseTeam", "Choose Your Team", storeChooseTeamPath + "bg-my-team.png")) return false;
    playSound("Fight/choose-team-open");
    fightFollows = withFight;
    team.emplace(mode);
    dragons = ChosenTeam::loadFighterInfo(byLevel);
    loadTableView();
    loadSelectedTeamView();
    loadOwnedList();
    if (fightFollows) loadFightButton();
    return true;
}

void ChooseTeam::loadTableView() {
    canvas->picture(storeChooseTeamPath + "my-team-all-cards-back.png", {listPlace, trayWidth});
    canvas->text("List of all Dragons", captionText);
    table = canvas->add(TableView::create(this, listView), listPlace - listView.middle());
    table->setDirection(ScrollView::Direction::horizontal);
    table->reload();
}

Size ChooseTeam::cellSizeForTable(TableView*) {
    return cellSize;
}

TableViewCell* ChooseTeam::tableCellAtIndex(TableView*, std::ptrdiff_t index) {
    TableViewCell* cell = table->freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    Node* card = loadProductInfo(*dragons[index], true);
    fitWidth(*card, cardWidth);
    card->childByName("selMarkSpr")->setVisible(team->has(*dragons[index]));
    auto* button = card->child<ScrollableButton>("btnProductInfo");
    button->setName("card-" + std::to_string(index));
    button->setCallback([this, index](Ref*) { buttonCallBack(index); });
    cell->add(card, cellSize.middle() - shownSize(*card).middle());
    return cell;
}

void ChooseTeam::loadSelectedTeamView() {
    DesignCanvas& strip = DesignCanvas::within(*canvas, {0, wayIn});
    strip.run(moveTo(arrivalSeconds, stripPlace));
    strip.picture(storeChooseTeamPath + "my-team-selected-cards-back.png", {{}, trayWidth});
    for (size_t place = 0; place < team->places().size(); ++place) {
        const float x = firstSlot + slotStep * static_cast<float>(place) + (place < frontRow ? 0 : rowGap);
        slots.emplace_back(strip.add(Node::create(), {x, figureRise}));
    }
}

// Only the places that have changed get a new figure, so that the others go on moving.
void ChooseTeam::loadOwnedList() {
    for (size_t place = 0; place < slots.size(); ++place) {
        const ProductData::Pointer& dragon = team->places()[place];
        if (!dragon) slots[place]->removeAllChildren();
        if (!dragon || !slots[place]->children().empty()) continue;
        Node* figure = loadProductIdealAnimSeq(*dragon);
        Node* menu = figure->childByName("btnMenu");
        figure->setSize(menu->childByName("btnProductInfo")->size());
        menu->removeFromParent();
        fitWidth(*figure, slotWidth);
        slots[place]->add(figure, -shownSize(*figure).middle());
    }
}

void ChooseTeam::showSlotInfo(size_t place, std::string_view text) {
    const Node& slot = *slots.at(place);
    RisingNotice::show(this, text, slotInfoLook)->setPosition(toNode(slot.toWorld({})));
}

void ChooseTeam::buttonCallBack(std::ptrdiff_t index) {
    playSound("click");
    team->has(*dragons[index]) ? team->remove(dragons[index]) : team->add(dragons[index]);
    loadOwnedList();
    table->reloadCell(index);
}

void ChooseTeam::loadFightButton() {
    ImageItem* button = addButton(*canvas,
                                  {"fight",
                                   buttonPath + "btn-rect-cir-green-nor.png",
                                   "Fight",
                                   fightTitleSize,
                                   {0, -wayIn},
                                   fightScale},
                                  [this] { fightCallBack(); });
    button->run(moveTo(arrivalSeconds, fightPlace));
    pulse(*button);

    Goal* goals = Goal::sharedManager();
    if (goals->guidedCandidates.empty()) return;
    const bool isAskedFor = Goal::isGoalFightType(*goals->guidedCandidates.front());
    if (isAskedFor) addGuideArrow(*button, {button->middle().x, button->size().height}, Pointing::down, 1, 2);
    goals->showStep(isAskedFor ? GuidanceStep::fight : GuidanceStep::none);
}

void ChooseTeam::fightCallBack() {
    if (!team->checkCanFight()) return;
    if (application->battleType == BattleType::Tower) TowerOblivion::loadBattleData();
    if (Settings::getInt(ChosenTeam::guideKey) <= lastGuidedBattle)
        Settings::setInt(ChosenTeam::guideKey, application->battleId);
    close();
    showOnHud(FightDragon_Auto::create(), PanelZ::hub);
}

void ChooseTeam::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    const BattleType type = application->battleType;
    if (fightFollows && type == BattleType::Tower) TowerOblivion::sharedManager()->loadTowerOblivionPanel();
    if (fightFollows && type == BattleType::Campaign) loadStorePanel(Panel::campaignMap);
    application->battleType = BattleType::Campaign;
}
