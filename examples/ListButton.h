// A button for scrolling lists: the list can be dragged by it, and a drag doesn't press it.
#pragma once

#include <functional>

#include "engine/scene/Sprite.h"

class ListButton : public engine::Sprite {
public:
    using Callback = std::function<void(engine::Node*)>;
    static ListButton* create(std::string_view picture, Callback onTap) {
        auto* button = engine::make<ListButton>();
        button->setPicture(picture);
        button->tapped = std::move(onTap);
        return button;
    }
    bool init() override {
        addTouchListener({.swallows = false,
                          .began = [this](engine::Touch* touch, engine::Event*) { return press(touch); },
                          .ended = [this](engine::Touch* touch, engine::Event*) { release(touch); },
                          .cancelled = [this](engine::Touch*, engine::Event*) { setColor(engine::white); },
                          .lasting = true});
        return Sprite::init();
    }

private:
    bool press(engine::Touch* touch) {
        const bool mine = visibleInTree() && covers(touch->location());
        if (mine) setColor(engine::standardGrey);
        return mine;
    }
    void release(engine::Touch* touch) {
        setColor(engine::white);
        if (!touch->isDragged() && tapped) tapped(this);
    }
    Callback tapped;
};
