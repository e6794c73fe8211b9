#include "game/campaign/EnemyInfoPanel.h"

#include <algorithm>
#include <map>
#include <set>

#include "engine/draw/Textures.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/data/MapData.h"
#include "game/data/Resources.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonPictures.h"

namespace {

// Sizes in points of the board. In tall windows the board is higher; its two strips, with the enemies and the
// rewards, share the additional height.
constexpr Size minSheet{700, 760};
constexpr float boardMargin = 40, lowerMargin = 50, largestBoard = 960,
                boardShare = 0.67f;  // share of a tall window's height
constexpr float stripWidth = 580, enemiesHeight = 170, rewardsHeight = 130, enemiesShare = 0.75f;
constexpr float enemiesDrop = 135, stripGap = 76, buttonY = 115, buttonScale = 1.3f, buttonTitleSize = 38;
constexpr float captionSize = 36, captionGap = 28;
constexpr Color3B captionColor{242, 197, 40};
constexpr size_t maxEnemies = 5, maxInOneRow = 3;
constexpr float iconWidth = 74, starWidth = 16, starGap = 2;
constexpr Vec2 levelInset{16, 11};
constexpr Size enemyRoom{102, 116}, rewardRoom{130, 122};  // including gaps
constexpr float twoRowsHeight = 2 * 1.1f * enemyRoom.height, largestItem = 1.7f;
constexpr float amountSize = 26, rewardRise = 14, amountDrop = 14;

Node* getEnemyInfoNode(const ProductData& enemy) {
    const int level = enemy.myFighter.fighter_level;
    Sprite* card =
        Sprite::create(storeEnemyInfoPath + "element-" + std::to_string(enemy.productInfo.element) + ".png");
    Sprite* icon = card->add(Sprite::create(DragonPictures::productIcon(enemy.productInfo.productid, level)),
                             card->middle());
    icon->setName("Icon");
    icon->setFlippedX(true);
    fitWidth(*icon, iconWidth);
    card->add(DragonCards::loadLevelPlate(std::to_string(level)),
              Vec2{card->size().width, card->size().height} - levelInset, 1);
    Node* stars = DragonCards::loadProductStar(enemy.productInfo, starWidth, starGap);
    card->add(stars, {card->middle().x - stars->size().width / 2, -starWidth / 4}, 1);
    return card;
}

// The first opponents; identical ones share a card.
std::vector<Node*> enemyCards() {
    ProductData::List enemies = ProductData::getOpponentFighterList();
    if (enemies.size() > maxEnemies) enemies.resize(maxEnemies);
    std::set<std::pair<int, int>> shown;
    std::vector<Node*> cards;
    for (const ProductData::Pointer& enemy : enemies)
        if (shown.emplace(enemy->productInfo.productid, enemy->myFighter.fighter_level).second)
            cards.push_back(getEnemyInfoNode(*enemy));
    return cards;
}

Node* rewardResource(int resource, int amount) {
    static const std::map<int, const char*> pictures = {{ResourceId::coins, "coin.png"},
                                                        {ResourceId::foods, "food.png"},
                                                        {ResourceId::bucks, "gem.png"},
                                                        {ResourceId::evolutionMaterial, "evo-material.png"},
                                                        {ResourceId::experience, "xp.png"}};
    Sprite* picture = Sprite::create(pictures.contains(resource) ? storeEnemyInfoPath + pictures.at(resource)
                                                                 : fightWinLoosePath + "bg-win-resource.png");
    picture->add(Sprite::create(storeEnemyInfoPath + "backlight.png"), picture->middle(), -1);
    picture->add(PanelTexts::createLabel(NumberTexts::getStringFromValue(amount), amountSize),
                 {picture->middle().x, -amountDrop});
    return picture;
}

std::vector<Node*> rewardItems(const ResourceList& reward) {
    std::vector<Node*> items;
    for (const auto& [resource, amount] : reward) {
        const bool isPaidForVideo = resource == ResourceId::bucks && TagManager::getIsWarEndRewardEnabled();
        if (amount > 0 && !isPaidForVideo) items.push_back(rewardResource(resource, amount));
    }
    return items;
}

// A shorter board omits the middle of its picture.
Node* createBoard(float height) {
    const std::string file = storeEnemyInfoPath + "frame.png";
    const Size whole = Textures::load(file)->size();
    const float half = height / 2;
    Node* board = Node::create();
    board->setSize({whole.width, height});
    board->setAnchor(0.5f, 0.5f);
    board->add(Sprite::create(file, {0, 0, whole.width, half}), {whole.width / 2, half * 1.5f});
    board->add(Sprite::create(file, {0, whole.height - half, whole.width, half}),
               {whole.width / 2, half / 2});
    return board;
}

Sprite* addStrip(Node& board, const char* picture, std::string_view caption, float height, float top) {
    Sprite* strip =
        board.add(Sprite::create(storeEnemyInfoPath + picture), {board.middle().x, top - height / 2});
    strip->setSize({stripWidth, height});
    Label* label =
        board.add(PanelTexts::createLabel(caption, captionSize), {board.middle().x, top + captionGap});
    label->setTextColor(captionColor);
    PanelTexts::addLabelOutline(label);
    return strip;
}

// Makes the items as large as the strip allows; `room` is the space for each.
void addInRows(Node& strip, const std::vector<Node*>& items, size_t rows, Size room, float rise) {
    const size_t inRow = (items.size() + rows - 1) / rows;
    const Size size = strip.size();
    const float scale = std::min({largestItem, size.height / (static_cast<float>(rows) * room.height),
                                  size.width / (static_cast<float>(inRow) * room.width)});
    for (size_t i = 0; i < items.size(); ++i) {
        const size_t row = i / inRow, count = std::min(inRow, items.size() - row * inRow);
        const Vec2 step{static_cast<float>(i % inRow) - static_cast<float>(count - 1) / 2,
                        static_cast<float>(rows - 1) / 2 - static_cast<float>(row)};
        items[i]->setScale(scale);
        strip.add(items[i], strip.middle() + Vec2{step.x * room.width, step.y * room.height + rise} * scale);
    }
}

}  // namespace

bool EnemyInfoPanel::init() {
    if (!initWithTouch()) return false;
    setName("EnemyInfoPanel");
    const auto mapData = MapData::getMapDataForCampaign2(false);
    const DBBattleInfo battle =
        mapData && mapData->battleInfo ? *mapData->battleInfo : DBBattleInfo::create();
    loadBackground(storeEnemyInfoPath + "bg.png");
    loadTopBar(fightFightDragon3Path + "bg-store-panel-large-top.png");
    loadCrossButton();
    loadBarTitle(localized("Battle %@", battle.number()));
    loadContents(battle.reward);
    return true;
}

void EnemyInfoPanel::loadContents(const std::string& reward) {
    const Size room{panelSize.width, panelSize.height - sizeInParent(*topBar).height};
    const float minHeight = minSheet.height - boardMargin,
                height = std::clamp(room.height / room.width * minSheet.width * boardShare, minHeight,
                                    largestBoard),
                extraHeight = height - minHeight, enemiesTop = height - enemiesDrop,
                enemyStripHeight = enemiesHeight + enemiesShare * extraHeight;
    DesignCanvas& sheet = DesignCanvas::fitInto(*this, {minSheet.width, height + boardMargin}, room);
    // Moves the board down, so that more of the map above it is visible.
    const float shiftDown = room.height / sheet.scaleY() / 2 - sheet.middle().y - lowerMargin;
    Node* board = sheet.add(createBoard(height), sheet.middle() - Vec2{0, std::max(0.f, shiftDown)});
    const auto enemies = enemyCards();
    addInRows(*addStrip(*board, "inner-frame-1.png", "Enemies", enemyStripHeight, enemiesTop), enemies,
              enemies.size() > maxInOneRow && enemyStripHeight > twoRowsHeight ? 2 : 1, enemyRoom, 0);
    addInRows(
        *addStrip(*board, "inner-frame-2.png", "Rewards", rewardsHeight + (1 - enemiesShare) * extraHeight,
                  enemiesTop - enemyStripHeight - stripGap),
        rewardItems(reward), 1, rewardRoom, rewardRise);
    addButton(*board,
              {.name = "start",
               .picture = buttonPath + "btn-rect-cir-green-nor.png",
               .title = "Start",
               .titleSize = buttonTitleSize,
               .at = {board->middle().x, buttonY},
               .scale = buttonScale},
              [this] { startButtonCallback(); });
}

void EnemyInfoPanel::startButtonCallback() {
    playSound("Fight/my-team");
    NewChooseTeam::openForFight(application->battleType);
    close();
    playSound("Fight3/fight-button-map");
}
