// One thing that the store sells: a pack, a chest, gems or the battle pass. What a card shows of it and what buying it
// grants both come from here. The units belong to the catalogue and stay for the run; engine thread only.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "game/data/ResourceList.h"

class InAppUnit {
public:
    using List = std::vector<InAppUnit*>;

    // The unit of an id. "pack2" stands in for an unknown one; null only when a damaged catalogue lacks that too.
    static InAppUnit* createInAppUnitNormal(const std::string& id);
    // In their order or the reverse one, by chance. Damaged units are left out, so the list may be shorter, or empty.
    static List loadInAppForList(std::string_view commaList);
    static List loadInAppForList(const std::vector<std::string>& ids);
    static List loadInAppOfKinds(std::initializer_list<std::string_view> kinds);  // "pack": pack1 to pack10
    static List loadAllInApp();
    static InAppUnit* drawFrom(const List& units);  // null from an empty list
    static InAppUnit* loadInAppForProductIdentifier(std::string_view storeIdentifier);  // null when unknown

    // For an app store that is asked for its prices in portions: all that is on sale, and identifiers of these joined by ";".
    static void loadSelectedInappUnit();
    static std::string getInappIdsBetween(int first, int end);
    // Its answer.
    static void updateAllInAppUnit(const std::string& storeIdentifier, const std::string& currency,
                                   float amount);

    // Whole percents; 0 when there is no gain, or nothing to compare with.
    static int getInAppBonusPercentage(const InAppUnit* unit, int resourceId);
    static int getInAppPriceDiscountPercentage(const InAppUnit* unit);
    static std::string getOriginalLocalPrice(int discountPercent, float amount);

    static bool isFirstTimePurchase();  // nothing was bought yet

    bool isKind(std::string_view word) const {
        return kind.find(word) != std::string::npos;
    }  // "pack", "chest", "bucks"
    bool isBattlePass() const;
    bool isDoubled() const { return isKind("bucks") && isFirstTimePurchase(); }  // when it is bought now
    ResourceList grantedList(bool doublesFirstGems) const;  // the resources that it brings now
    int gems() const;  // without that doubling; buying it brings as many VIP points
    bool hasLocalPrice() const;
    bool isDiscounted() const;
    std::string priceText() const;     // "$4.99" or "EUR 4.49"
    std::string oldPriceText() const;  // before the discount
    int offerPercentage() const;       // the number on its badge: discount and extra gems together
    int checkAnimationId();            // the figure of its opening pack or chest; 0 for none

    std::string unitId;      // "pack2"
    std::string identifier;  // in the app store
    std::string displayName, kind;
    std::string price, fullPrice;              // in dollars: "4.99"
    std::string rewardList, normalRewardList;  // with and without the bonus
    int productId = -1;                        // its dragon
    int reservedNumber = 0;
    bool reservedFlag = false;
    std::string localPrice = "0", currencyCode = "0";
    int animationId = 0;
    std::string picturePath, boxPicturePath;
    bool adsUnlock = false;  // offered for watching videos
};
