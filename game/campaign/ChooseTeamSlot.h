// A slot in the team choices that shows a dragon's figure. ChosenTeam stores which dragon is in it.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/campaign/ChosenTeam.h"

class ChooseTeamSlot : public Node {
public:
    using Row = std::vector<WeakPtr<ChooseTeamSlot>>;
    // Creates a dragon's figure, whose origin is then placed at the slot's origin.
    using MakeFigure = std::function<Node*(ProductData& dragon)>;

    static ChooseTeamSlot* create(MakeFigure maker) { return make<ChooseTeamSlot>(std::move(maker)); }
    bool init(MakeFigure maker);

    // `slots` must have one slot for each place in the team.
    static void showTeam(const Row& slots, const ChosenTeam& team);
    // Null empties the slot. A dragon that is already shown keeps its figure, so its animation continues.
    void setProductData(const ProductData::Pointer& dragon);
    void showSlotInfo(std::string_view text);  // shows a text that rises from the slot

private:
    MakeFigure makeFigure;
    ProductData::Pointer shown;
};
