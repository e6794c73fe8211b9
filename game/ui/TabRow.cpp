#include "game/ui/TabRow.h"

#include "engine/scene/Sprite.h"
#include "game/ui/CardList.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr float captionShare = 0.88f;  // share of the picture's width
constexpr const char* captionName = "lblTitle";

}  // namespace

TabRow* TabRow::create(std::vector<Tab> tabs, Style style, std::function<void(int)> chosen) {
    return make<TabRow>(std::move(tabs), style, std::move(chosen));
}

bool TabRow::init(std::vector<Tab> allTabs, Style look, std::function<void(int)> chosen) {
    if (!Menu::init()) return false;
    tabs = std::move(allTabs);
    style = look;
    for (const Tab& tab : tabs) {
        ImageItem* item = PanelTexts::createButton(tab.picture, tab.selectedPicture);
        item->setName(tab.name);
        item->setScale(scaled(style.scale) * CardList::growth());
        item->setCallback([this, chosen, id = tab.id](MenuItem*) {
            if (style.sound) style.sound();
            if (id == selectedId) return;
            select(id);
            chosen(id);
        });
        Label* caption = PanelTexts::createLabel(tab.caption, style.captionSize);
        PanelTexts::addLabelOutline(caption);
        caption->shrinkToFit({captionShare * item->size().width, 0});
        caption->setName(captionName);
        item->add(caption, {item->middle().x, style.captionHeight * item->size().height}, 1);
        addChild(item, 0, tab.id);
    }
    alignInRow(scaled(style.gap));
    return true;
}

void TabRow::select(int id) {
    selectedId = id;
    for (const Tab& tab : tabs) {
        ImageItem* item = button(tab.id);
        item->setNormalPicture(Sprite::create(tab.id == id ? tab.selectedPicture : tab.picture));
        item->child<Label>(captionName)
            ->setTextColor(tab.id == id ? style.selectedCaptionColor : style.otherCaptionColor);
    }
}
