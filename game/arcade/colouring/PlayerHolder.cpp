#include "game/arcade/colouring/PlayerHolder.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/action/Action.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/draw/PictureWorker.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/colouring/ColorPickerPanel.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/data/DBMyColored.h"

namespace {

constexpr float replaySeconds = 0.05f;
constexpr std::size_t replayTicks = 40;
constexpr float doubleTapSeconds = 0.25f, doubleTapDistance = 20;
constexpr float numberSize = 64, smallestReadableScale = 10.f / 30;
constexpr Color4B numberInk{70, 58, 84};

}  // namespace

PlayerHolder* PlayerHolder::create(int pictureId, std::function<void()> onLoaded) {
    return make<PlayerHolder>(pictureId, std::move(onLoaded));
}

bool PlayerHolder::init(int id, std::function<void()> loaded) {
    if (!Node::init()) return false;
    pictureId = id;
    onLoaded = std::move(loaded);
    pictureSprite = add(Sprite::create(), {});
    loadPlayer();
    return true;
}

// Sheet and callback are moved, never copied, so that the worker doesn't keep a reference to them.
void PlayerHolder::loadPlayer() {
    std::function<void(std::shared_ptr<ColouringSheet>)> whenRead = whileAlive(
        this, [this](std::shared_ptr<ColouringSheet> result) { uploadPicture(std::move(result)); });
    pictureWorker().run([id = pictureId, carried = std::move(whenRead)]() mutable {
        runOnEngineThread([result = std::shared_ptr(ColouringSheet::read(id)), done = std::move(carried)] {
            done(result);
        });
    });
}

// Uploads the picture in a frame of its own; numbers and palette are created in the next one.
void PlayerHolder::uploadPicture(std::shared_ptr<ColouringSheet> result) {
    const RefPtr<Texture> picture = result ? Texture::fromImage(result->displayImage) : nullptr;
    scheduleOnce(
        "finish loading", [this, result, picture](float) { finishLoading(result, picture.get()); }, 0);
}

void PlayerHolder::finishLoading(std::shared_ptr<ColouringSheet> result, Texture* picture) {
    loadedSheet = std::move(result);
    if (loadedSheet) {
        pictureSprite->setPicture(picture);
        constructLabels();
        // Never claims the touch, so that the surrounding view can be scrolled and zoomed.
        addTouchListener({.began =
                              [this](Touch* touch, Event*) {
                                  tapAt(touch->location());
                                  return false;
                              },
                          .hit = [](Vec2) -> Node* { return nullptr; },
                          .aim =
                              [this](Vec2 world) {
                                  return pictureSprite->covers(world) ? std::optional(world) : std::nullopt;
                              }});
        run(sequence(delay(replaySeconds), call([this] { loadTexture(); })));
        reloadPalette();
    } else {
        logMissing("colouring picture", std::to_string(pictureId));
    }
    if (onLoaded) onLoaded();
}

void PlayerHolder::constructLabels() {
    for (ColorNum& entry : loadedSheet->colorNums)
        for (std::size_t index = 0; index < entry.points.size(); ++index) {
            Label* label = StorePanel::createLabel(std::to_string(entry.number), numberSize);
            label->setTextColor(numberInk);
            label->setScale(entry.scales[index]);
            const Pixel point = entry.points[index];
            const Vec2 place{static_cast<float>(point.x),
                             static_cast<float>(loadedSheet->pictureHeight - point.y)};
            entry.insertlabels(pictureSprite->add(label, place, 1));
        }
}

const std::vector<ColorNum>& PlayerHolder::colorNums() const {
    static const std::vector<ColorNum> none;
    return loadedSheet ? loadedSheet->colorNums : none;
}

void PlayerHolder::showReadableLabels(float zoom) {
    for (const ColorNum& entry : colorNums())
        for (const auto& label : entry.labels)
            label->setVisible(zoom * label->scale() >= smallestReadableScale);
}

Vec2 PlayerHolder::toPicture(Vec2 own) const {
    return pictureSprite->middle() + Vec2{own.x, -own.y};
}

Vec2 PlayerHolder::fromPicture(Vec2 point) const {
    const Vec2 offset = point - pictureSprite->middle();
    return {offset.x, -offset.y};
}

// --- the saved fields ---

void PlayerHolder::loadTexture() {
    for (const DBMyColored& row : DBMyColored::getAllByImageid(pictureId))
        savedFills.push_back({row.pos_x, row.pos_y});
    replayBatch = std::max<std::size_t>(1, savedFills.size() / replayTicks);
    schedule(&PlayerHolder::sectionFilling, replaySeconds);
}

void PlayerHolder::sectionFilling(float) {
    if (replayIndex < savedFills.size()) {
        const std::size_t end = std::min(savedFills.size(), replayIndex + replayBatch);
        for (; replayIndex < end; ++replayIndex) {
            loadedSheet->colorEmptyFill(savedFills[replayIndex]);
            colorFill(savedFills[replayIndex], true);
        }
        return;
    }
    unschedule(&PlayerHolder::sectionFilling);
    isReplayed = true;
    isPaintable = !loadedSheet->isComplete();
    reloadPalette();
}

// --- colouring ---

void PlayerHolder::markColor(Color3B color) {
    loadedSheet->markColor(color);
}

void PlayerHolder::changeTexture() {
    pictureSprite->texture()->refresh();
    if (ownerPanel) ownerPanel->showProgress(loadedSheet->percentage());
}

void PlayerHolder::colorFill(Pixel point, bool replaying) {
    if (const auto field = loadedSheet->fill(point); field && !replaying) {
        DBMyColored row = DBMyColored::create();
        row.my_imageid = pictureId;
        row.pos_x = field->x;
        row.pos_y = field->y;
        row.insertIntoDatabase();
    }
    const bool complete = loadedSheet->isComplete();
    if (complete) {
        loadedSheet->showFinished();
        const std::string id = std::to_string(pictureId);
        PLOMFirebaseManager::sendAnalyticsEvent("Color_Completed_" + id, "Color2d", id, 0);
    }
    changeTexture();
    if (replaying) return;
    reloadPalette();
    if (!complete) return;
    if (const auto receiver = std::exchange(delegate, nullptr).lock())
        receiver->PlayerHolderDelegateCallBack();
}

void PlayerHolder::reloadPalette() {
    if (colorPicker) colorPicker->loadUpdatedData();
}

// --- taps ---

// A double tap zooms, a single tap fills a field. So a field is filled only when it is too late for a second
// tap.
void PlayerHolder::tapAt(Vec2 world) {
    const Vec2 point = toNode(world);
    if (!isPaintable || !pictureSprite->boundingBox().contains(point)) return;
    const bool isFirst = tapCount++ == 0;
    if (isFirst) {
        firstTapPoint = point;
        firstTapWorldPoint = world;
    } else {
        tapCount = 0;
        if (std::abs(firstTapPoint.x - point.x) + std::abs(firstTapPoint.y - point.y) <= doubleTapDistance) {
            stopAllActions();
            if (ownerPanel) ownerPanel->instantZoomSchedule(firstTapWorldPoint, toPicture(firstTapPoint));
        }
    }
    run(sequence(delay(doubleTapSeconds), call([this] { endTapWindow(); })));
}

void PlayerHolder::endTapWindow() {
    if (std::exchange(tapCount, 0) != 1) return;
    const Vec2 point = toPicture(firstTapPoint);
    colorFill({static_cast<int>(point.x), static_cast<int>(std::ceil(point.y))}, false);
}
