#include "game/campaign/JumpChestPopUp.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/Resources.h"
#include "game/ui/RewardBar.h"

namespace {

// Heights are relative to the middle of the screen.
constexpr float frameScale = 0.96f;
constexpr float grandBoxRise = -68, plainBoxRise = -25, grandBarRise = 98, plainBarRise = 100;
constexpr float grandHintRise = 16, plainHintRise = -270;
constexpr uint8_t dimOpacity = 204;

Label* createBlinkingLabel(std::string_view text, float size) {
    Label* label = PanelTexts::createLabel(text, scaled(size));
    PanelTexts::addLabelOutline(label);
    label->run(forever(sequence(fadeTo(0.5f, 128), fadeTo(0.5f, 255))));
    return label;
}

}  // namespace

void JumpChestPopUp::loadJumpChestPopUp(Delegate<JumpChestPopUpDelegate> delegate, CallFrom from, int score) {
    JumpChestPopUp* chest = create(from, score);
    if (!chest) return;
    chest->delegate = std::move(delegate);
    showOnHud(chest, hudZ);
    if (from == CallFrom::battle) PLOMFirebaseManager::sendAnalyticsEvent("ChestPopUp_Battle");
    if (from == CallFrom::minigame) PLOMFirebaseManager::sendAnalyticsEvent("ChestPopUp_Minigame");
}

bool JumpChestPopUp::init(CallFrom from, int score) {
    if (!initWithSmallWindow()) return false;
    setName("JumpChestPopUp");
    isGrand = TagManager::getChestPopupType() == 1;
    loadWindow();
    loadBoxReward();
    tapToOpenLabel = add(createBlinkingLabel("TAP TO OPEN", 30),
                         panelSize.middle() + scaled(0, isGrand ? grandHintRise : plainHintRise), 3);
    boxes = add(ChestBoxRow::create(from, score, boxLook(),
                                    [this](const ChestPrize& prize, Vec2 world) { boxOpened(prize, world); }),
                panelSize.middle() + scaled(0, isGrand ? grandBoxRise : plainBoxRise), 1);
    boxes->setScale(deviceScale());
    for (int resource : {ResourceId::coins, ResourceId::foods, ResourceId::bucks})
        bars.emplace_back(RewardBar::addTo(*this, resource, static_cast<int>(bars.size())));
    return true;
}

std::string JumpChestPopUp::designPicture(std::string_view name) const {
    return (isGrand ? imagesMinigameBallJumpChestPath : imagesMinigameBallJumpPath) + name;
}

void JumpChestPopUp::loadWindow() {
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSmallBackground(designPicture("jump-chest-popup.png"));
    background->setScale(scaled(frameScale));
    loadCrossButton();
    loadTitle(isGrand ? "GRAND PRIZE!" : "REWARDS!");
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get());
    if (isGrand)
        add(Sprite::create(designPicture("title-back.png")), titleLabel->position() - scaled(0, 8), 1)
            ->setScale(deviceScale());
}

void JumpChestPopUp::loadBoxReward() {
    DesignCanvas& canvas = DesignCanvas::addTo(*this, panelSize.middle());
    if (!isGrand) return ChestBoxRow::addBestPrizeBar(canvas, {0, plainBarRise});
    Sprite* bar = canvas.picture(designPicture("jump-box-reward-bar.png"), {{0, grandBarRise}});
    bar->setScale(0.85f);
    DesignCanvas& face = DesignCanvas::within(*bar, {bar->middle().x, 0});
    const Vec2 platePlace{0, 20};
    face.picture(designPicture("best-reward-img.png"), {{0, bar->middle().y + 30}});
    face.picture(designPicture("amount-bar.png"), {platePlace});
    ChestBoxRow::addBestPrize(face, platePlace);
}

ChestBoxRow::Look JumpChestPopUp::boxLook() const {
    ChestBoxRow::Look look{
        .slot = imagesMinigameBallJumpPath + "jump-box-slot.png",
        .shutBox = designPicture("jump-box-locked-icon.png"),
        .openBox = (TagManager::getBallJumpChestPopUpType() == 1 ? imagesMinigameBallJumpChestPath
                                                                 : imagesMinigameBallJumpPath) +
                   "jump-box-open-box-icon.png"};
    if (!isGrand) {
        look.glow = designPicture("jump-chest-box-glow.png");
        return look;
    }
    look.stand = designPicture("cell.png");
    look.videoButton.picture = designPicture("btn-ads-open-normal.png");
    look.videoButton.loadingPicture = designPicture("btn-ads-open-disable.png");
    look.videoButton.icon = designPicture("icon-ads-play.png");
    return look;
}

void JumpChestPopUp::boxOpened(const ChestPrize& prize, Vec2 world) {
    playSound("boxOpen.mp3");
    bars[prize.resourceId - ResourceId::coins]->receive(toNode(world));
    tapToOpenLabel->setVisible(false);
    if (boxes->canOpenMore()) return;
    LabelItem* ok = LabelItem::create(createBlinkingLabel("OK", 40), [this](MenuItem*) { close(); });
    ok->setName("ok");
    add(Menu::create({ok}), tapToOpenLabel->position(), 3);
}

void JumpChestPopUp::onClose() {
    if (const auto receiver = delegate.lock()) receiver->JumpChestPopUpDelegateCallBack(boxes->paid());
}
