#include "game/data/RandomDragon.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/app/Texts.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"

namespace RandomDragon {

int starsOfRoll(std::string_view chances, int roll) {
    constexpr float rollsPerPercent = rolls / 100;
    int star = 1, bound = 0;
    for (const std::string& percent : componentsSeparatedByString(chances, ",")) {
        bound += static_cast<int>(engine::toFloat(percent) * rollsPerPercent);
        if (roll < bound) return star;
        ++star;
    }
    return 1;
}

int stars(std::string_view chances) {
    return starsOfRoll(chances, static_cast<int>(engine::Random::system() % rolls));
}

std::optional<int> kind(std::string_view chances, int element) {
    const int star = stars(chances), level = PlayerState::currentUser->level;
    std::vector<DBProductInfo> kinds;
    if (element != anyElement) {
        kinds = DBProductInfo::getElementalWithStarALLProducts(element, star, level);
        if (kinds.empty()) kinds = DBProductInfo::getElementaLALLProducts(element, level);
    }
    if (kinds.empty()) kinds = DBProductInfo::getStarLALLProducts(star, level);
    if (kinds.empty()) kinds = DBProductInfo::getLevelALLProducts(level);
    if (kinds.empty()) return {};
    return kinds[engine::Random::system() % kinds.size()].productid;
}

std::string fairPrice(const std::string& price, const std::vector<DBProductInfo>& kinds) {
    const auto gems = [](const std::string& text) {
        return Resources::getAmountResource(text, ResourceId::bucks);
    };
    int highest = 0;
    for (const DBProductInfo& kind : kinds) highest = std::max(highest, gems(kind.price));
    return highest > 0 && highest < gems(price) ? ResourceList(ResourceId::bucks, highest).text() : price;
}

}  // namespace RandomDragon
