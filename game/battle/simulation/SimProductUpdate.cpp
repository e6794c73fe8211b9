#include "game/battle/simulation/SimProductUpdate.h"

#include "game/app/Constants.h"
#include "game/battle/simulation/SimSelector.h"
#include "game/data/ProductData.h"
#include "game/market/ProductUpdate.h"

namespace {

constexpr float selectorRise = 200;
constexpr int selectorZ = 5;

}  // namespace

bool SimProductUpdate::init() {
    if (!initWindow("SimProductUpdate", "Product Update Simulation")) return false;
    const ProductData::List dragons = ProductData::allActiveProductData();
    std::vector<std::string> names;
    for (const auto& dragon : dragons) names.push_back(dragon->myProduct.my_name);
    const SimSelector* selector = add(SimSelector::create({.picture = simulationPath + "bg-product-cell.png",
                                                           .names = names,
                                                           .textWhenEmpty = "No Dragon"}),
                                      panelSize.middle() + scaled(0, selectorRise), selectorZ);
    addAction("update", "Update", 0, [selector, dragons] {
        if (selector->selected() < 0) return;
        ProductUpdate::open(dragons[selector->selected()]);
    });
    return true;
}
