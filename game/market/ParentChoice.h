// The two lists from which the parents of a breeding are picked, with the picked ones above them and the button to start.
// It fills the panel that it is added to.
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

    // The kind that the guided goal still wants from a list; 0 when it wants none.
    int wantedKind(Side side) const;
    bool isPointedAt(Side side, int position) const;
    int kindPicked(Side side) const;

    Start whenStarted;
    ProductData::List productList;
    std::array<std::optional<int>, 2> pickedParents;  // positions in that list
    std::array<int, 2> goalKinds{};
    std::array<WeakPtr<CanvasList>, 2> tables;
    WeakPtr<DesignCanvas> stage;
    int rowCount = 0;  // below few dragons there are free rows
    float growth = 1;  // of the parents, on a tall screen
};

// A parent on its dais, which looks towards the middle.
void addParent(Node& scene, const ProductData& dragon, Vec2 foot, float scale);
