#include "game/battle/FighterBench.h"

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/ui/Buttons.h"

namespace {

// Relative to the team's upper corner of the screen; x points inwards and y down. A seat is the place of a
// dragon that isn't on the field.
constexpr Vec2 portraitPlace{50, 40}, firstSeat{52, 200};
constexpr float portraitScale = 0.52f, tileInPortrait = 0.72f, seatScale = 0.55f, seatStep = 88;
constexpr int seatsInColumn = 3;
// Inside a dragon's tile.
constexpr float headWidth = 124, badgeInset = 8, badgeScale = 1.6f;

std::string tileOf(const Fighter& fighter) {
    return elementBackgroundPath + "background-element-" + std::to_string(fighter.element()) + ".png";
}

void addHead(Node& tile, const FighterObjects& fighter) {
    Sprite* head = tile.add(Sprite::create(fighter.icon()), tile.middle());
    head->setFlippedX(fighter.isOwned);
    fitWidth(*head, headWidth);
    if (fighter.isAlive()) return;
    tile.setColor(standardGrey);
    head->setColor({80, 80, 80});
}

}  // namespace

bool FighterBench::init(const FighterObjects::List& team, int current, const Chosen& chosen) {
    FighterObjects& onField = *team[current];
    const Size screen = Stage::safeArea().size();
    const auto fromCorner = [&](Vec2 place) {
        return Vec2{onField.isOwned ? scaled(place.x) : screen.width - scaled(place.x),
                    screen.height - scaled(place.y)};
    };

    addChild(onField.loadProgressBar_2());
    Sprite* frame =
        add(Sprite::create(imagesFightPath + "change-fighter-button.png"), fromCorner(portraitPlace), 1);
    frame->setScale(scaled(portraitScale));
    Sprite* tile = frame->add(Sprite::create(tileOf(onField)), frame->middle());
    tile->setScale(tileInPortrait);
    addHead(*tile, onField);

    int seat = 0;
    for (int index = 0; index < std::ssize(team); ++index) {
        if (index == current) continue;
        const FighterObjects& fighter = *team[index];
        const int column = seat / seatsInColumn, row = seat++ % seatsInColumn;
        ImageItem* button = addButton(
            *this,
            {.name = (fighter.isOwned ? "bench-" : "opponent-bench-") + std::to_string(index),
             .picture = tileOf(fighter),
             .title = "",
             .at =
                 fromCorner(firstSeat + Vec2{static_cast<float>(column), static_cast<float>(row)} * seatStep),
             .scale = scaled(seatScale)},
            [chosen, index] { chosen(index); });
        addHead(*button, fighter);
        button->setEnabled(chosen && fighter.isAlive());
        if (!button->isEnabled()) continue;
        const Size size = button->size();
        button
            ->add(Sprite::create(fightFightDragonPath + "btn-swap.png"),
                  {size.width - badgeInset, size.height - badgeInset}, 1)
            ->setScale(badgeScale);
    }
    return true;
}
