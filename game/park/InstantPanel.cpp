#include "game/park/InstantPanel.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/park/TimedObject.h"

namespace {

constexpr TextPlace message{{0, 50}, 32, {480, 110}}, gemCaption{{-130, -42}, 26, {210, 0}};
constexpr Vec2 gemPlace{-130, -102}, videoPlace{130, -102};

}  // namespace

bool InstantPanel::init(TimedObject* object, int slot) {
    if (!object || slot < 0 || slot >= TimedObject::slotCount || !object->isSlotRunning(slot)) return false;
    if (!initWindow(imagesStorePath + "bg-sub-window-back.png", "Speed Up")) return false;
    targetObject = object;
    timerSlot = slot;
    canvas->darkText("You can speed it up \n with gems or a video.", message);
    loadButtons();
    return true;
}

void InstantPanel::loadButtons() {
    const int gems = TimedObject::calculateInstantBucks(targetObject->secondsLeft(timerSlot));
    canvas->darkText("Instant", gemCaption);
    addPriceButton(*canvas,
                   {.name = "instant", .picture = admobPath + "btn-instant.png", .at = gemPlace, .scale = 1},
                   {ResourceId::bucks, gems}, [this] {
                       if (targetObject) targetObject->instantPanelInstantBtn(timerSlot);
                       close();
                   });
    canvas->button({.name = "watch", .picture = admobPath + "btn-ads-watch.png", .at = videoPlace},
                   [this] { watchVideo(); });
}

void InstantPanel::watchVideo() {
    RewardedVideo::show(this, {.source = "InstantPanel", .otherwise = RewardedVideo::Otherwise::nothing},
                        [this] {
                            if (targetObject) targetObject->instantPanelAdsBtn(timerSlot);
                            close();
                        });
}
