#include "game/ads/MenuAdsLoading.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/Panels.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/AdBridges.h"
#include "game/app/LocalizationManager.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr float spinnerDegreesPerSecond = 90, textGap = 4;
constexpr float roundEnd = 8;  // width of the button's rounded end, beyond the margin
constexpr int maxDots = 3;

// Adds an icon at the left end of the button's face. Returns null without a file.
Sprite* addIcon(Node& face, const std::string& file, float margin) {
    if (file.empty()) return nullptr;
    Sprite* icon = Sprite::create(file);
    return face.add(icon, {margin + icon->size().width / 2, face.middle().y});
}

// Adds a label, centred in the space beside the icon. Returns null without a text.
Label* addText(Node& face, std::string_view text, float size, const Sprite* icon, float margin) {
    if (text.empty()) return nullptr;
    const float left = icon ? icon->boundingBox().right() + textGap : margin,
                right = face.size().width - margin - roundEnd;
    Label* label = PanelTexts::createLabel(text, size);
    PanelTexts::addLabelOutline(label);
    label->shrinkToFit({right - left, face.size().height});
    return face.add(label, {(left + right) / 2, face.middle().y});
}

}  // namespace

MenuAdsLoading* MenuAdsLoading::create(std::string_view title, const Look& look) {
    return make<MenuAdsLoading>(title, look);
}

bool MenuAdsLoading::init(std::string_view title, const Look& style) {
    // Both faces are children of the button's only picture, so that a press doesn't switch between them.
    Node* faces = Node::create();
    Sprite* ready = Sprite::create(style.picture);
    faces->setSize(ready->size());
    faces->setTintsChildren(true);
    readyFace = faces->add(ready, faces->middle());
    loadingFace = faces->add(Sprite::create(style.loadingPicture), faces->middle());
    if (!ImageItem::init(faces, nullptr, nullptr, nullptr)) return false;
    updateUserInfo(typeid(this).name());
    setName("watch-video");
    kind = style.kind;

    titleLabel = addText(*ready, title, style.titleSize, addIcon(*ready, style.icon, style.iconMargin),
                         style.iconMargin);

    Sprite* spinner = addIcon(*loadingFace, style.spinner, style.spinnerMargin);
    if (spinner) spinner->run(forever(rotateBy(1, spinnerDegreesPerSecond)));
    if (!style.loadingText.empty()) {
        loadingText = localized(style.loadingText);
        loadingLabel = addText(*loadingFace, loadingText + std::string(maxDots, '.'), style.loadingSize,
                               spinner, style.spinnerMargin);
        loadingLabel->setText(loadingText + ".");
        if (spinner) {  // only the dots are animated, the word stays in place
            loadingLabel->setAnchor(0, 0.5f);
            loadingLabel->setX(spinner->boundingBox().right() + textGap);
        }
    }
    showVideoState();
    schedule(&MenuAdsLoading::updateAdsLoading, 1);
    return true;
}

bool MenuAdsLoading::showVideoState() {
    const bool ready = kind == VIDEO_ADS_TYPE::rewardedIsland
                           ? AdmobRewardedIsland::isRewardedIslandAdsAvailable()
                           : VideoAdsManager::isVideoAdsAvailable();
    readyFace->setVisible(ready);
    loadingFace->setVisible(!ready);
    return ready;
}

void MenuAdsLoading::updateAdsLoading(float) {
    if (showVideoState() || !loadingLabel) return;
    dots = dots % maxDots + 1;
    loadingLabel->setText(loadingText + std::string(dots, '.'));
}
