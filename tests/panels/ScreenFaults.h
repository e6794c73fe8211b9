// Finds visible layout errors: texts and buttons outside the screen, and texts that don't fit. Also finds
// buttons without a name, which scripts need.
#pragma once

#include <algorithm>
#include <string>

#include "engine/app/Stage.h"
#include "engine/text/Label.h"
#include "engine/widget/MenuItem.h"
#include "engine/widget/ScrollView.h"
#include "game/ui/ScrollableButton.h"

class ScreenFaults {
public:
    // Returns one line for each fault of the node and its descendants; empty if there is none.
    static std::string of(const engine::Node& node) {
        ScreenFaults search;
        search.inspect(node, engine::Rect::of(engine::Stage::windowSize()), nullptr);
        return search.faults;
    }
    static bool isButton(const engine::Node& node) {
        return dynamic_cast<const ScrollableButton*>(&node) || dynamic_cast<const engine::MenuItem*>(&node);
    }

private:
    using Rect = engine::Rect;
    static constexpr float tolerance = 1.5f;  // points
    static constexpr float endless = 1e6f;

    static Rect inWorld(const engine::Node& node, const Rect& area) {
        const engine::Vec2 a = node.toWorld(area.origin()), b = node.toWorld({area.right(), area.top()});
        return {std::min(a.x, b.x), std::min(a.y, b.y), std::abs(a.x - b.x), std::abs(a.y - b.y)};
    }
    static bool isInside(const Rect& inner, const Rect& outer) {
        return inner.x >= outer.x - tolerance && inner.right() <= outer.right() + tolerance &&
               inner.y >= outer.y - tolerance && inner.top() <= outer.top() + tolerance;
    }
    // Returns the area in which children of a list are visible, without limits where the player can scroll.
    static Rect visibleAreaOf(const engine::ScrollView& list, const Rect& room) {
        Rect inside = list.worldBox().clippedTo(room);
        const engine::Size content = list.containerSize() * list.zoom(), view = list.size();
        if (content.width > view.width + 1) inside.x = -endless, inside.width = 2 * endless;
        if (content.height > view.height + 1) inside.y = -endless, inside.height = 2 * endless;
        return inside;
    }

    void inspect(const engine::Node& node, Rect room, const engine::Node* button) {
        if (!node.visible() || node.opacity() == 0) return;
        const auto* inList = dynamic_cast<const ScrollableButton*>(&node);
        if (isButton(node)) {
            button = inList ? inList->getImage() : &node;
            if (node.name().empty()) report("a button has no name", "", button->worldBox());
            if (!isInside(button->worldBox(), room))
                report("a button is cut", node.name(), button->worldBox());
        }
        if (const auto* label = dynamic_cast<const engine::Label*>(&node); label && !label->text().empty()) {
            const Rect text = inWorld(node, label->textArea());
            if (!isInside(text, room)) report("a text is cut", label->text(), text);
            if (label->textArea().width > label->size().width + tolerance)
                report("a text is wider than its box", label->text(), text);
            const Rect plate = button ? button->worldBox() : text;
            if (text.width > plate.width + tolerance)
                report("a text is wider than its button", label->text(), text);
        }
        if (const auto* list = dynamic_cast<const engine::ScrollView*>(&node))
            room = visibleAreaOf(*list, room);
        // Children of nodes with this name move across the screen, so they may be outside.
        if (node.name() == "passing") room.x = -endless, room.width = 2 * endless;
        for (const engine::Node* child : node.children()) inspect(*child, room, button);
    }
    void report(const char* what, const std::string& name, const Rect& where) {
        const float top = engine::Stage::windowSize().height - where.top();
        faults += std::string(what) + ": \"" + name + "\" at " + std::to_string(static_cast<int>(where.x)) +
                  " " + std::to_string(static_cast<int>(top)) + ", " +
                  std::to_string(static_cast<int>(where.width)) + " x " +
                  std::to_string(static_cast<int>(where.height)) + "\n";
    }

    std::string faults;
};
