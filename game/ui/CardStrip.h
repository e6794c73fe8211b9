// A row of cards of one size that scrolls sideways; it stands in the middle while it fits. Cards are drawn as they come
// into view.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/ui/DesignCanvas.h"

class CardStrip : public TableView, public TableViewDataSource {
public:
    // Around the canvas's origin. It is called again and again, as long as the strip lives.
    using Draw = std::function<void(DesignCanvas& canvas, int card)>;

    static CardStrip* create(Size view) { return make<CardStrip>(view); }
    bool init(Size view);

    // Replaces the cards and stays where it was scrolled to.
    void fill(int cards, float width, Draw drawing);
    void showCard(int card);               // in the middle, as far as the strip reaches
    DesignCanvas* cardAt(int card) const;  // null while it is out of view

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return count; }
    Size tableCellSizeForIndex(TableView*, std::ptrdiff_t card) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t card) override;

private:
    float marginBefore(std::ptrdiff_t card) const;

    int count = 0;
    float cardWidth = 0;
    Draw draw;
};
