#include "game/ui/HudColumns.h"

#include <algorithm>

#include "game/Panels.h"
#include "game/ui/Layout.h"
#include "game/ui/NamePlate.h"

namespace {

constexpr float topRoom = 112, bottomRoom = 135;  // space for the top and bottom bar
constexpr float sideInset = 15, gap = 10, hiddenNameHeight = 12;
constexpr Size largestButton{84, 92};
constexpr int columnsZ = -1;  // below all panels on the HUD
constexpr const char* columnsName = "columns";

float fittingScale(Size button) {
    return std::min({1.0f, scaled(largestButton.width) / std::max(button.width, 1.0f),
                     scaled(largestButton.height) / std::max(button.height, 1.0f)});
}

}  // namespace

HudColumns* HudColumns::findOrCreate() {
    Node* hud = hudNode();
    if (!hud) return nullptr;
    if (HudColumns* columns = hud->child<HudColumns>(columnsName)) return columns;
    HudColumns* columns = make<HudColumns>();
    columns->setSize(hud->size());
    columns->scheduleUpdate();
    hud->addChild(columns, columnsZ, columnsName);
    return columns;
}

Menu* HudColumns::add(HudPlace place, MenuItem* button) {
    HudColumns* columns = findOrCreate();
    if (!columns) return nullptr;
    button->setPosition(0, 0);
    Menu* menu = Menu::create({button});
    columns->addChild(menu);
    const auto after = std::ranges::upper_bound(columns->entries, place, {}, &Entry::place);
    columns->entries.insert(after, {place, menu, button, sizeInParent(*button)});
    columns->layOut();
    return menu;
}

void HudColumns::arrange() {
    if (HudColumns* columns = findOrCreate()) columns->layOut();
}

// Checks every frame, so that buttons needn't report changes.
void HudColumns::update(float) {
    layOut();
}

void HudColumns::layOut() {
    for (const Entry& entry : entries)
        if (!entry.button && entry.menu) entry.menu->removeFromParent();
    std::erase_if(entries, [](const Entry& entry) { return !entry.menu || !entry.button; });
    layOutColumn(false);
    layOutColumn(true);
}

void HudColumns::layOutColumn(bool right) {
    const auto isInColumn = [right](const Entry& entry) {
        return (entry.place >= HudPlace::packs) == right && entry.menu->parent() && entry.button->parent() &&
               entry.button->visibleInTree();
    };
    const auto heightOf = [](const Entry& entry) {
        return entry.buttonSize.height * fittingScale(entry.buttonSize) + scaled(gap);
    };
    float needed = 0;
    for (const Entry& entry : entries)
        if (isInColumn(entry)) needed += heightOf(entry);
    if (needed == 0) return;

    const float shrink = std::min(1.0f, (size().height - scaled(topRoom + bottomRoom)) / needed);
    const float inset = scaled(sideInset + shrink * largestButton.width / 2);
    float top = size().height - scaled(topRoom);
    const Label* nameAbove = nullptr;
    for (const Entry& entry : entries) {
        if (!isInColumn(entry)) continue;
        const Label* name = nameOn(*entry.button);
        if (name && nameAbove && name->text() == nameAbove->text()) {
            nameAbove->parent()->setVisible(false);
            top += scaled(shrink * hiddenNameHeight);
        }
        if (name) name->parent()->setVisible(true);
        nameAbove = name;
        const float height = shrink * heightOf(entry);
        entry.menu->setPosition(right ? size().width - inset : inset, top - height / 2);
        entry.menu->setScale(shrink * fittingScale(entry.buttonSize));
        top -= height;
    }
}
