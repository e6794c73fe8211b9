#include "game/minigames/frame/JumpChestPopUp.h"

#include "engine/action/Action.h"
#include "engine/sound/Sound.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/RewardBar.h"

namespace {

// The names under which each caller's chest is reported; empty ones are not sent.
struct Reports {
    const char *source, *opened, *freeOpen, *videoAsked, *videoShown;
};
constexpr Reports reports[] = {
    {"BJGOBestReward", "", "", "gaeBJGOBestReward_AdsWatchClicked", "gaeBJGOBestReward_AdsWatched"},
    {"ChestPopUp_Battle", "ChestPopUp_Battle", "ChestPopUp_FreeOpen_Battle",
     "ChestPopUp_Battle_AdsWatchClicked", "ChestPopUp_Battle_AdsWatched"},
    {"ChestPopUp_Minigame", "ChestPopUp_Minigame", "ChestPopUp_FreeOpen_Minigame",
     "ChestPopUp_Minigame_AdsWatchClicked", "ChestPopUp_Minigame_AdsWatched"}};

// Heights count from the middle of the screen.
constexpr float windowScale = 0.96f, boxDistance = 180, boxScale = 0.95f;
constexpr float grandBoxRise = -68, plainBoxRise = -25, grandBarRise = 98, plainBarRise = 100;
constexpr float grandFootRise = -300, plainFootRise = -270;
constexpr float openingSeconds = 0.5f, waveStep = 0.08f;
constexpr uint8_t dimOpacity = 204;
constexpr int openingFeel = 3;

const Reports& reportsOf(JumpChestPopUp::CallFrom from) {
    return reports[static_cast<int>(from) - 1];
}

void send(const std::string& event) {
    if (!event.empty()) PLOMFirebaseManager::sendAnalyticsEvent(event);
}

Label* outlined(std::string_view text, float size) {
    Label* label = PanelTexts::createLabel(text, size);
    PanelTexts::addLabelOutline(label);
    return label;
}

Label* blinking(std::string_view text, float size) {
    Label* label = outlined(text, scaled(size));
    label->run(forever(sequence(fadeTo(0.5f, 128), fadeTo(0.5f, 255))));
    return label;
}

void addTurningGlow(Node& parent, std::string_view picture, Vec2 place, int z) {
    parent.add(Sprite::create(imagesMinigameBallJumpPath + picture), place, z)
        ->run(forever(rotateBy(5, 360)));
}

void addBestPrize(Node& plate, Vec2 place) {
    fitWidth(*plate.add(Sprite::create(ResourceChip::pictureOf(ResourceId::bucks)), place - Vec2{22, 0}), 36);
    plate.add(outlined(std::to_string(ChestPrize::bestGems), 26), place + Vec2{18, 0});
}

}  // namespace

void JumpChestPopUp::loadJumpChestPopUp(Delegate<JumpChestPopUpDelegate> delegate, CallFrom from, int score) {
    JumpChestPopUp* chest = create(from, score);
    if (!chest) return;
    chest->delegate = std::move(delegate);
    showOnHud(chest, hudZ);
    send(reportsOf(from).opened);
}

bool JumpChestPopUp::init(CallFrom from, int score) {
    if (!initWithSmallWindow()) return false;
    setName("JumpChestPopUp");
    callFrom = from;
    isGrand = TagManager::getChestPopupType() == 1;
    const int level = PlayerState::currentUser->level;
    prizes =
        from == CallFrom::ballJump ? ChestPrize::drawForBallGame(level, score) : ChestPrize::drawUsual(level);
    loadWindow();
    isGrand ? loadBoxRewardVariant() : loadBoxReward();
    tapToOpenLabel = add(blinking("TAP TO OPEN", 30),
                         panelSize.middle() + scaled(0, isGrand ? grandFootRise : plainFootRise), 3);
    loadAllItems();
    for (int resource : {ResourceId::coins, ResourceId::foods, ResourceId::bucks})
        bars.emplace_back(RewardBar::addTo(*this, resource, static_cast<int>(bars.size())));
    return true;
}

std::string JumpChestPopUp::mainPicture(std::string_view name) const {
    return (isGrand ? imagesMinigameBallJumpChestPath : imagesMinigameBallJumpPath) + name;
}

void JumpChestPopUp::loadWindow() {
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSmallBackground(mainPicture("jump-chest-popup.png"));
    background->setScale(scaled(windowScale));
    loadCrossButton();
    loadTitle(isGrand ? "GRAND PRIZE!" : "REWARDS!");
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get());
    if (isGrand)
        add(Sprite::create(mainPicture("title-back.png")), titleLabel->position() - scaled(0, 8), 1)
            ->setScale(deviceScale());
}

void JumpChestPopUp::loadBoxReward() {
    Sprite* bar = add(Sprite::create(mainPicture("jump-box-reward-bar.png")),
                      panelSize.middle() + scaled(0, plainBarRise), 1);
    bar->setScale(deviceScale());
    const Vec2 prizePlace{bar->size().width - 60, bar->middle().y};
    addTurningGlow(*bar, "jump-box-reward-bar-glow.png", prizePlace, -1);
    bar->add(outlined("Best Prize", 24), bar->middle() - Vec2{45, 0})->shrinkToFit({190, 0});
    addBestPrize(*bar, prizePlace);
}

void JumpChestPopUp::loadBoxRewardVariant() {
    Sprite* bar = add(Sprite::create(mainPicture("jump-box-reward-bar.png")),
                      panelSize.middle() + scaled(0, grandBarRise), 1);
    bar->setScale(scaled(0.85f));
    bar->add(Sprite::create(mainPicture("best-reward-img.png")), bar->middle() + Vec2{0, 30});
    Sprite* plate = bar->add(Sprite::create(mainPicture("amount-bar.png")), {bar->middle().x, 20});
    addBestPrize(*plate, plate->middle());
}

Vec2 JumpChestPopUp::getItemPosition(int box) const {
    return panelSize.middle() +
           scaled(static_cast<float>(1 - box) * boxDistance, isGrand ? grandBoxRise : plainBoxRise);
}

void JumpChestPopUp::loadAllItems() {
    if (boxContainer) boxContainer->removeFromParent();
    boxContainer = add(Node::create(), {}, 1);
    for (int box = 0; box < boxCount; ++box) {
        Node* slot = addButton(*boxContainer,
                               {.name = "box-" + std::to_string(box),
                                .picture = imagesMinigameBallJumpPath + "jump-box-slot.png",
                                .at = getItemPosition(box),
                                .scale = scaled(boxScale)},
                               [this, box] { itemsCallback(box); });
        if (!isGrand) addTurningGlow(*slot, "jump-chest-box-glow.png", slot->middle(), 0);
        boxes[box] ? loadOpenBox(*slot, *boxes[box]) : loadClosedBox(*slot, box);
    }
    if (paid.size() < prizes.size()) return;
    LabelItem* ok = LabelItem::create(blinking("OK", 48), [this](MenuItem*) { close(); });
    ok->setName("ok");
    add(Menu::create({ok}), tapToOpenLabel->position(), 3);
}

void JumpChestPopUp::loadClosedBox(Node& slot, int box) {
    if (isGrand) slot.add(Sprite::create(mainPicture("cell.png")), slot.middle() - Vec2{0, 20}, -1);
    lockIcons[box] =
        slot.add(Sprite::create(mainPicture("jump-box-locked-icon.png")), slot.middle() + Vec2{0, 10});
    lockIcons[box]->run(sequence(delay(waveStep * static_cast<float>(box + 1)),
                                 forever(sequence(scaleTo(0.4f, 1.1f), scaleTo(0.4f, 1), delay(2)))));
    const Vec2 below{slot.middle().x, -22};
    if (paid.empty()) {
        slot.add(outlined("FREE", 28), below)->shrinkToFit({slot.size().width, 0});
        return;
    }
    MenuAdsLoading::Look look;
    if (isGrand) {
        look.picture = mainPicture("btn-ads-open-normal.png");
        look.loadingPicture = mainPicture("btn-ads-open-disable.png");
        look.icon = mainPicture("icon-ads-play.png");
    }
    MenuAdsLoading* video = RewardedVideo::createButton(
        "OPEN", [this, box] { itemsCallback(box); }, look);
    video->setName("open-" + std::to_string(box));
    slot.add(Menu::create({video}), below, 1);
}

void JumpChestPopUp::loadOpenBox(Node& slot, const ChestPrize& prize) {
    fitWidth(*slot.add(Sprite::create(pictureOf(prize.resourceId)), slot.middle() + Vec2{0, 22}), 96);
    slot.add(outlined(getStringFromValue(prize.amount), 40), slot.middle() - Vec2{0, 45});
    slot.add(Sprite::create(imagesMinigameBallJumpPath + "jump-box-open-marked.png"), {slot.middle().x, -22},
             1);
}

void JumpChestPopUp::itemsCallback(int box) {
    if (boxes[box] || !inputEnabled) return;
    Sound::playEffect(imagesMinigamePuzzleGamePath + "tap-reward.mp3");
    if (!paid.empty()) return watchAds(box);
    send(reportsOf(callFrom).freeOpen);
    itemsClaimed(box);
}

void JumpChestPopUp::watchAds(int box) {
    const Reports& names = reportsOf(callFrom);
    send(names.videoAsked);
    RewardedVideo::show(this, {.source = names.source, .event = names.videoShown}, [this, box] {
        Sound::playEffect(imagesMinigamePuzzleGamePath + "tap-reward.mp3");
        itemsClaimed(box);
    });
}

void JumpChestPopUp::itemsClaimed(int box) {
    if (boxes[box]) return;
    const ChestPrize& prize = prizes[paid.size()];
    if (!Trade::grant(prize.resourceId, prize.amount)) return;
    boxes[box] = paid.emplace_back(prize);
    report(prize);
    showOpening(box);
}

void JumpChestPopUp::report(const ChestPrize& prize) const {
    if (callFrom != CallFrom::ballJump) return;
    send("gaeBJGOBestReward_ItemClicked");
    if (prize.resourceId != ResourceId::bucks) return;
    if (prize.amount == ChestPrize::bestGems) send("gaeBJGOBestReward_BestItemClicked");
    Resources::sharedManager()->addResourceEvent("BJGOBestReward", "0", ResourceId::bucks, prize.amount);
}

void JumpChestPopUp::showOpening(int box) {
    FeedbackHelper::giveHapticFeedback(openingFeel);
    inputEnabled = false;
    Sprite& icon = *lockIcons[box];
    icon.setPicture((TagManager::getBallJumpChestPopUpType() == 1 ? imagesMinigameBallJumpChestPath
                                                                  : imagesMinigameBallJumpPath) +
                    "jump-box-open-box-icon.png");
    Sound::playEffect(imagesMinigamePuzzleGamePath + "box-open.mp3");
    icon.add(Sprite::create(imagesMinigamePuzzleGamePath + "star-blust.png"), icon.middle())
        ->run(together(scaleTo(3, 0.3f), sequence(fadeOut(0.4f), removeSelf())));
    run(sequence(delay(openingSeconds), call([this, box] {
                     loadAllItems();
                     playSound("boxOpen.mp3");
                     bars[boxes[box]->resourceId - ResourceId::coins]->receive(getItemPosition(box));
                     inputEnabled = true;
                     tapToOpenLabel->setVisible(false);
                 })));
}

void JumpChestPopUp::onClose() {
    if (const auto receiver = delegate.hold()) receiver->JumpChestPopUpDelegateCallBack(paid);
}
