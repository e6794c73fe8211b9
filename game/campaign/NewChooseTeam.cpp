#include "game/campaign/NewChooseTeam.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/battle/FightDragon.h"
#include "game/battle/FightDragon_Auto.h"
#include "game/battle/FightDragon_Auto_2.h"
#include "game/battle/FightDragon_Auto_3.h"
#include "game/battle/StageView.h"
#include "game/campaign/BattleScreens.h"
#include "game/campaign/MapDesign.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/campaign/TeamCard.h"
#include "game/campaign/TowerOblivion.h"
#include "game/challenges/Challenge9Alert.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/challenges/DBChallengeComponent.h"
#include "game/data/DBElementFactor.h"
#include "game/data/MapData.h"
#include "game/goals/Goal.h"
#include "game/market/FreeCardPlaces.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/ModernLook.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"
#include "game/ui/RisingNotice.h"

namespace {

// The sheet and its content, from top to bottom. Tall windows get a longer sheet: the second number of each
// pair is for the longest one.
constexpr float sheetWidth = 720;
struct Span {
    float shortest, longest;
    constexpr float at(float growth) const { return shortest + growth * (longest - shortest); }
};
constexpr Span sheetHeight{1030, 1450};
constexpr Span nameDrop{46, 62}, stageDrop{300, 350}, captionDrop{562, 648}, listDrop{735, 870},
    buttonDrop{954, 1250};
constexpr Span stageScale{1, 1.08f}, listScale{1, 1.3f}, buttonScale{1.5f, 1.9f};
constexpr TextPlace battleName{{0, 8}, 32, {230, 0}};
constexpr float captionSize = 28, captionMargin = 44, captionPlateHeight = 38, buttonTitleSize = 35,
                buttonArrivalSeconds = 0.5f;
constexpr Color3B towerCaptionColor{255, 120, 100};
constexpr RisingNotice::Look fullTeamLook{white, 28, 170, 50, 3};

constexpr float stageRim = 12;          // how far the frame covers the edges of the stage's picture
constexpr float stageShownFrom = 0.2f;  // share of that picture that is cut off at the top
// The team's places relative to the centre of the frame, two per column as in the fight. The first column is
// the front row.
constexpr int slotsInColumn = 2;
constexpr Vec2 firstSlot{195, 28}, columnStep{-195, 0}, rowStep{0, -176}, pedestalOffset{0, -2};
constexpr const char* usualPedestal = "my-team-slot.png";
constexpr TextPlace frontRowText{{195, -200}, 26, {190, 0}};
constexpr DragonAge::Scales figureScales{1.3f, 0.84f, 0.76f};

constexpr Size listView{600, 270}, cellSize{150, 270};
constexpr float cardWidth = 132, freePlaceWidth = 116, arrowInset = 28;
constexpr float arrowStep = 3 * cellSize.width;  // scrolled by a tap on an arrow
constexpr int rows = 2;
constexpr float rowHeights[rows] = {0.75f, 0.25f};  // shares of a cell
constexpr Vec2 infoInset{55, 42};                   // the requirements button, from the upper right corner

constexpr Vec2 handOnCard{28, 10};       // relative to the card's centre
constexpr float clearlyStronger = 1.1f;  // times a member's strength, so that an exchange is worthwhile
constexpr float visibleHand = 20;        // as much of it must be visible in the list
constexpr float handRise = 20;           // above an arrow of the list
constexpr float handSeconds = 0.25f;     // between two updates of the hand outside the list
constexpr int lastBattleWithHand = 3, lastGuidedBattle = 4;

constexpr int byLevel = 1;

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
    if (mode == BattleType::Tower) return localized("Battle %@", TowerOblivion::getOblivionLevel() + 1);
    return localized("Battle %@", campaignBattle.number());
}

bool isRequestedByGoal(BattleType mode) {
    const Goal* goals = Goal::sharedManager();
    const int group = ColosseumFakePlayerManager::sharedManager()->currentGroup;
    return (mode == BattleType::Campaign &&
            goals->asksForBattle(GameApplication::sharedApplication()->battleId)) ||
           (mode == BattleType::Tournament &&
            goals->asksForTournament(ColosseumFakePlayerManager::serialOfGroup(group)));
}

// Returns the sum of the dragon's attacks against each opponent.
float strengthAgainst(const ProductData::List& opponents, const ProductData& dragon) {
    double factors = 0;
    for (const auto& opponent : opponents)
        factors += DBElementFactor::create(dragon.productInfo.element, opponent->productInfo.element).factor;
    return static_cast<float>(dragon.myFighter.attack * factors);
}

Node* createFight(BattleType type) {
    if (TagManager::getFightDragonType(static_cast<int>(type))) return FightDragon::create();
    if (type == BattleType::Campaign2) return FightDragon_Auto_3::create();
    const bool withSkills = type == BattleType::Campaign ||
                            (type == BattleType::FightChallenge && GameApplication::getUserDomain() != "A");
    if (withSkills) return FightDragon_Auto_2::create();
    return FightDragon_Auto::create();
}

// False for wave fights, where all dragons are attacked equally, and for manual fights, where one dragon
// fights at a time.
bool hasFrontRow(BattleType mode) {
    return mode != BattleType::Campaign2 && !TagManager::getFightDragonType(static_cast<int>(mode));
}

// Uses Opening::stay, because the first campaign's map would otherwise open this panel again while a goal
// asks for a battle.
void reopenScreenOf(BattleType type) {
    if (type == BattleType::Campaign && !TagManager::isStartBattleFromVRNMap())
        showOnHud(MapDesign::create(MapDesign::Opening::stay), PanelZ::hub);
    else if (type != BattleType::Campaign2)
        openScreenOfMode(type);
}

Node* createBody(const ProductData& dragon) {
    const int age = DragonPictures::productAgeLevel(dragon.myProduct);
    ProductBody* body = ProductBody::create(dragon.productInfo.productid, age, false);
    const float scale = figureScales.at(age);
    body->setScale(-scale, scale);  // faces the opponents
    body->startNewAnimation(DragonSequence::standing);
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
        pictureForDesign(mode == BattleType::Campaign2 ? fightFightDragon3Path + bar : storePath + bar, bar));
    loadCrossButton(pictureForDesign(crossPicture, "btn-cross-normal.png"));
    pulse(*crossButton);
    loadBarTitle("Choose Your Team");
    const Size room{panelSize.width, panelSize.height - sizeInParent(*topBar).height};
    const float height =
        std::clamp(sheetWidth * room.height / room.width, sheetHeight.shortest, sheetHeight.longest);
    growth = (height - sheetHeight.shortest) / (sheetHeight.longest - sheetHeight.shortest);
    sheet = &DesignCanvas::fitInto(*this, {sheetWidth, height}, room);
}

void NewChooseTeam::loadAllData() {
    dragons = ChosenTeam::loadFighterInfo(byLevel);
    team.emplace(mode);
    if (mode == BattleType::FightChallenge) loadRequirements();
    if (!fightFollows) return;
    if (mode == BattleType::Tower) TowerOblivion::loadBattleData();
    if (mode == BattleType::FightChallenge) Challenge9FightManager::sharedManager()->loadBattleData();
    const ProductData::List opponents = ProductData::getOpponentFighterList();
    for (const auto& dragon : dragons) strengths.push_back(strengthAgainst(opponents, *dragon));
}

void NewChooseTeam::loadRequirements() {
    // The list begins with the strongest dragons that may join.
    const auto refused = std::ranges::stable_partition(dragons, mayJoinChallenge);
    if (dragons.size() - refused.size() < ChosenTeam::minToFight) showRequirementsAlert(nullptr);
    addButton(*this,
              {.name = "requirements",
               .picture = storeProductUpdatePath + "btn-info.png",
               .at = Vec2{panelSize.width, panelSize.height} - infoInset * deviceScale()},
              [] { showRequirementsAlert(nullptr); });
}

void NewChooseTeam::showFighterSeriel() {
    const auto mapData = MapData::current(mode == BattleType::Campaign2 ? mode : BattleType::Campaign, false);
    const DBBattleInfo battle =
        mapData && mapData->battleInfo ? *mapData->battleInfo : DBBattleInfo::create();
    DesignCanvas& frame = DesignCanvas::within(*sheet, fromTop(stageDrop.at(growth)));
    frame.setScale(stageScale.at(growth));
    Sprite* rim = Sprite::create(storeChooseTeamPath + "choose-team-fighter-bg-frame.png");
    frame.add(createStageView(toInt(battle.stage),
                              {rim->size().width - 2 * stageRim, rim->size().height - 2 * stageRim},
                              stageShownFrom),
              {});
    frame.add(rim, {});

    for (int slot = 0; slot < static_cast<int>(team->places().size()); ++slot) {
        const int column = slot / slotsInColumn, row = slot % slotsInColumn;
        const Vec2 place =
            firstSlot + columnStep * static_cast<float>(column) + rowStep * static_cast<float>(row);
        pedestals.emplace_back(frame.picture(storeChooseTeamPath + usualPedestal, {place + pedestalOffset}));
        teamSlots.emplace_back(frame.add(ChooseTeamSlot::create(createBody), place, 1 + row));
    }
    if (hasFrontRow(mode)) {
        frontRowLabel = frame.text("Front row", frontRowText);
        frontRowLabel->setZ(slotsInColumn + 1);
    }

    DesignCanvas& name = DesignCanvas::within(*sheet, fromTop(nameDrop.at(growth)), 1);
    name.picture(storeChooseTeamPath + "battle-name.png");
    name.text(nameOfFight(mode, battle), battleName);
}

Vec2 NewChooseTeam::fromTop(float drop) const {
    return {sheetWidth / 2, sheetHeight.at(growth) - drop};
}

void NewChooseTeam::loadOwnedList() {
    ChooseTeamSlot::showTeam(teamSlots, *team);
    if (frontRowLabel) markFrontRow();
}

// The label is below the column of the first dragon in front.
void NewChooseTeam::markFrontRow() {
    const std::vector<size_t> front = team->frontRow();
    for (size_t place = 0; place < pedestals.size(); ++place)
        pedestals[place]->setPicture(storeChooseTeamPath + (std::ranges::count(front, place) > 0
                                                                ? "my-team-slot-front.png"
                                                                : usualPedestal));
    frontRowLabel->setX(pedestals[front.front()]->x());
}

void NewChooseTeam::loadTableView() {
    const float scale = listScale.at(growth);
    DesignCanvas& list = DesignCanvas::within(*sheet, fromTop(listDrop.at(growth)));
    const std::string picture = "my-team-all-cards-back.png";
    Sprite* plate = list.add(Sprite::create(pictureForDesign(storeChooseTeamPath + picture, picture)), {});
    plate->setSize({plate->size().width, plate->size().height * scale});

    const bool isTower = mode == BattleType::Tower;
    Label* caption = createLabel(isTower ? "Select powerful Dragons" : "List of all Dragons", captionSize);
    if (isTower) caption->setTextColor(towerCaptionColor);
    addLabelOutline(sheet->add(caption, fromTop(captionDrop.at(growth))));
    sheet->add(createPlate(imagesInAppPath + "inapp-reward-info-bar.png",
                           {caption->textArea().width + captionMargin, captionPlateHeight}),
               caption->position(), -1);

    // The cards grow with the window; the list's width stays the same.
    const Size view{listView.width / scale, listView.height};
    table = list.add(TableView::create(this, view), view.middle() * -scale);
    table->setScale(scale);
    table->setDirection(ScrollView::Direction::horizontal);
    table->reload();

    if (table->minimumOffset().x >= 0) return;  // all cards are visible
    const auto addArrow = [&](const std::string& name, float x, float step) {
        return list.button(
            {.name = name, .picture = storeChooseTeamPath + name + ".png", .at = {x, 0}, .scale = scale},
            [this, step] { table->moveOffset(table->limited(table->offset() + Vec2{step, 0})); });
    };
    const float arrowX = plate->size().width / 2 - arrowInset;
    leftArrow = addArrow("left-arrow", -arrowX, arrowStep);
    rightArrow = addArrow("right-arrow", arrowX, -arrowStep);
}

// At least as many as fill the visible width. Places without a dragon stay free.
int NewChooseTeam::columns() const {
    const int visibleColumns = static_cast<int>(listView.width / (cellSize.width * listScale.at(growth)));
    return std::max(visibleColumns, (static_cast<int>(dragons.size()) + rows - 1) / rows);
}

Size NewChooseTeam::cellSizeForTable(TableView*) {
    return cellSize;
}

// The dragons fill one column after the other, so that the highest levels are visible first.
TableViewCell* NewChooseTeam::tableCellAtIndex(TableView*, std::ptrdiff_t column) {
    TableViewCell* cell = TeamCard::emptyCell(*table);
    for (int row = 0; row < rows; ++row) {
        const int index = static_cast<int>(column) * rows + row;
        const Vec2 place{cellSize.width / 2, cellSize.height * rowHeights[row]};
        if (index >= std::ssize(dragons)) {
            fitWidth(*cell->add(makeFreeCardPlace(), place), freePlaceWidth);
            continue;
        }
        const TeamCard card{*dragons[index], *team, index, [this, index] { buttonCallBack(index); }};
        Node* button = card.addTo(*cell, place, cardWidth);
        if (index == cardToTap()) letPress(*addPointingHand(*cell, place + handOnCard), button);
    }
    return cell;
}

void NewChooseTeam::buttonCallBack(int index) {
    const ProductData::Pointer& dragon = dragons[index];
    if (fullTeamNotice) fullTeamNotice->removeFromParent();
    if (team->has(*dragon))
        team->remove(dragon);
    else if (mode == BattleType::FightChallenge && !mayJoinChallenge(dragon))
        return showRequirementsAlert(dragon);
    else if (team->isFull())
        fullTeamNotice = RisingNotice::show(
            this, "Your team is full. Tap a ticked Dragon in the list to take it out.", fullTeamLook);
    else
        team->add(dragon);
    loadOwnedList();
    // Updates all cards, because the hand may have moved to another one.
    for (int column = 0; column < columns(); ++column) table->reloadCell(column);
}

void NewChooseTeam::loadMainButton() {
    const Vec2 place = fromTop(buttonDrop.at(growth));
    ImageItem* button = addButton(*sheet,
                                  {.name = fightFollows ? "fight" : "ok",
                                   .picture = buttonPath + "btn-rect-cir-green-nor.png",
                                   .title = fightFollows ? "Fight" : "OK",
                                   .titleSize = buttonTitleSize,
                                   .at = place - Vec2{0, sheetHeight.shortest / 2},
                                   .scale = buttonScale.at(growth)},
                                  [this] { fightFollows ? fightCallBack() : crossCallBack(nullptr); });
    button->run(moveTo(buttonArrivalSeconds, place));
    mainButton = button;
    if (const int card = cardToTap(); card >= 0 && sideOf(card) != 0) table->scrollToCell(card / rows);
    schedule("showHand", [this](float) { showHand(); }, handSeconds);
    if (fightFollows && !ownsTeam())
        addPointingHand(*crossButton, {crossButton->size().width, crossButton->size().height / 2});
}

bool NewChooseTeam::ownsTeam() const {
    return dragons.size() >= ChosenTeam::minToFight;
}

bool NewChooseTeam::isGuided() const {
    return fightFollows &&
           (Settings::getInt(guidedBattleKey) <= lastBattleWithHand || isRequestedByGoal(mode));
}

int NewChooseTeam::cardToTap() const {
    if (!fightFollows) return -1;
    int weakest = -1, strongest = -1;  // of the team, and of those that may join it
    for (int card = 0; card < std::ssize(dragons); ++card) {
        if (team->has(*dragons[card])) {
            if (weakest < 0 || strengths[card] < strengths[weakest]) weakest = card;
        } else if (mode != BattleType::FightChallenge || mayJoinChallenge(dragons[card])) {
            if (strongest < 0 || strengths[card] > strengths[strongest]) strongest = card;
        }
    }
    if (strongest < 0 || !team->isFull()) return strongest;
    return strengths[strongest] > clearlyStronger * strengths[weakest] ? weakest : -1;
}

// The list isn't scrolled automatically, because the player's next tap could then hit another card.
void NewChooseTeam::showHand() {
    const int card = cardToTap();
    const Node* target = nullptr;
    if (card < 0 && isGuided() && team->canFight()) target = mainButton.get();
    if (card >= 0 && sideOf(card) != 0) target = (sideOf(card) < 0 ? leftArrow : rightArrow).get();
    for (const auto& button : {mainButton, leftArrow, rightArrow}) {
        Node* hand = button ? button->childByName("Arrow") : nullptr;
        if (hand && button.get() != target) hand->removeFromParent();
        if (hand || !button || button.get() != target) continue;
        if (target == mainButton.get())
            addPointingHand(*button, {button->size().width, button->middle().y});
        else  // above an arrow, because there is no room beside it
            addPointingHand(*button, {target == leftArrow.get() ? button->middle().x : 0,
                                      button->size().height + handRise})
                ->setRotation(0);
    }
}

int NewChooseTeam::sideOf(int card) const {
    const float hand =
        table->offset().x + cellSize.width * (static_cast<float>(card / rows) + 0.5f) + handOnCard.x;
    return hand < 0 ? -1 : hand + visibleHand > table->size().width ? 1 : 0;
}

void NewChooseTeam::fightCallBack() {
    if (isClosed() || !team->checkCanFight()) return;
    if (Settings::getInt(guidedBattleKey) <= lastGuidedBattle)
        Settings::setInt(guidedBattleKey, application->battleId);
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
    if (fightFollows && ownsTeam()) reopenScreenOf(application->battleType);
    application->battleType = BattleType::Campaign;
}
