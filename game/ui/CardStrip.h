// A horizontal list of cards of equal size, centred while they fit. Cards are drawn when they come into view.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/ui/DesignCanvas.h"

class CardStrip : public TableView, public TableViewDataSource {
public:
    // Draws a card around the canvas's origin. Called repeatedly during the strip's lifetime.
    using Draw = std::function<void(DesignCanvas& canvas, int card)>;

    static CardStrip* create(Size view) { return make<CardStrip>(view); }
    bool init(Size view);

    // Replaces the cards and keeps the scroll position.
    void fill(int cardCount, float width, Draw drawing);
    void showCard(int card);               // scrolls the card to the centre, as far as possible
    DesignCanvas* cardAt(int card) const;  // null while the card isn't visible

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return count; }
    Size tableCellSizeForIndex(TableView*, std::ptrdiff_t card) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t card) override;

private:
    float marginBefore(std::ptrdiff_t card) const;

    int count = 0;
    float cardWidth = 0;
    Draw draw;
};
