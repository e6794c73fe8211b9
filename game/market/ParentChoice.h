// Two lists for choosing the parents of a breeding, with the chosen ones above them and the start button.
// Fills the panel that it is added to.
#pragma once

#include <array>
#include <functional>
#include <optional>

#include "game/data/ProductData.h"
#include "game/ui/CanvasList.h"

class ParentChoice : public Node {
public:
    using Start = std::function<void(const ProductData& left, const ProductData& right)>;
    static ParentChoice* create(Size room, Start start) { return make<ParentChoice>(room, std::move(start)); }
    bool init(Size room, Start start);

private:
    enum Side { left, right };
    static Side other(Side side) { return side == left ? right : left; }
    static float signOf(Side side) { return side == left ? -1 : 1; }

    void loadTableView(Side side, float top, float height);
    void fillRow(DesignCanvas& row, Side side, int position);
    void showPicks();
    void showPick(Side side);
    void buttonCallBack(Side side, int position);
    void loadMessageShow(std::string_view text);

    // The kind that the current goal still requires from this list; 0 when none.
    int wantedKind(Side side) const;
    bool isPointedAt(Side side, int position) const;
    int pickedKind(Side side) const;

    Start whenStarted;
    ProductData::List productList;
    std::array<std::optional<int>, 2> pickedParents;  // indices in productList
    std::array<int, 2> goalKinds{};                   // required by the current goal; 0: none
    std::array<WeakPtr<CanvasList>, 2> tables;
    WeakPtr<DesignCanvas> stage;
    int rowCount = 0;  // includes the empty rows that are added when there are few dragons
    float growth = 1;  // scale of the parents, larger on tall screens
};

// A parent on its pedestal, facing the centre.
void addParent(Node& scene, const ProductData& dragon, Vec2 foot, float scale);
