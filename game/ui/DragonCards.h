// Dragons as panels list them: the square card in the colour of the element, with level and stars, and the rows of stars
// and tier marks alone. Callers find the parts again by their names.
#pragma once

#include <string>

#include "game/EngineNames.h"

namespace engine {
class Node;
}
class DBMyProduct;
class DBProductInfo;
class ProductData;

struct DragonCards {
    // Begin at the node's origin, each star as wide as told.
    static Node* loadProductStar(int count, float width, float gap);
    static Node* loadProductStar(const DBProductInfo& kind, float width, float gap);
    static Node* loadProductStar(const DBProductInfo& kind, float width);
    // One mark for each evolution that the kind has; the reached ones "imgTierCompleted0", ...1 are in sight.
    static Node* loadProductTier(const DBProductInfo& kind, const DBMyProduct& owned, float width);

    // The card's lower left corner is the node's origin. "btnProductInfo" is the frame, a ScrollableButton without a
    // callback; "selShadeSpr" and "selMarkSpr" are hidden and mark a chosen card. `fullSize` leaves the device scale out.
    static Node* loadProductInfo(const ProductData& dragon, bool fullSize);
    static Node* loadProductInfo(const DBProductInfo& kind, bool fullSize);
    // The blue badge at a card's upper right corner, "levelPlate".
    static Node* loadLevelPlate(const std::string& level);
    // The dragon itself, moving, on a button "btnProductInfo" (in "btnMenu") that can't be seen.
    static Node* loadProductIdealAnimSeq(const ProductData& dragon);
};
