#include "desktop/ScreenSearch.h"

#include <cxxabi.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <functional>
#include <memory>
#include <typeindex>
#include <unordered_map>

#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"
#include "engine/text/Label.h"
#include "engine/widget/ScrollView.h"
#include "engine/widget/TextField.h"
#include "game/app/LocalizationManager.h"
#include "game/ui/ScrollableButton.h"

using namespace engine;

namespace {

using Nodes = std::vector<const Node*>;
using Test = std::function<bool(const Node&)>;

constexpr float rowHeight = 24;  // in points; nodes whose centres differ by less are in one row

// Returns the text of a label or text field in one line, as scripts write it. Empty for other nodes.
std::string textOfNode(const Node& node) {
    std::string text;
    if (const auto* label = dynamic_cast<const Label*>(&node)) text = label->text();
    if (const auto* field = dynamic_cast<const TextField*>(&node)) text = field->text();
    std::ranges::replace(text, '\n', ' ');
    return text;
}

// A button in a list draws its picture around its position, not inside its own rectangle.
Rect boxOf(const Node& node) {
    const auto* button = dynamic_cast<const ScrollableButton*>(&node);
    return button ? button->getImage()->worldBox() : node.worldBox();
}

Rect partOnScreen(const Node& node) {
    return boxOf(node).clippedTo(Rect::of(Stage::windowSize()));
}

bool isOnScreen(const Node& node) {
    const Rect box = partOnScreen(node);
    return box.width > 0 && box.height > 0;
}

// Returns the middle of the part on the screen. If nothing is on the screen, returns the middle of the whole
// node; for container nodes, which have no size, that is their position.
Vec2 middleOf(const Node& node) {
    return isOnScreen(node) ? partOnScreen(node).middle() : boxOf(node).middle();
}

// Visits visible nodes in drawing order.
void walk(const Node& node, const std::function<void(const Node&)>& visit) {
    if (!node.visible()) return;
    const auto& children = node.children();
    auto child = children.begin();
    for (; child != children.end() && (*child)->z() < 0; ++child) walk(**child, visit);
    visit(node);
    for (; child != children.end(); ++child) walk(**child, visit);
}

void walkScene(const std::function<void(const Node&)>& visit) {
    if (const Scene* scene = Stage::runningScene()) walk(*scene, visit);
}

Nodes allBelow(const Node* top, const Test& test) {
    Nodes found;
    if (top)
        walk(*top, [&](const Node& node) {
            if (test(node)) found.push_back(&node);
        });
    return found;
}

// Whether a node that was drawn later, and doesn't contain this one, would take a tap at this point.
bool isCovered(const Node& node, Vec2 point) {
    const Node* target = TouchDispatcher::touchTargetAt(point);
    if (!target || node.isPartOf(*target)) return false;
    bool isNodeDrawn = false, isTargetDrawnLater = false;
    walkScene([&](const Node& each) {
        isNodeDrawn = isNodeDrawn || &each == &node;
        isTargetDrawnLater = isTargetDrawnLater || (isNodeDrawn && &each == target);
    });
    return isTargetDrawnLater;
}

// Whether a player can see the node's middle.
bool isSeen(const Node& node) {
    const Vec2 middle = middleOf(node);
    if (!Rect::of(Stage::windowSize()).contains(middle)) return false;
    for (const Node* holder = node.parent(); holder; holder = holder->parent())
        if (!holder->admitsTouch(middle)) return false;
    return TouchDispatcher::reaches(node, middle) || !isCovered(node, middle);
}

bool isSeenText(const Node& node) {
    return !textOfNode(node).empty() && node.opacity() > 0 && isOnScreen(node) && isSeen(node);
}

// Matches the pattern itself and its translation, because buildings are named in the player's language.
std::function<bool(std::string_view)> textMatcher(std::string_view pattern) {
    return [pattern, translated = LocalizationManager::sharedManager()->getLocalizedString(
                         std::string(pattern))](std::string_view text) {
        return !text.empty() &&
               (ScreenSearch::matches(text, pattern) || ScreenSearch::matches(text, translated));
    };
}

Test nodeMatcher(std::string_view pattern) {
    return [pattern, matchesPattern = textMatcher(pattern)](const Node& node) {
        return matchesPattern(node.name()) || matchesPattern(textOfNode(node)) ||
               ScreenSearch::className(node) == pattern;
    };
}

bool showsBelow(const Node* top, std::string_view pattern) {
    const auto matchesPattern = textMatcher(pattern);
    return !allBelow(top, [&](const Node& node) {
                return matchesPattern(textOfNode(node)) && isSeenText(node);
            }).empty();
}

// Sorts nodes by row, then from left to right. Leaves out nodes inside others of the list, so that a button
// and its title with the same name count once.
Nodes inReadingOrder(const Nodes& all) {
    Nodes nodes;
    std::ranges::copy_if(all, std::back_inserter(nodes), [&](const Node* node) {
        while ((node = node->parent()))
            if (std::ranges::find(all, node) != all.end()) return false;
        return true;
    });
    std::ranges::stable_sort(nodes, std::greater(), [](const Node* node) { return middleOf(*node).y; });
    for (auto row = nodes.begin(); row != nodes.end();) {
        const float lowest = middleOf(**row).y - rowHeight;
        const auto nextRow =
            std::find_if(row, nodes.end(), [&](const Node* node) { return middleOf(*node).y < lowest; });
        std::ranges::stable_sort(row, nextRow, std::less(),
                                 [](const Node* node) { return middleOf(*node).x; });
        row = nextRow;
    }
    return nodes;
}

const Node* frontmost(const Nodes& nodes) {
    const auto reached = std::find_if(nodes.rbegin(), nodes.rend(), [](const Node* node) {
        return TouchDispatcher::reaches(*node, middleOf(*node));
    });
    return reached != nodes.rend() ? *reached : nodes.empty() ? nullptr : nodes.back();
}

// Returns the nodes that match `wanted` and are accepted by `isAccepted`. Splits `wanted` at ">" or "@" only
// if nothing matches all of it, because texts may contain these characters.
Nodes choose(const Node* top, std::string_view wanted, const Test& isAccepted) {
    const Test matchesWanted = nodeMatcher(wanted);
    Nodes found = allBelow(top, [&](const Node& node) { return matchesWanted(node) && isAccepted(node); });
    const std::size_t mark = wanted.rfind(wanted.find('>') != std::string_view::npos ? '>' : '@');
    if (!found.empty() || mark == std::string_view::npos) return found;

    const Nodes before = choose(top, wanted.substr(0, mark), isAccepted);
    const std::string_view after = wanted.substr(mark + 1);
    if (wanted[mark] == '@') {
        const Nodes ordered = inReadingOrder(before);
        const int number = toInt(after);
        return number >= 1 && number <= std::ssize(ordered) ? Nodes{ordered[number - 1]} : Nodes{};
    }
    for (const Node* ancestor = frontmost(before); ancestor && found.empty(); ancestor = ancestor->parent())
        found = choose(ancestor, after, isAccepted);
    return found;
}

bool bringIntoView(ScrollView& list, std::string_view wanted) {
    const Nodes found = choose(list.container(), wanted, [](const Node&) { return true; });
    if (found.empty()) return false;
    const Vec2 place = list.toNode(found.front()->worldBox().middle());
    list.setOffset(list.limited(list.offset() + list.middle() - place));
    return true;
}

// Scrolls through the whole list, because tables create their rows only when they come into view.
bool search(ScrollView& list, std::string_view wanted) {
    if (bringIntoView(list, wanted)) return true;
    const Vec2 before = list.offset(), minimum = list.minimumOffset();
    const Vec2 step{std::max(1.f, list.size().width / 2), std::max(1.f, list.size().height / 2)};
    for (float y = std::min(0.f, minimum.y); y < step.y; y += step.y) {
        for (float x = 0; x > std::min(0.f, minimum.x) - step.x; x -= step.x) {
            list.setOffset(list.limited({x, y}));
            if (bringIntoView(list, wanted)) return true;
        }
    }
    list.setOffset(before);
    return false;
}

// Returns the font size at which the label appears, in points of the window.
float textSizeOf(const Label& label) {
    return label.shownFontSize() * (label.toWorld({0, 1}) - label.toWorld({0, 0})).length();
}

std::string describe(const Node& node) {
    const Rect box = node.worldBox();
    const std::string text = textOfNode(node);
    std::string line = ScreenSearch::className(node);
    if (!node.name().empty()) line += " '" + node.name() + "'";
    if (!text.empty()) line += " \"" + text + "\"";
    line += formatText(
        " at {} {}, {} x {}",
        {textOf(static_cast<int>(box.x)), textOf(static_cast<int>(Stage::windowSize().height - box.top())),
         textOf(static_cast<int>(box.width)), textOf(static_cast<int>(box.height))});
    return TouchDispatcher::reaches(node, middleOf(node)) ? line + ", tappable" : line;
}

// A node outside the screen is listed only if one of its descendants is on the screen.
std::string linesOf(const Node& node, int depth) {
    if (!node.visible()) return {};
    std::string childLines;
    for (const Node* child : node.children()) childLines += linesOf(*child, depth + 1);
    if (childLines.empty() && !isOnScreen(node)) return {};
    return std::string(2 * depth, ' ') + describe(node) + "\n" + childLines;
}

}  // namespace

bool ScreenSearch::matches(std::string_view text, std::string_view pattern) {
    const std::size_t star = pattern.find('*');
    if (star == std::string_view::npos) return text == pattern;
    if (!text.starts_with(pattern.substr(0, star))) return false;
    for (std::size_t rest = star; rest <= text.size(); ++rest)
        if (matches(text.substr(rest), pattern.substr(star + 1))) return true;
    return false;
}

bool ScreenSearch::shows(std::string_view pattern) {
    return showsBelow(Stage::runningScene(), pattern);
}

bool ScreenSearch::shows(std::string_view nodePattern, std::string_view textPattern) {
    return std::ranges::any_of(choose(Stage::runningScene(), nodePattern, isSeen),
                               [&](const Node* each) { return showsBelow(each, textPattern); });
}

std::vector<std::string> ScreenSearch::texts() {
    std::vector<std::string> all;
    for (const Node* node : allBelow(Stage::runningScene(), isSeenText)) all.push_back(textOfNode(*node));
    return all;
}

std::string ScreenSearch::textSizes() {
    std::string lines;
    for (const Node* node : allBelow(Stage::runningScene(), isSeenText))
        if (const auto* label = dynamic_cast<const Label*>(node))
            lines +=
                textOf(static_cast<int>(std::round(textSizeOf(*label)))) + " \"" + textOfNode(*node) + "\"\n";
    return lines;
}

const Node* ScreenSearch::find(std::string_view nodePattern) {
    return frontmost(choose(Stage::runningScene(), nodePattern, isSeen));
}

std::optional<Vec2> ScreenSearch::placeOf(std::string_view nodePattern) {
    const Node* found = find(nodePattern);
    return found ? std::optional(middleOf(*found)) : std::nullopt;
}

bool ScreenSearch::scrollTo(std::string_view nodePattern) {
    std::vector<WeakPtr<ScrollView>> lists;
    const std::function<void(Node&)> collect = [&](Node& each) {
        if (!each.visible()) return;
        if (auto* list = dynamic_cast<ScrollView*>(&each); list && isSeen(*list)) lists.emplace_back(list);
        for (Node* child : each.children()) collect(*child);
    };
    if (Scene* scene = Stage::runningScene()) collect(*scene);
    return std::any_of(lists.rbegin(), lists.rend(),
                       [&](const auto& list) { return list && search(*list.get(), nodePattern); });
}

std::string ScreenSearch::tree() {
    const Scene* scene = Stage::runningScene();
    return scene ? linesOf(*scene, 0) : "";
}

std::string ScreenSearch::className(const Node& node) {
    static std::unordered_map<std::type_index, std::string> names;
    std::string& known = names[typeid(node)];
    if (known.empty()) {
        int status = 0;
        const std::unique_ptr<char, decltype(&std::free)> name(
            abi::__cxa_demangle(typeid(node).name(), nullptr, nullptr, &status), &std::free);
        const std::string full = status == 0 ? name.get() : typeid(node).name();
        known = full.substr(full.rfind(':') + 1);
    }
    return known;
}
