// One place of a team in the two team choices: it shows the figure of the dragon that stands there. ChosenTeam keeps
// who that is.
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
    using MakeFigure = std::function<Node*(ProductData& dragon)>;  // placed around the slot's origin

    static ChooseTeamSlot* create(MakeFigure maker) { return make<ChooseTeamSlot>(std::move(maker)); }
    bool init(MakeFigure maker);

    // One slot for each place of the team.
    static void showTeam(const Row& slots, const ChosenTeam& team);
    // Null empties it. A dragon that stands there already keeps its figure, which goes on moving.
    void setProductData(const ProductData::Pointer& dragon);
    void showSlotInfo(std::string_view text);  // rises from the slot

private:
    MakeFigure makeFigure;
    ProductData::Pointer shown;
};
