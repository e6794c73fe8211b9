#include "game/goals/InAppMessagingPopup.h"

#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Elements.h"
#include "game/data/Resources.h"
#include "game/goals/MessageRewards.h"
#include "game/ui/DragonCards.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr uint8_t dimming = 204;
constexpr float iconMargin = 75;    // from the left edge of the window
constexpr float cardScale = 0.88f;  // leaves room for the text
constexpr float frameWidth = 10, screenMargin = 14;
// On the card. Each y is relative to its lower edge.
constexpr float cardFootY = 20, glowHeight = 360, dragonFootY = 125, dragonRoom = 255, dragonScale = 1.15f;
constexpr float nameY = 88, nameSize = 28, nameRoom = 230, starY = 26, starWidth = 40, starGap = 2;

// Positions relative to the window's centre, sizes in points.
struct Line {
    const char* text;
    Vec2 place;
    Size box;
    float size;
};

struct Layout {
    Line title, message;
    Vec2 amount;
    float iconY, iconScale;
};

constexpr Layout gemLayout = {{"Welcome Back!", {150, 120}, {266, 70}, 37},
                              {"We've got a precious reward for you!", {150, 30}, {300, 100}, 28},
                              {50, -50},
                              -50,
                              1.25f};
constexpr Layout eggLayout = {{"Welcome Back!", {150, 150}, {266, 70}, 37},
                              {"We've got a special gift \n for you!", {150, 70}, {300, 100}, 28},
                              {50, -26},
                              -26,
                              0.6f};

Label* createLine(const Line& line) {
    Label* label = PanelTexts::createLabel(line.text, scaled(line.size));
    label->setBox(line.box * deviceScale());
    label->setAlignment(HAlign::center, VAlign::center);
    label->shrinkToFit(line.box * deviceScale());
    label->setTextColor(parchmentInk);
    return label;
}

// Returns a layer of the card, which clips the content to the card's width and to this range of heights.
ClipNode* createLayer(Node* content, float bottom, float height) {
    ClipNode* layer = ClipNode::create({-135, bottom, 270, height});
    layer->addChild(content);
    return layer;
}

Node* createGlow(int id) {
    Skeleton* glow = PanelWidgets::loadSkeletonAnimation(id, "b", "1");
    PanelWidgets::addBlendModeInSkeleton(glow);
    return glow;
}

}  // namespace

InAppMessagingPopup* InAppMessagingPopup::create() {
    return engine::make<InAppMessagingPopup>();
}

bool InAppMessagingPopup::init() {
    if (!initWithSmallWindow()) return false;
    const MessageRewards* rewards = MessageRewards::sharedManager();
    isEgg = rewards->rewardType == MessageRewards::dragonEgg;
    rewardValue = rewards->rewardValue;

    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimming);
    loadSmallBackground(firMessagingPath + "bg-messaging-popup.png");
    loadRewardIcon();
    loadMessagingInfo();
    loadClaimButton();
    fitToScreen();
    loadCrossButton();
    PLOMFirebaseManager::sendAnalyticsEvent(isEgg ? "gaeInAppMessagingPopup_OpenEgg"
                                                  : "gaeInAppMessagingPopup_OpenGems");
    return true;
}

// Scales the window down for narrow screens and up for wide ones.
void InAppMessagingPopup::fitToScreen() {
    const float factor =
        std::min(panelSize.width / (sizeInParent(*background).width + 2 * scaled(screenMargin)),
                 popUpScale() / deviceScale());
    const Vec2 middle = panelSize.middle();
    for (Node* child : children()) {
        if (child == backgroundColorLayer.get()) continue;
        child->setPosition(middle + (child->position() - middle) * factor);
        child->setScale(child->scaleX() * factor, child->scaleY() * factor);
    }
}

void InAppMessagingPopup::loadRewardIcon() {
    Node* icon = isEgg ? createDragonCard() : Sprite::create(firMessagingPath + "messaging-reward.png");
    icon->setScale(scaled(isEgg ? cardScale : 1));
    const float left = panelSize.width / 2 - sizeInParent(*background).width / 2;
    add(icon, {left + sizeInParent(*icon).width / 2 + scaled(iconMargin), panelSize.height / 2});
}

Node* InAppMessagingPopup::createDragonCard() const {
    const DBProductInfo kind = DBProductInfo::create(rewardValue);
    const std::string picture =
        inAppPurchaseBackgroundPath + "in-app-bg-element-id-" + std::to_string(kind.element) + ".jpg";
    Sprite* card = Sprite::create(storePath + "background-store-cell.png");
    card->setOpacity(0);  // replaced by the element's picture
    const Size size = card->size();
    const Vec2 foot{size.width / 2, 0};
    const Size inside{size.width - 2 * frameWidth, size.height - frameWidth - cardFootY};
    card->add(PanelWidgets::cropImage(picture, {0.25f, 0.25f}, inside, false),
              {foot.x, cardFootY + inside.height / 2});

    ProductBody* body = ProductBody::create(rewardValue, 4, false);
    body->startNewAnimation(DragonSequence::happy);
    body->setScale(-dragonScale, dragonScale);
    card->add(
        createLayer(createGlow(Elements::InAppProductBGIdForElementId(kind.element)), cardFootY, glowHeight),
        foot);
    card->add(createLayer(body, 0, dragonRoom), {foot.x, dragonFootY});
    card->add(createLayer(createGlow(Elements::InAppProductGlowIdForElementId(kind.element)), cardFootY,
                          glowHeight),
              foot);
    card->add(Sprite::create(storePath + "store-panel-in-app-frame.png"), card->middle());
    Label* name = card->add(createLabel(kind.name, nameSize), {foot.x, nameY});
    addLabelOutline(name);
    name->shrinkToFit({nameRoom, 0});
    Node* stars = DragonCards::loadProductStar(kind.star, starWidth, starGap);
    card->add(stars, {foot.x - stars->size().width / 2, starY});
    return card;
}

void InAppMessagingPopup::loadMessagingInfo() {
    const Layout& layout = isEgg ? eggLayout : gemLayout;
    const Vec2 middle = panelSize.middle();
    add(createLine(layout.title), middle + layout.title.place * deviceScale());
    add(createLine(layout.message), middle + layout.message.place * deviceScale());

    const std::string amount = "+" + std::to_string(isEgg ? 1 : rewardValue);
    Label* label = createLine({amount.c_str(), {}, {200, 100}, 50});
    label->setAlignment(HAlign::right, VAlign::center);
    add(label, middle + layout.amount * deviceScale());

    const std::string gems = Resources::sharedManager()->getResourceInfo(ResourceId::bucks).res_name;
    Sprite* icon = Sprite::create(isEgg ? DragonPictures::eggImageName(rewardValue)
                                        : imagesResourceBarPath + gems + ".png");
    icon->setScale(scaled(layout.iconScale));
    add(icon, middle + Vec2{scaled(160) + sizeInParent(*icon).width / 2, scaled(layout.iconY)});
}

void InAppMessagingPopup::loadClaimButton() {
    addButton(*this,
              {.name = "collect",
               .picture = firMessagingPath + "btn-messaging.png",
               .title = "Collect",
               .titleSize = 42,
               .at = panelSize.middle() + scaled(150, -120),
               .z = 10},
              [this] { buttonCallBack(); });
}

void InAppMessagingPopup::buttonCallBack() {
    removeFromParentAndCleanup(true);
    PLOMFirebaseManager::sendAnalyticsEvent(isEgg ? "gaeInAppMessagingPopup_CollectEgg"
                                                  : "gaeInAppMessagingPopup_CollectGems");
    MessageRewards::sharedManager()->collect(isEgg ? MessageRewards::dragonEgg : MessageRewards::gems,
                                             rewardValue);
}
