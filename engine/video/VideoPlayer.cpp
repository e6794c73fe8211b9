#include "engine/video/VideoPlayer.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Log.h"
#include "engine/scene/Sprite.h"
#include "engine/video/Film.h"

namespace engine {

VideoPlayer::VideoPlayer() = default;
VideoPlayer::~VideoPlayer() = default;

VideoPlayer* VideoPlayer::create(std::string_view file, Size size) {
    return make<VideoPlayer>(file, size);
}

bool VideoPlayer::init(std::string_view file, Size size) {
    setSize(size);
    film = Film::open(file);
    if (!film) {
        logMissing("film", file);
        return true;
    }
    screen = add(Sprite::create(Texture::fromImage(film->picture)), middle());
    screen->setScale(std::max(size.width / screen->size().width, size.height / screen->size().height));
    return true;
}

void VideoPlayer::setUserInputEnabled(bool on) {
    removeTouchListeners();
    if (on) addTouchListener({.began = [this](Touch* touch, auto*) { return covers(touch->location()); }});
}

void VideoPlayer::play() {
    if (film && moment >= film->seconds()) moment = 0;
    scheduleUpdate();
    report(Event::playing);
}

void VideoPlayer::stop() {
    unscheduleUpdate();
    moment = 0;
    report(Event::stopped);
}

void VideoPlayer::update(float seconds) {
    moment += seconds;
    if (film && looping) moment = std::fmod(moment, film->seconds());
    if (film && moment < film->seconds()) return;
    unscheduleUpdate();
    report(Event::completed);
}

// Decodes the current frame here instead of in update, because hidden films needn't be decoded.
void VideoPlayer::visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) {
    if (visible() && screen && film->advanceTo(moment)) screen->texture()->refresh();
    Node::visit(painter, parentToWorld, parentTint);
}

void VideoPlayer::report(Event event) {
    if (const auto function = handler) function(event);
}

}  // namespace engine
