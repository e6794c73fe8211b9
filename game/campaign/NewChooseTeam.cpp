#include "game/campaign/NewChooseTeam.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/battle/FightDragon.h"
#include "game/battle/FightDragon_Auto.h"
#include "game/battle/FightDragon_Auto_2.h"
#include "game/battle/FightDragon_Auto_3.h"
#include "game/battle/StageView.h"
#include "game/campaign/BattleScreens.h"
#include "game/campaign/MapData.h"
#include "game/campaign/MapDesign.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/campaign/TeamCard.h"
#include "game/campaign/TowerOblivion.h"
#include "game/challenges/Challenge9Alert.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/challenges/DBChallengeComponent.h"
#include "game/market/FreeCardPlaces.h"
#include "game/park/DragonPictures.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ModernLook.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"

namespace {

// The sheet, and what stands on it from the top down.
constexpr Size sheetSize{720, 1030};
constexpr float battleY = 1000, stageY = 735, captionY = 468, listY = 295, buttonY = 76;
constexpr float battleSize = 36, captionSize = 30, buttonScale = 1.5f, buttonTitleSize = 35;
constexpr float buttonArrivalSeconds = 0.5f;
constexpr Color3B towerCaptionColor{255, 120, 100};

constexpr float stageRim = 12, stageShownFrom = 0.2f;  // share of the picture above the part that is shown
// The team's places, from the upper right one.
constexpr int slotsInRow = 3;
constexpr Vec2 firstSlot{555, 735}, slotStep{-195, -165}, pedestalOffset{0, -2};
constexpr float youngScale = 1.3f, grownScale = 0.9f;

constexpr Size listView{600, 270}, cellSize{150, 270};
constexpr float cardWidth = 126, freePlaceWidth = 116, arrowInset = 28;
constexpr float rowHeights[] = {0.75f, 0.25f};  // shares of a cell
constexpr int fewestColumns = 4;
constexpr Vec2 infoInset{55, 42};

constexpr int lastBattleWithHand = 3, lastGuidedBattle = 4;

constexpr int byLevel = 1, byStar = 2;

// A challenge that asks for stars first lists the dragons by them.
int sortKindOfChallenge() {
    const auto requirements = Challenge9FightManager::sharedManager()->selectedRequirements();
    return !requirements.empty() && requirements[0].kind == FightRequirement::star ? byStar : byLevel;
}

bool mayJoinChallenge(const ProductData::Pointer& dragon) {
    return Challenge9FightManager::sharedManager()->isFighterAddPossiable(*dragon);
}

void showRequirementsAlert(const ProductData::Pointer& refused) {
    showOnHud(Challenge9Alert::create(refused), PanelZ::profile);
}

std::string nameOfFight(BattleType mode, const DBBattleInfo& campaignBattle) {
    const DBChallengeComponent* fight = Challenge9FightManager::sharedManager()->selectedComponent();
    if (mode == BattleType::FightChallenge && fight) return fight->component_name;
    if (mode == BattleType::Tournament)
        return ColosseumFakePlayerManager::getTournamentName(
            ColosseumFakePlayerManager::sharedManager()->currentGroup);
    return localized("Battle %@", campaignBattle.number());
}

Node* createFight(BattleType type) {
    if (type == BattleType::Tower) TowerOblivion::loadBattleData();
    if (type == BattleType::FightChallenge) Challenge9FightManager::sharedManager()->loadBattleData();
    if (TagManager::getFightDragonType(static_cast<int>(type))) return FightDragon::create();
    if (type == BattleType::Campaign2) return FightDragon_Auto_3::create();
    const bool withSkills = type == BattleType::Campaign ||
                            (type == BattleType::FightChallenge && GameApplication::getUserDomain() != "A");
    if (withSkills) return FightDragon_Auto_2::create();
    return FightDragon_Auto::create();
}

// The map of the first campaign must not lead straight back here, as it does while a goal asks for a battle.
void reopenScreenOf(BattleType type) {
    if (type == BattleType::Campaign && !TagManager::isStartBattleFromVRNMap())
        showOnHud(MapDesign::create(MapDesign::Opening::stay), PanelZ::hub);
    else if (type != BattleType::Campaign2)
        openScreenOfMode(type);
}

Node* createBody(const ProductData& dragon) {
    const int age = DragonPictures::productAgeLevel(dragon.myProduct);
    ProductBody* body = ProductBody::create(dragon.productInfo.productid, age, false);
    const float scale = age == DragonAge::young ? youngScale : grownScale;
    body->setScale(-scale, scale);  // towards the opponents
    body->startNewAnimation(1);
    return body;
}

}  // namespace

bool NewChooseTeam::init(BattleType forMode, bool withFight) {
    if (!initWithTouch()) return false;
    setName("NewChooseTeam");
    playSound("Fight/choose-team-open");
    mode = forMode;
    fightFollows = withFight;
    loadWindow();
    loadAllData();
    showFighterSeriel();
    loadOwnedList();
    loadTableView();
    loadMainButton();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeNewChooseTeam");
    PLOMFirebaseManager::setCurrentScreen("Battle", "NewChooseTeam");
    return true;
}

void NewChooseTeam::loadWindow() {
    if (application->isLowDevice) {
        loadBackgroundColor();
        backgroundColorLayer->setOpacity(255);
    } else {
        loadBackground(storeChooseTeamPath + "bg-my-team.png");
    }
    const std::string bar = "bg-store-panel-large-top.png";
    loadTopBar(
        lookPicture(mode == BattleType::Campaign2 ? fightFightDragon3Path + bar : storePath + bar, bar));
    loadCrossButton(lookPicture(crossPicture, "btn-cross-normal.png"));
    pulse(*crossButton);
    loadBarTitle("Choose Your Team");
    sheet = &DesignCanvas::fitInto(*this, sheetSize,
                                   {panelSize.width, panelSize.height - shownSize(*topBar).height});
}

void NewChooseTeam::loadAllData() {
    const bool isChallenge = mode == BattleType::FightChallenge;
    dragons = ChosenTeam::loadFighterInfo(isChallenge ? sortKindOfChallenge() : byLevel);
    team.emplace(mode);
    if (isChallenge) loadRequirements();
}

void NewChooseTeam::loadRequirements() {
    const size_t admitted = std::ranges::count_if(dragons, mayJoinChallenge);
    if (admitted < ChosenTeam::fewestToFight) showRequirementsAlert(nullptr);
    addButton(*this,
              {.name = "requirements",
               .picture = storeProductUpdatePath + "btn-info.png",
               .at = Vec2{panelSize.width, panelSize.height} - infoInset * deviceScale()},
              [] { showRequirementsAlert(nullptr); });
}

void NewChooseTeam::showFighterSeriel() {
    const auto record = MapData::current(mode == BattleType::Campaign2 ? mode : BattleType::Campaign, false);
    const DBBattleInfo battle = record && record->battleInfo ? *record->battleInfo : DBBattleInfo::create();
    const Vec2 middle{sheetSize.width / 2, stageY};
    Sprite* frame =
        sheet->add(Sprite::create(storeChooseTeamPath + "choose-team-fighter-bg-frame.png"), middle, 1);
    sheet->add(createStageView(toInt(battle.stage),
                               {frame->size().width - 2 * stageRim, frame->size().height - 2 * stageRim},
                               stageShownFrom),
               middle);
    addLabelOutline(sheet->add(createLabel(nameOfFight(mode, battle), battleSize), {middle.x, battleY}));

    for (int slot = 0; slot < static_cast<int>(team->places().size()); ++slot) {
        const Vec2 place =
            firstSlot + Vec2{slotStep.x * (slot % slotsInRow), slotStep.y * (slot / slotsInRow)};
        sheet->add(Sprite::create(storeChooseTeamPath + "my-team-slot.png"), place + pedestalOffset, 1);
        teamSlots.emplace_back(sheet->add(ChooseTeamSlot::create(createBody), place, 2));
    }
}

void NewChooseTeam::loadOwnedList() {
    ChooseTeamSlot::showTeam(teamSlots, *team);
}

void NewChooseTeam::loadTableView() {
    const Vec2 middle{sheetSize.width / 2, listY};
    const std::string picture = "my-team-all-cards-back.png";
    Sprite* plate = sheet->add(Sprite::create(lookPicture(storeChooseTeamPath + picture, picture)), middle);
    plate->add(Sprite::create(storeChooseTeamPath + "left-arrow.png"), {arrowInset, plate->middle().y});
    plate->add(Sprite::create(storeChooseTeamPath + "right-arrow.png"),
               {plate->size().width - arrowInset, plate->middle().y});

    const bool isTower = mode == BattleType::Tower;
    Label* caption = createLabel(isTower ? "Select powerful Dragons" : "List of all Dragons", captionSize);
    if (isTower) caption->setTextColor(towerCaptionColor);
    addLabelOutline(sheet->add(caption, {middle.x, captionY}));

    table = sheet->add(TableView::create(this, listView), middle - listView.middle(), 1);
    table->setDirection(ScrollView::Direction::horizontal);
    table->reload();
}

int NewChooseTeam::columns() const {
    return std::max(fewestColumns, static_cast<int>(dragons.size() + 1) / 2);
}

Size NewChooseTeam::cellSizeForTable(TableView*) {
    return cellSize;
}

// The first half of the dragons fills the upper row.
TableViewCell* NewChooseTeam::tableCellAtIndex(TableView*, std::ptrdiff_t column) {
    TableViewCell* cell = TeamCard::emptyCell(*table);
    for (const int row : {0, 1}) {
        const int index = static_cast<int>(column) + row * columns();
        const Vec2 place{cellSize.width / 2, cellSize.height * rowHeights[row]};
        if (index < std::ssize(dragons))
            TeamCard{*dragons[index], *team, index, [this, index] { buttonCallBack(index); }}.addTo(
                *cell, place, cardWidth);
        else
            fitWidth(*cell->add(makeFreeCardPlace(), place), freePlaceWidth);
    }
    return cell;
}

void NewChooseTeam::buttonCallBack(int index) {
    const ProductData::Pointer& dragon = dragons[index];
    if (team->has(*dragon))
        team->remove(dragon);
    else if (team->isFull())
        return;
    else if (mode == BattleType::FightChallenge && !mayJoinChallenge(dragon))
        return showRequirementsAlert(dragon);
    else
        team->add(dragon);
    loadOwnedList();
    table->reloadCell(index % columns());
}

void NewChooseTeam::loadMainButton() {
    const Vec2 place{sheetSize.width / 2, buttonY};
    ImageItem* button = addButton(*sheet,
                                  {.name = fightFollows ? "fight" : "ok",
                                   .picture = buttonPath + "btn-rect-cir-green-nor.png",
                                   .title = fightFollows ? "Fight" : "Ok",
                                   .titleSize = buttonTitleSize,
                                   .at = place - Vec2{0, sheetSize.height / 2},
                                   .scale = buttonScale},
                                  [this] { fightFollows ? fightCallBack() : crossCallBack(nullptr); });
    button->run(moveTo(buttonArrivalSeconds, place));
    if (fightFollows && Settings::getInt(ChosenTeam::guideKey) <= lastBattleWithHand)
        addPointingHand(*button, {button->size().width, button->middle().y});
}

void NewChooseTeam::fightCallBack() {
    if (isClosed() || !team->checkCanFight()) return;
    if (Settings::getInt(ChosenTeam::guideKey) <= lastGuidedBattle)
        Settings::setInt(ChosenTeam::guideKey, application->battleId);
    const BattleType type = application->battleType;
    if (type != BattleType::Campaign2) {
        if (!NextPuzzlePanel::checkStamina()) return;
        MapDesign::puzzlePlayHealthAdded(-1);
    }
    close();
    showOnHud(createFight(type), PanelZ::hub);
}

void NewChooseTeam::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    if (fightFollows) reopenScreenOf(application->battleType);
    application->battleType = BattleType::Campaign;
}
