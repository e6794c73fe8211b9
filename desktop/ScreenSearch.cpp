#include "desktop/ScreenSearch.h"

#include <cxxabi.h>

#include <cstdlib>
#include <functional>
#include <memory>

#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"
#include "engine/text/Label.h"
#include "engine/widget/TextField.h"

using namespace engine;

namespace {

std::string textOfNode(const Node& node) {
    if (const auto* label = dynamic_cast<const Label*>(&node)) return label->text();
    if (const auto* field = dynamic_cast<const TextField*>(&node)) return field->text();
    return {};
}

std::string className(const Node& node) {
    int status = 0;
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(typeid(node).name(), nullptr, nullptr, &status), &std::free);
    const std::string full = status == 0 ? name.get() : typeid(node).name();
    return full.substr(full.rfind(':') + 1);
}

bool isOnScreen(const Node& node) {
    const Size window = Stage::windowSize();
    const Rect box = node.worldBox().clippedTo({0, 0, window.width, window.height});
    return box.width > 0 && box.height > 0;
}

// Back to front, as they are drawn. Hidden subtrees are left out.
void walk(const Node& node, const std::function<void(const Node&)>& visit) {
    if (!node.visible()) return;
    visit(node);
    for (const Node* child : node.children()) walk(*child, visit);
}

void walkScene(const std::function<void(const Node&)>& visit) {
    if (const Scene* scene = Stage::runningScene()) walk(*scene, visit);
}

// Whether something that was drawn later, and is no part of what the node stands on, takes a tap there.
bool isCovered(const Node& node, Vec2 point) {
    const Node* taker = TouchDispatcher::takerAt(point);
    for (const Node* ground = &node; ground; ground = ground->parent())
        if (ground == taker) return false;
    bool isDrawn = false, isBelow = false;
    walkScene([&](const Node& each) {
        isDrawn = isDrawn || &each == &node;
        isBelow = isBelow || (isDrawn && &each == taker);
    });
    return isBelow;
}

std::string describe(const Node& node) {
    const Rect box = node.worldBox();
    const std::string text = textOfNode(node);
    std::string line = className(node);
    if (!node.name().empty()) line += " '" + node.name() + "'";
    if (!text.empty()) line += " \"" + text + "\"";
    line += formatText(
        " at {} {}, {} x {}",
        {textOf(static_cast<int>(box.x)), textOf(static_cast<int>(Stage::windowSize().height - box.top())),
         textOf(static_cast<int>(box.width)), textOf(static_cast<int>(box.height))});
    return TouchDispatcher::reaches(node, box.middle()) ? line + ", tappable" : line;
}

// A node beside the screen counts while something of it is seen.
std::string linesOf(const Node& node, int depth) {
    if (!node.visible()) return {};
    std::string below;
    for (const Node* child : node.children()) below += linesOf(*child, depth + 1);
    if (below.empty() && !isOnScreen(node)) return {};
    return std::string(2 * depth, ' ') + describe(node) + "\n" + below;
}

}  // namespace

bool ScreenSearch::shows(std::string_view text) {
    bool found = false;
    walkScene([&](const Node& node) {
        found = found ||
                (textOfNode(node).find(text) != std::string::npos && node.opacity() > 0 && isOnScreen(node));
    });
    return found;
}

std::optional<Vec2> ScreenSearch::placeOf(std::string_view nameOrText) {
    std::optional<Vec2> seen, reached;
    walkScene([&](const Node& node) {
        if ((node.name() != nameOrText && textOfNode(node) != nameOrText) || !isOnScreen(node)) return;
        const Vec2 middle = node.worldBox().middle();
        if (TouchDispatcher::reaches(node, middle))
            reached = middle;
        else if (!isCovered(node, middle))
            seen = middle;
    });
    return reached ? reached : seen;
}

std::string ScreenSearch::tree() {
    const Scene* scene = Stage::runningScene();
    return scene ? linesOf(*scene, 0) : "";
}
