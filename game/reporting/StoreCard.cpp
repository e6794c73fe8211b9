#include "game/reporting/StoreCard.h"

#include "engine/action/Action.h"
#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/TagManager.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PLOMAppInfo.h"
#include "game/reporting/PromoHelpers.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/Pulse.h"

namespace {

constexpr Color4B ink{20, 20, 24}, grey{120, 120, 126}, storeGreen{0, 135, 95}, greenOutline{12, 110, 0};

constexpr PicturePlace cardIcon{{0, 125}, 200}, iconWithoutStatistics{{0, 90}, 250};
constexpr TextPlace cardName{{0, -12}, 36, {560, 0}}, nameWithoutStatistics{{0, -85}, 44, {560, 0}},
    cardCaption{{0, 3}, 28, {440, 0}};
constexpr Vec2 cardButton{0, -190};
constexpr int shineFigure = 7651;
constexpr float shineInset = 12;

// Worse statistics aren't shown, because they would put players off.
constexpr float lowestScore = 4;
constexpr int minShownInstalls = 500;
constexpr TextPlace score{{-135, -72}, 30}, ratings{{-92, -112}, 22, {160, 0}, HAlign::right},
    installs{{120, -112}, 22, {200, 0}};
constexpr PicturePlace star{{-92, -72}}, reviewer{{-74, -112}, 24}, download{{120, -72}};

constexpr PicturePlace barIcon{{-275, 4}, 110}, barStore{{130, 4}};
constexpr TextPlace barName{{-205, 4}, 36, {290, 0}, HAlign::left};
constexpr Vec2 barButton{255, 4};

constexpr PicturePlace popUpIcon{{-260, 4}, 140};
constexpr TextPlace popUpName{{80, 52}, 32, {480, 0}};
constexpr Vec2 popUpButton{80, -24};
constexpr float popUpButtonWidth = 300, popUpCaptionSize = 46;

// Truncated, not rounded: 4.59 becomes 4.5.
std::string oneDecimal(float number) {
    const std::string text = std::to_string(number);
    return text.substr(0, text.find('.') + 2);
}

}  // namespace

StoreCard* StoreCard::create(Style style, const CrossPromoUnit& unit, const std::string& packageId,
                             std::function<void()> pressed) {
    return make<StoreCard>(style, unit, packageId, std::move(pressed));
}

bool StoreCard::init(Style style, const CrossPromoUnit& unit, const std::string& packageId,
                     std::function<void()> function) {
    pressed = std::move(function);
    const char* caption =
        PLOMApplicationWrapper::isGameInstalledWithPackageName(packageId) ? "PLAY" : "INSTALL";
    if (style == Style::card) showRightSideBarDownload(unit, caption);
    if (style == Style::bottomBar) showBottomSideBarDownload(unit, caption);
    if (style == Style::popUp) showPopUpDownload(unit, PromoHelpers::invitation(packageId));
    return true;
}

Label* StoreCard::plainText(std::string_view words, const TextPlace& place, Color4B color) {
    Label* label = darkText(words, place);
    label->setTextColor(color);
    return label;
}

void StoreCard::showRightSideBarDownload(const CrossPromoUnit& unit, const std::string& caption) {
    pictureSize = picture(admobPath + "download-now-bar-right-side.png")->size();
    const PLOMAppInfo statistics = PLOMAppInfo::getMemberDataFromUserDefaults(unit.packageId);
    const bool showsStatistics = TagManager::getIsInstallInfoShow() == 1 && statistics.score >= lowestScore &&
                                 statistics.minInstalls >= minShownInstalls;
    picture(imagesAdsCrossPromoPath + unit.logoImage, showsStatistics ? cardIcon : iconWithoutStatistics);
    plainText(unit.title, showsStatistics ? cardName : nameWithoutStatistics, ink);
    if (showsStatistics) loadRightSideStatistics(statistics);
    installButton = button(
        {.name = "install", .picture = admobPath + "btn-install-android.png", .at = cardButton}, pressed);
    installLabel = within(*installButton, installButton->middle(), 2).darkText(caption, cardCaption);
    installLabel->setTextColor(storeGreen);
}

void StoreCard::loadRightSideStatistics(const PLOMAppInfo& statistics) {
    plainText(oneDecimal(statistics.score), score, grey);
    picture(admobPath + "icon-rating-star.png", star);
    plainText(statistics.getFormattedRatings(), ratings, grey);
    picture(admobPath + "icon-reviewer.png", reviewer);
    picture(admobPath + "icon-download.png", download);
    plainText(statistics.getFormattedInstalls(), installs, grey);
}

void StoreCard::highlightButton() {
    if (!installLabel) return;
    installButton->setNormalPicture(Sprite::create(admobPath + "btn-install-own-ad-android.png"));
    const Size face = installButton->size();
    ClipNode* clip = ClipNode::create(
        {shineInset - face.width / 2, shineInset, face.width - 2 * shineInset, face.height - 2 * shineInset});
    clip->addChild(PanelWidgets::loadSkeletonAnimation(shineFigure, "a", "1"));
    installButton->add(clip, {face.width / 2, 0}, 1);
    installLabel->setTextColor(white);
    PanelTexts::addLabelOutline(installLabel.get(), greenOutline);
}

void StoreCard::showBottomSideBarDownload(const CrossPromoUnit& unit, const std::string& caption) {
    pictureSize =
        button({.name = "store-bar", .picture = admobPath + "download-now-bar-bottom-side.png"}, pressed)
            ->size();
    picture(imagesAdsCrossPromoPath + unit.logoImage, barIcon);
    plainText(unit.title, barName, ink);
    picture(admobPath + "store-icon-android.png", barStore);
    button({"install", admobPath + "btn-install-own-ad.png", caption, cardCaption.size, barButton}, pressed);
}

void StoreCard::showPopUpDownload(const CrossPromoUnit& unit, const std::string& caption) {
    pictureSize = picture(admobPath + "download-now-bar.png")->size();
    picture(imagesAdsCrossPromoPath + unit.logoImage, popUpIcon);
    plainText(unit.title, popUpName, ink);
    ImageItem* item =
        button({"install", buttonPath + "btn-green-ad.png", caption, popUpCaptionSize, popUpButton}, pressed);
    fitWidth(*item, popUpButtonWidth);
    const float full = item->scale();
    item->run(forever(sequence(delay(0.5f), scaleTo(0.85f, 0.85f * full), scaleTo(1, full))));
    pulse(*item);
}
