#include "game/campaign/EnemyInfoPanel.h"

#include <map>
#include <set>

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/MapData.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/DragonPictures.h"

namespace {

// In the points of the frame.
constexpr Size sheetSize{700, 760};
constexpr float enemiesY = 500, rewardsY = 275, buttonY = 115, buttonScale = 1.3f, buttonTitleSize = 38;
constexpr float captionSize = 36, captionGap = 28;
constexpr Color3B captionColor{242, 197, 40};
constexpr size_t mostEnemies = 5;
constexpr float enemyDistance = 112, enemyScale = 1.1f, iconWidth = 74, levelSize = 22, starWidth = 16,
                starGap = 2;
constexpr float rewardDistance = 130, amountSize = 26, rewardRise = 16, amountDrop = 14;

Node* getEnemyInfoNode(const ProductData& enemy) {
    const int level = enemy.myFighter.fighter_level;
    Sprite* card =
        Sprite::create(storeEnemyInfoPath + "element-" + std::to_string(enemy.productInfo.element) + ".png");
    card->setScale(enemyScale);
    Sprite* icon = card->add(Sprite::create(DragonPictures::productIcon(enemy.productInfo.productid, level)),
                             card->middle());
    icon->setName("Icon");
    icon->setFlippedX(true);
    fitWidth(*icon, iconWidth);
    Label* number = PanelTexts::createLabel(std::to_string(level), levelSize);
    PanelTexts::addLabelOutline(
        card->add(number, {card->middle().x, card->size().height - levelSize / 4}, 1));
    Node* stars = DragonCards::loadProductStar(enemy.productInfo, starWidth, starGap);
    card->add(stars, {card->middle().x - stars->size().width / 2, -starWidth / 4}, 1);
    return card;
}

// Of the first few opponents; those that are alike share a card.
std::vector<Node*> enemyCards() {
    ProductData::List enemies = ProductData::getOpponentFighterList();
    if (enemies.size() > mostEnemies) enemies.resize(mostEnemies);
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

std::vector<Node*> rewardItems(const std::string& reward) {
    std::vector<Node*> items;
    for (const auto& [resource, amount] : RewardData::resourceReward(reward)) {
        const bool isForAVideo = resource == ResourceId::bucks && TagManager::getIsWarEndRewardEnabled();
        if (amount > 0 && !isForAVideo) items.push_back(rewardResource(resource, amount));
    }
    return items;
}

Node* addBox(Node& frame, const char* picture, std::string_view caption, float y) {
    Sprite* box = frame.add(Sprite::create(storeEnemyInfoPath + picture), {frame.middle().x, y});
    Label* label = box->add(PanelTexts::createLabel(caption, captionSize),
                            {box->middle().x, box->size().height + captionGap});
    label->setTextColor(captionColor);
    PanelTexts::addLabelOutline(label);
    return box;
}

void addInRow(Node& box, const std::vector<Node*>& items, float distance, float rise) {
    Vec2 place = box.middle() + Vec2{-distance * (static_cast<float>(items.size()) - 1) / 2, rise};
    for (Node* item : items) {
        box.add(item, place);
        place.x += distance;
    }
}

}  // namespace

bool EnemyInfoPanel::init() {
    if (!initWithTouch()) return false;
    setName("EnemyInfoPanel");
    const auto record = MapData::getMapDataForCampaign2(false);
    const DBBattleInfo battle = record && record->battleInfo ? *record->battleInfo : DBBattleInfo::create();
    loadBackground(storeEnemyInfoPath + "bg.png");
    loadTopBar(fightFightDragon3Path + "bg-store-panel-large-top.png");
    loadCrossButton();
    loadBarTitle(localized("Battle %@", battle.number()));
    loadContents(battle.reward);
    return true;
}

void EnemyInfoPanel::loadContents(const std::string& reward) {
    DesignCanvas& sheet = DesignCanvas::fitInto(
        *this, sheetSize, {panelSize.width, panelSize.height - shownSize(*topBar).height});
    Sprite* frame = sheet.add(Sprite::create(storeEnemyInfoPath + "frame.png"), sheet.middle());
    addInRow(*addBox(*frame, "inner-frame-1.png", "Enemies", enemiesY), enemyCards(), enemyDistance, 0);
    addInRow(*addBox(*frame, "inner-frame-2.png", "Rewards", rewardsY), rewardItems(reward), rewardDistance,
             rewardRise);
    addButton(*frame,
              {.name = "start",
               .picture = buttonPath + "btn-rect-cir-green-nor.png",
               .title = "Start",
               .titleSize = buttonTitleSize,
               .at = {frame->middle().x, buttonY},
               .scale = buttonScale},
              [this] { startButtonCallback(); });
}

void EnemyInfoPanel::startButtonCallback() {
    playSound("Fight/my-team");
    NewChooseTeam::openForFight(application->battleType);
    close();
    playSound("Fight3/fight-button-map");
}
