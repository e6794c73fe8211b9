#include "game/campaign/ChosenTeam.h"

#include <algorithm>
#include <numeric>

#include "game/app/TagManager.h"
#include "game/ui/AlertView.h"

namespace {

constexpr size_t frontRowSize = 2;

}  // namespace

ChosenTeam::ChosenTeam(BattleType mode)
    : modeNumber(static_cast<int>(mode)), members(TagManager::maxFighterInTeam(modeNumber)) {
    ProductData::List displaced;  // dragons whose saved place is already occupied
    for (const ProductData::Pointer& dragon : ProductData::getFighterList(modeNumber)) {
        const size_t place = dragon->myFighter.getFighterOrder(modeNumber) - 1;
        if (place >= members.size())
            dragon->myFighter.removeFighterFromTeam(modeNumber);
        else if (members[place])
            displaced.push_back(dragon);
        else
            members[place] = dragon;
    }
    for (const ProductData::Pointer& dragon : displaced) {
        dragon->myFighter.removeFighterFromTeam(modeNumber);
        add(dragon);
    }
}

bool ChosenTeam::has(const ProductData& dragon) const {
    return dragon.myFighter.getFighterOrder(modeNumber) != -1;
}

bool ChosenTeam::isFull() const {
    return std::ranges::count(members, nullptr) == 0;
}

bool ChosenTeam::canFight() const {
    return ProductData::getFighterList(modeNumber).size() >= minToFight;
}

std::vector<size_t> ChosenTeam::frontRow() const {
    std::vector<size_t> places(members.size());
    std::iota(places.begin(), places.end(), 0);
    std::ranges::stable_partition(places, [this](size_t place) { return members[place] != nullptr; });
    places.resize(frontRowSize);
    return places;
}

int ChosenTeam::findSlotNo(const ProductData::Pointer& dragon) const {
    return dragon && has(*dragon) ? dragon->myFighter.getFighterOrder(modeNumber) - 1 : 0;
}

ProductData::List ChosenTeam::loadFighterInfo(int sortKind, int element) {
    ProductData::List dragons = ProductData::sortAllProductData(sortKind);
    if (element != 0)
        std::erase_if(dragons,
                      [element](const auto& dragon) { return dragon->productInfo.element != element; });
    return dragons;
}

void ChosenTeam::add(const ProductData::Pointer& dragon) {
    const auto place = std::ranges::find(members, nullptr);
    if (place == members.end() || has(*dragon)) return;
    *place = dragon;
    dragon->myFighter.addFighterInTeam(modeNumber, static_cast<int>(place - members.begin()) + 1);
}

void ChosenTeam::remove(const ProductData::Pointer& dragon) {
    std::ranges::replace(members, dragon, nullptr);
    dragon->myFighter.removeFighterFromTeam(modeNumber);
}

bool ChosenTeam::checkCanFight() const {
    if (!canFight()) showAlert("Select Dragons", "Select at least 2 Dragons to battle");
    return canFight();
}
