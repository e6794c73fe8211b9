#include "game/ui/ResourceChip.h"

#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/data/Resources.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int battlePass = 5;
constexpr float chipIcon = 48, chipTextSize = 24, passTextSize = 15;  // the pass has two lines of text
constexpr Size chipText{100, 48};
constexpr float barTextSize = 24, longTextSize = 18;

// The differences between the two kinds of resource bars.
struct BarLook {
    const char *frame, *gemFrame, *iconEnding;
};
constexpr BarLook panelBar{"resource-progress-bar-back.png", "health-progress-bar-back.png", ".png"};
constexpr BarLook hudBar{"resource-progress-bar-back-hud.png", "health-progress-bar-back-hud.png",
                         "-icon.png"};

std::string inResourceFolder(std::string_view name) {
    return imagesResourceBarPath + name;
}

Node* makeBar(const BarLook& look, int resourceId, int amount, std::string_view fill) {
    const float scale = deviceScale();
    const bool isGems = resourceId == ResourceId::bucks;
    Node* bar = Node::create();

    ImageItem* frame = PanelTexts::createButton(inResourceFolder(isGems ? look.gemFrame : look.frame));
    frame->setScale(scale);
    frame->setName("btnResource");
    const Size size = sizeInParent(*frame);
    Menu* menu = Menu::create({frame});
    menu->setPosition(0, 0);
    bar->addChild(menu, 1, "menuResource");
    bar->setSize(size);

    if (!fill.empty()) {
        Sprite* background = Sprite::create(fill);
        background->setScale(scale);
        bar->addChild(background, 0, "imgResourceBackground");
    }

    Sprite* icon = Sprite::create(ResourceChip::pictureOf(resourceId, look.iconEnding));
    icon->setScale(scale);
    const float iconWidth = sizeInParent(*icon).width;
    icon->setX(iconWidth / 2 - size.width / 2 - scaled(4));
    bar->addChild(icon, 1, "imgResource");

    Label* label = PanelTexts::createLabel(NumberTexts::getStringFromValue(amount), scaled(barTextSize));
    label->setBox(size);
    label->setAlignment(HAlign::left, VAlign::center);
    label->setX(iconWidth + scaled(5));
    PanelTexts::addLabelShadow(label);
    bar->addChild(label, 10, "lblResourceAmount");
    return bar;
}

}  // namespace

std::string ResourceChip::pictureOf(int resourceId, std::string_view ending) {
    if (resourceId == ResourceId::experience) return inResourceFolder("star.png");
    if (resourceId == battlePass) return challengeRoyalPassPath + "icon-in-app-reward.png";
    const std::string name = Resources::sharedManager()->getResourceInfo(resourceId).res_name;
    const std::string picture = inResourceFolder(name + std::string(ending));
    return isImageExistInProject(picture) ? picture : inResourceFolder("coins" + std::string(ending));
}

Node* ResourceChip::loadResourceData(int resourceId, int amount, bool fullSize) {
    const float scale = fullSize ? 1 : deviceScale();
    const bool isPass = resourceId == battlePass;
    Node* chip = Node::create();

    Sprite* plate = Sprite::create(inResourceFolder("resource-amount-back.png"));
    plate->setScale(scale);
    plate->setX(sizeInParent(*plate).width / 2 - 25 * scale);
    plate->setVisible(false);
    chip->addChild(plate, 0, "imgResourceAmountback");

    Sprite* icon = Sprite::create(pictureOf(resourceId));
    fitWidth(*icon, chipIcon * scale);
    chip->addChild(icon, 0, "imgResource");

    const std::string text = isPass ? "1 SUPREME PASS" : NumberTexts::getStringFromValue(amount);
    Label* label = PanelTexts::createLabel(text, (isPass ? passTextSize : chipTextSize) * scale);
    label->setBox(chipText * scale);
    label->setAlignment(HAlign::left, VAlign::center);
    if (isPass) label->setLineSpacing(1);
    label->setTextColor(black);
    // Places the text just to the right of the icon.
    label->setX(1.5f * chipIcon * scale + (chipText.width / 2 - 40) * scale);
    chip->addChild(label, 0, "lblResource");

    chip->setSize({sizeInParent(*icon).width + 100 * scale, sizeInParent(*icon).height});
    return chip;
}

Node* ResourceChip::loadResourceScorBar(int resourceId) {
    return loadResourceScorBar(resourceId, Resources::sharedManager()->amountOfResource(resourceId));
}

Node* ResourceChip::loadResourceScorBar(int resourceId, int amount) {
    const bool isGems = resourceId == ResourceId::bucks;
    return makeBar(panelBar, resourceId, amount, isGems ? "" : pictureOf(resourceId, "-progress-bar.png"));
}

Node* ResourceChip::loadResourceScorBarHud(int resourceId) {
    return loadResourceScorBarHud(resourceId, Resources::sharedManager()->amountOfResource(resourceId));
}

Node* ResourceChip::loadResourceScorBarHud(int resourceId, int amount) {
    Node* bar = makeBar(hudBar, resourceId, amount, inResourceFolder("coins-progress-bar-hud.png"));
    setHudAmount(*bar, resourceId, amount);
    return bar;
}

void ResourceChip::setHudAmount(Node& bar, int resourceId, int amount) {
    auto* label = bar.child<Label>("lblResourceAmount");
    const std::string text = NumberTexts::getStringFromValue(amount);
    const size_t fittingLength = resourceId == ResourceId::bucks ? 4 : 6;
    label->setText(text);
    label->setFontSize(scaled(text.size() > fittingLength ? longTextSize : barTextSize));
}
