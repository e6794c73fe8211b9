#include "game/market/FusionRecipe.h"

#include <algorithm>
#include <map>
#include <set>

#include "game/data/Elements.h"
#include "game/data/NumberRecord.h"

ProductData::List FusionCreationInfo::candidates() const {
    if (productId > 0) return ProductData::allActiveProductDataForProductId(productId);
    if (element == 0) return stars == 0 ? ProductData::allActiveProductData() : ProductData::List{};
    return stars == 0 ? ProductData::allActiveProductDataForElemental(element)
                      : ProductData::allActiveProductDataForStar(stars);
}

namespace FusionRecipe {
namespace {

constexpr const char* noRecipe = "0";
constexpr int standInKind = 2808;  // the dragon required instead of one that doesn't exist

Target targetOf(const DBProductInfo& kind) {
    Target target{kind};
    std::map<int, int> slotsOfKind;
    for (const FusionCreationInfo& slot : getCreationInfo(kind)) {
        ++target.total;
        if (slot.productId > 0 && std::ssize(slot.candidates()) > slotsOfKind[slot.productId]++)
            ++target.satisfied;
    }
    return target;
}

float ratioOf(const Target& target) {
    return static_cast<float>(target.satisfied) / static_cast<float>(std::max(1, target.total));
}

// Sorts by the share of satisfied slots, highest first. Doesn't use std::sort, because the order in which it
// leaves equal shares depends on the standard library.
void sortForIndex(std::vector<Target>& list, int first, int last) {
    if (first >= last) return;
    const float pivot = ratioOf(list[(first + last) / 2]);
    int low = first, high = last;
    while (low <= high) {
        while (ratioOf(list[low]) > pivot) ++low;
        while (ratioOf(list[high]) < pivot) --high;
        if (low <= high) std::swap(list[low++], list[high--]);
    }
    sortForIndex(list, first, high);
    sortForIndex(list, low, last);
}

}  // namespace

Slots getCreationInfo(const DBProductInfo& target) {
    Slots slots;
    if (target.fusion_recipe == noRecipe) {
        for (const int stars : {1, 1, 2, 2, 3, 3}) slots.push_back({0, target.element, stars, 1});
        return slots;
    }
    for (const std::string& item : componentsSeparatedByString(target.fusion_recipe, ";")) {
        const std::vector<int> fields = NumberRecord::read(item);
        if (fields.size() != 4) {
            slots.push_back({0, target.element, 0, 1});
            continue;
        }
        const bool isKnown = DBProductInfo::create(fields[0]).productid != 0;
        slots.push_back({isKnown ? fields[0] : standInKind, target.element, fields[2], fields[3]});
    }
    return slots;
}

Slots filled(const DBProductInfo& target) {
    Slots slots = getCreationInfo(target);
    std::set<int> taken;
    for (FusionCreationInfo& slot : slots) {
        if (slot.productId == 0) continue;
        ProductData::List dragons = slot.candidates();
        std::ranges::stable_sort(dragons, {}, [](const auto& dragon) { return dragon->myProduct.my_level; });
        for (const auto& dragon : dragons)
            if (!slot.isFull() && taken.insert(dragon->myProduct.my_productid).second)
                slot.chosen.push_back(dragon);
    }
    return slots;
}

std::vector<Target> targets(int element) {
    std::vector<Target> list;
    for (int each = 1; each <= Elements::numberofElement(); ++each) {
        if (element != 0 && each != element) continue;
        for (const int stars : {4, 5, 6})
            for (const DBProductInfo& kind : DBProductInfo::getElementalWithStarALLProducts(each, stars, 0))
                if (kind.fusion_recipe != noRecipe &&
                    !ProductData::getProductDataForProductId(kind.productid))
                    list.push_back(targetOf(kind));
    }
    sortForIndex(list, 0, static_cast<int>(list.size()) - 1);
    return list;
}

}  // namespace FusionRecipe
