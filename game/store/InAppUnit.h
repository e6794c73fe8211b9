// An item of the store: a pack, a chest, gems or the battle pass. Both the cards and the purchase use its
// content. Owned by the catalogue for the whole run; engine thread only.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/data/ResourceList.h"

class InAppUnit {
public:
    using List = std::vector<InAppUnit*>;

    // Unknown ids return "pack2"; null only if a damaged catalogue lacks that too.
    static InAppUnit* createInAppUnitNormal(const std::string& id);
    // Returns the units in the given order or, at random, in reverse. Skips damaged units, so the list
    // may be shorter or empty.
    static List loadInAppForList(std::string_view commaList);
    static List loadInAppForList(const std::vector<std::string>& ids);
    static List loadInAppOfKinds(std::initializer_list<std::string_view> kinds);  // "pack": pack1 to pack10
    static List loadAllInApp();
    static InAppUnit* randomOf(const List& units);  // a random unit; null when the list is empty
    static InAppUnit* loadInAppForProductIdentifier(std::string_view storeIdentifier);  // null when unknown

    // For app stores that must be asked for a few prices at a time. The first function collects all units on
    // sale, the second one returns the store ids of some of them, separated by ";".
    static void loadSelectedInappUnit();
    static std::string getInappIdsBetween(int first, int end);
    // Stores the first local price that the app store returns for a unit. Ignores dollars.
    static void updateAllInAppUnit(const std::string& storeIdentifier, const std::string& currency,
                                   float amount);

    // Whole percentages, rounded down; 0 when there is no gain or nothing to compare with.
    static int getInAppBonusPercentage(const InAppUnit* unit, int resourceId);
    static int getInAppPriceDiscountPercentage(const InAppUnit* unit);
    static std::string getOriginalLocalPrice(int discountPercent, float amount);

    static bool isFirstTimePurchase();  // whether the next purchase gets the bonus of the first one

    // `word` is "pack", "chest" or "bucks".
    bool isKind(std::string_view word) const { return kind.find(word) != std::string::npos; }
    bool isBattlePass() const;
    // Whether a purchase would double its gems now.
    bool isDoubled() const { return isKind("bucks") && isFirstTimePurchase(); }
    ResourceList grantedList(bool allowsDoubling) const;  // the resources granted now
    int gems() const;  // without doubling; also the number of VIP points for buying it
    bool hasLocalPrice() const;
    bool isDiscounted() const;
    std::string priceText() const;     // "$4.99" or "EUR 4.49"
    std::string oldPriceText() const;  // before the discount
    // The percentage on its badge: discount and extra gems together; for special packs only the discount.
    int offerPercentage() const;
    int checkAnimationId();  // sets and returns `animationId`, the sparks over a pack or chest; 0 for none

    std::string unitId;      // "pack2"
    std::string identifier;  // id in the app store
    std::string displayName, kind;
    std::string price, fullPrice;              // in dollars: "4.99"
    std::string rewardList, normalRewardList;  // with and without the bonus
    int productId = -1;                        // kind of its dragon; -1: none
    int reservedNumber = 0;
    bool reservedFlag = false;
    std::string localPrice = "0", currencyCode = "0";
    int animationId = 0;
    std::string picturePath, boxPicturePath;
    bool adsUnlock = false;  // can be earned by watching videos
};
