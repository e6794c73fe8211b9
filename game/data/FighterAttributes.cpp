#include "game/data/FighterAttributes.h"

#include <algorithm>

#include "game/Panels.h"
#include "game/data/DBFighterEvolve.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBFighterUpdate.h"
#include "game/data/DBProductInfo.h"
#include "game/data/ProductData.h"

FighterAttributes FighterAttributes::create(std::shared_ptr<ProductData> dragon) {
    updateUserInfo("FighterAttributes");
    if (!dragon) return {};
    const DBMyFighter& row = dragon->myFighter;
    return {row.power, row.attack, row.defence, row.defence + row.health, row.speed, std::move(dragon)};
}

FighterAttributes FighterAttributes::create(int productId, int level) {
    return create(DBProductInfo::create(productId), level);
}

FighterAttributes FighterAttributes::create(const DBProductInfo& kind, int level) {
    return create(kind, DBFighterInfo::create(kind.productid), level);
}

FighterAttributes FighterAttributes::create(const DBProductInfo& kind, const DBFighterInfo& info, int level) {
    FighterAttributes result;
    if (kind.productid == 0 || info.productid == 0) return result;
    result = {info.power, info.attack, info.defence, info.defence + info.health, info.speed};
    const auto grow = [&result](int times, int power, int attack, int defence, int health, int speed) {
        result.power += times * power;
        result.attack += times * attack;
        result.defence += times * defence;
        result.maxHealth += times * health;
        result.speed += times * speed;
    };

    // Each level adds the growth of its tier; each completed tier adds its evolution bonus.
    const int lastTier = 5;
    int remaining = level - 1, reached = 0;
    for (int tier = 0; tier <= lastTier && remaining > 0; ++tier) {
        const auto update = DBFighterUpdate::create(tier, kind.rarity);
        const auto evolve = DBFighterEvolve::create(tier, kind.rarity);
        const int levels =
            std::clamp(evolve.level_cap - reached, 0, remaining);  // 0 for a tier without a row
        grow(levels, update.power, update.attack, update.defence, update.health, update.speed);
        remaining -= levels;
        reached += levels;
        if (remaining > 0)
            grow(1, evolve.power_bonus, evolve.attack_bonus, evolve.defence_bonus, evolve.health_bonus,
                 evolve.speed_bonus);
    }
    return result;
}
