#include "game/arcade/colouring/SketchPanel.h"

#include <algorithm>
#include <tuple>

#include "engine/core/EngineThread.h"
#include "engine/draw/PictureWorker.h"
#include "engine/draw/Textures.h"
#include "engine/files/Settings.h"
#include "game/ads/InterstitialSlot.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/colouring/ColorPickerPanel.h"
#include "game/arcade/colouring/ColouringFiles.h"
#include "game/arcade/colouring/CompletePanel.h"
#include "game/arcade/colouring/LoadingLayer.h"
#include "game/arcade/colouring/PaintNumbersPanel.h"
#include "game/data/DBMyColored.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"

namespace {

// Relative to the panel's top right.
constexpr Vec2 resetPlace{-165, -45}, hintPlace{-260, -45};
// Distances of the progress bar from the panel's edges.
constexpr float barLeft = 100, barRight = 310, barDrop = 45, barHeightScale = 0.5f;
constexpr float captionSize = 24, captionWidth = 92, badgeInset = 10;
constexpr int paletteZ = 10, buttonZ = 20, loadingZ = 100;

constexpr float largestZoom = 10, zoomStep = 0.2f, zoomStepSeconds = 0.05f;
constexpr int hintSteps = 10;
constexpr float hintStepSeconds = 0.1f, completionSeconds = 1;
constexpr const char *moveTimer = "move", *completionTimer = "completion";

constexpr ConstantText hintAmountKey = "colorSketchHintAmount";
constexpr int firstHints = 2, completionGems = 5;

ImageItem* addTool(Node& panel, const std::string& name, const char* picture, std::string_view caption,
                   Vec2 place, std::function<void()> pressed) {
    const Vec2 corner{panel.size().width, panel.size().height};
    ImageItem* button = addButton(panel,
                                  {.name = name,
                                   .picture = imagesPaintNumbersPath + picture,
                                   .at = corner + place * deviceScale(),
                                   .z = buttonZ},
                                  std::move(pressed));
    Label* label = button->add(StorePanel::createLabel(caption, captionSize), {button->middle().x, 0});
    label->setAnchor(0.5f, 1);
    label->shrinkToFit({std::min(captionWidth, button->size().width), 0});
    StorePanel::addLabelOutline(label);
    return button;
}

void sendPictureEvent(const std::string& prefix, int pictureId) {
    const std::string id = std::to_string(pictureId);
    PLOMFirebaseManager::sendAnalyticsEvent(prefix + id, "Color2d", id, 0);
}

}  // namespace

bool SketchPanel::init(int id) {
    if (!initWithTouch()) return false;
    pictureId = id;
    loadBackground(imagesPaintNumbersPath + "partision.png");  // visible outside the safe area
    loadCrossButton();
    loadBackdrop();
    loadProgressBar();
    loadUserElements();
    addResetButton(*this, resetPlace, [this] { btnResetCallBack(); });
    loadHintBtn();
    loadRewardBtn();
    sendPictureEvent("Color_Open_", pictureId);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSketchPanel_Open");
    PLOMFirebaseManager::setCurrentScreen("PaintNumbers", "SketchPanel");
    return true;
}

// --- the parts of the screen ---

// Excludes the palette, so that it doesn't cover the picture.
Size SketchPanel::viewSize() const {
    return {panelSize.width - scaled(ColorPickerPanel::stripWidth), panelSize.height};
}

float SketchPanel::pictureSide() const {
    return std::min(viewSize().width, viewSize().height);
}

// The backdrop is visible through the marked fields. It is large, so the worker loads it, before the picture.
void SketchPanel::loadBackdrop() {
    Sprite* backdrop = add(Sprite::create(), panelSize.middle());
    Textures::loadAsync(imagesPaintNumbersPath + "image-bg.png",
                        whileAlive(backdrop, [backdrop, whole = panelSize](Texture* texture) {
                            if (!texture) return;
                            backdrop->setPicture(texture);
                            backdrop->setSize(whole);
                        }));
}

void SketchPanel::loadProgressBar() {
    Sprite* trough = Sprite::create(imagesPaintNumbersPath + "progress-back-bar.png");
    const float width = panelSize.width - scaled(barLeft + barRight);
    trough->setScale(width / trough->size().width, scaled(barHeightScale));
    add(trough, {scaled(barLeft) + width / 2, panelSize.height - scaled(barDrop)}, buttonZ);
    progressTimer = ProgressBar::create(Sprite::create(imagesPaintNumbersPath + "progress-bar.png"));
    progressTimer->setBar({0, 0.5f}, {1, 0});
    trough->add(progressTimer.get(), trough->middle());
}

void SketchPanel::showProgress(int percentage) {
    progressTimer->setPercentage(static_cast<float>(percentage));
}

// Replaces canvas and palette and cancels everything in progress on the old ones.
void SketchPanel::loadUserElements() {
    unschedule(moveTimer);
    unschedule(completionTimer);
    if (has(scrollView)) scrollView->removeFromParent();
    if (has(palette)) palette->close();
    showProgress(0);
    loadingLayer = add(LoadingLayer::createLoading(), {}, loadingZ);

    scrollView = add(ScrollView::create(viewSize()), {});
    scrollView->setName("picture");
    scrollView->setBouncing(false);
    scrollView->setZoomLimits(1, largestZoom);
    scrollView->setDelegate(this);
    playerHolder =
        scrollView->add(PlayerHolder::create(pictureId, [this] { stopLoading(); }), viewSize().middle());
    addMasks();
    palette = add(ColorPickerPanel::create(playerHolder.get()), {}, paletteZ);
    playerHolder->delegate = this;
    playerHolder->ownerPanel = this;
    playerHolder->colorPicker = palette;
}

// The masks hide the backdrop on both sides of the square picture.
void SketchPanel::addMasks() {
    const Size view = viewSize();
    const float side = pictureSide();
    const Vec2 offset =
        view.height > view.width ? Vec2{0, (view.height + side) / 2} : Vec2{(view.width + side) / 2, 0};
    for (const Vec2 place : {view.middle() - offset, view.middle() + offset})
        scrollView->add(Sprite::create(imagesPaintNumbersPath + "partision.png"), place)->setSize(view);
}

void SketchPanel::stopLoading() {
    if (has(loadingLayer)) loadingLayer->removeFromParent();
    if (const ColouringSheet* sheet = playerHolder->sheet())
        playerHolder->setScale(pictureSide() /
                               static_cast<float>(std::max(sheet->pictureWidth, sheet->pictureHeight)));
    playerHolder->showReadableLabels(scrollView->zoom());
}

void SketchPanel::addResetButton(Node& panel, Vec2 place, std::function<void()> pressed) {
    addTool(panel, "color-again", "reset-btn.png", "Color\nAgain", place, std::move(pressed));
}

void SketchPanel::btnResetCallBack() {
    if (closing) return;
    sendPictureEvent("Color_Restart_", pictureId);
    if (!Trade::write([&] {
            PaintNumbersPanel::setState(pictureId, PaintNumbersPanel::State::open);
            DBMyColored::deleteDatabase(pictureId);
        }))
        return;
    loadUserElements();
    AdmobInterstitialColor2DManager::sharedManager()->showIfAvailable();
}

// --- zoom ---

void SketchPanel::scrollViewDidScroll(ScrollView* view) {
    if (playerHolder) playerHolder->showReadableLabels(view->zoom());
}

void SketchPanel::showPoint(Vec2 picturePoint, Vec2 inView, float zoom) {
    const Vec2 inContent = playerHolder->toParent().apply(playerHolder->fromPicture(picturePoint));
    scrollView->setZoom(zoom);
    scrollView->setOffset(inView - inContent * zoom);
}

// Calls a step repeatedly until it returns false. Meanwhile the player can neither paint nor scroll.
void SketchPanel::startMove(float stepSeconds, std::function<bool()> step) {
    playerHolder->isPaintable = false;
    scrollView->setTouchEnabled(false);
    const auto tick = [this, step](float) {
        if (step()) return;
        playerHolder->isPaintable = true;
        scrollView->setTouchEnabled(true);
        unschedule(moveTimer);
    };
    schedule(moveTimer, tick, stepSeconds);
}

void SketchPanel::instantZoomSchedule(Vec2 world, Vec2 picturePoint) {
    const Vec2 anchorInView = scrollView->toNode(world);
    const float target = std::min(2 * scrollView->zoom(), largestZoom);
    startMove(zoomStepSeconds, [=, this, zoom = scrollView->zoom()]() mutable {
        if (zoom >= target) return false;
        showPoint(picturePoint, anchorInView, zoom);
        zoom += zoomStep;
        return true;
    });
}

// --- hints ---

int SketchPanel::getSketchHintAmount() {
    return Settings::getInt(hintAmountKey, firstHints);
}

void SketchPanel::setSketchHintAmount(int hints) {
    Settings::setInt(hintAmountKey, hints);
}

void SketchPanel::changeHints(int by) {
    setSketchHintAmount(getSketchHintAmount() + by);
    hintCountLabel->setText(std::to_string(getSketchHintAmount()));
}

void SketchPanel::loadHintBtn() {
    ImageItem* button =
        addTool(*this, "hint", "btn-hint.png", "Hint", hintPlace, [this] { btnHintCallBack(); });
    Sprite* badge = button->add(Sprite::create(imagesPaintNumbersPath + "hint-icon.png"),
                                {badgeInset, button->size().height - badgeInset}, 2);
    hintCountLabel =
        badge->add(createLabel(std::to_string(getSketchHintAmount()), captionSize), badge->middle());
    addLabelOutline(hintCountLabel.get());
}

void SketchPanel::btnHintCallBack() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSketchPanel_HintTap");
    const ColorNum* chosen = palette->selectedColor();
    if (!chosen) return PaintNumbersPanel::showAlert("Choose a color to get a hint.");
    if (chosen->points.empty()) return PaintNumbersPanel::showAlert("This color is completely filled.");
    // A hint would be wasted while saved fields are replayed, and during a zoom or another hint.
    if (closing || !playerHolder->isPaintable) return;
    if (getSketchHintAmount() < 1) return offerHintVideo();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSketchPanel_HintColor");
    changeHints(-1);
    hint(*chosen);
}

void SketchPanel::offerHintVideo() {
    const auto shown = RewardedVideo::show(this,
                                           {.source = "PaintNumbersHint",
                                            .event = "gaeSketchPanel_HintVideoWatch",
                                            .otherwise = RewardedVideo::Otherwise::nothing},
                                           [this] { changeHints(1); });
    if (shown != RewardedVideo::Shown::nothing) return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSketchPanel_HintVideoNotFound");
    PaintNumbersPanel::showAlert(RewardedVideo::isOnline() ? "Video is not available right now."
                                                           : "Connect to internet for hint.");
}

// Scrolls to an unfilled field of this colour at the largest zoom.
void SketchPanel::hint(const ColorNum& color) {
    const Vec2 viewMiddle = scrollView->middle();
    const Vec2 from = playerHolder->toPicture(playerHolder->toNode(scrollView->toWorld(viewMiddle)));
    const Vec2 target{static_cast<float>(color.points.front().x), static_cast<float>(color.points.front().y)};
    startMove(hintStepSeconds, [=, this, zoom = scrollView->zoom(), ticks = 0]() mutable {
        const float part = static_cast<float>(++ticks) / hintSteps;
        showPoint(between(from, target, part), viewMiddle, between(zoom, largestZoom, part));
        return ticks < hintSteps;
    });
}

// --- the end ---

// Gems for watching a video after the last field. Currently disabled: the button is never shown.
void SketchPanel::loadRewardBtn() {
    addButton(*this,
              {.name = "reward",
               .picture = storeProductUpdatePath + "btn-update3.png",
               .title = "+" + std::to_string(completionGems),
               .at = viewSize().middle(),
               .z = buttonZ},
              [this] { btnRewardCallBack(); })
        ->setVisible(false);
}

void SketchPanel::btnRewardCallBack() {
    const auto pay = [this] {
        std::ignore = Trade::grant(ResourceId::bucks, completionGems, {"PaintNumbersCompleteReward"}, [this] {
            PaintNumbersPanel::setState(pictureId, PaintNumbersPanel::State::rewarded);
        });
    };
    RewardedVideo::show(this,
                        {.source = "PaintNumbersCompleteReward",
                         .event = "gaeSketchPanel_CompleteRewardVideoWatch",
                         .otherwise = RewardedVideo::Otherwise::nothing},
                        pay);
}

void SketchPanel::PlayerHolderDelegateCallBack() {
    const auto celebrate = [this](float) {
        if (closing) return;
        saveImage();
        showOnHud(CompletePanel::create(pictureId), CompletePanel::hudZ);
    };
    scheduleOnce(completionTimer, celebrate, completionSeconds);
}

void SketchPanel::crossCallBack(MenuItem*) {
    if (closing) return;
    playSound("market-cross.mp3");
    AdmobInterstitialColor2DManager::sharedManager()->showIfAvailable();
    saveImage();
}

// Saves the thumbnail, and closes the screen once the worker has written it. If the replay hasn't finished
// yet, keeps the old thumbnail.
void SketchPanel::saveImage() {
    closing = true;
    if (!playerHolder->hasReplayed()) return returnToList();
    std::function<void()> whenSaved = whileAlive(this, [this] {
        Textures::drop(ColouringFiles::thumbnail(pictureId));
        returnToList();
    });
    pictureWorker().run([picture = playerHolder->sheet()->thumbnailImage,
                         file = ColouringFiles::thumbnail(pictureId), done = std::move(whenSaved)]() mutable {
        picture.writePng(file);
        runOnEngineThread(std::move(done));
    });
}

void SketchPanel::returnToList() {
    close();
    // "Color Again" may already have opened the next screen.
    if (!findOpen<SketchPanel>()) loadStorePanel(Panel::colouring);
}
