// A node that plays a film in game time, without sound or controls. The film keeps its proportions and covers
// the whole node; use a clipping parent to cut off the rest. A missing or broken film shows nothing and
// reports its end.
#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "engine/scene/Node.h"

namespace engine {

class Film;
class Sprite;

class VideoPlayer : public Node {
public:
    enum class Event { playing, stopped, completed };

    VideoPlayer();
    static VideoPlayer* create(std::string_view file, Size size);
    bool init(std::string_view file, Size size);

    // The handler may remove the player. The end is never reported inside play(), and never for a looping
    // film.
    void setEventHandler(std::function<void(Event)> function) { handler = std::move(function); }
    void setLooping(bool on) { looping = on; }
    void setUserInputEnabled(bool on);  // whether touches on the film are swallowed

    void play();
    void stop();

    void update(float seconds) override;
    void visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) override;

protected:
    ~VideoPlayer() override;

private:
    void report(Event event);

    std::unique_ptr<Film> film;
    WeakPtr<Sprite> screen;
    std::function<void(Event)> handler;
    double moment = 0;
    bool looping = false;
};

}  // namespace engine
