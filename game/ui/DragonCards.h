// Dragons as shown in lists: the square card in the colour of the element, with level and stars, and separate
// rows of stars and tier marks. Callers find the parts by name.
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
    // Rows of stars that start at the node's origin; `width` is the width of one star.
    static Node* loadProductStar(int count, float width, float gap);
    static Node* loadProductStar(const DBProductInfo& kind, float width, float gap);
    static Node* loadProductStar(const DBProductInfo& kind, float width);
    // An empty mark for each evolution of the kind; reached ones are covered by "imgTierCompleted0" etc.
    static Node* loadProductTier(const DBProductInfo& kind, const DBMyProduct& owned, float width);

    // The node's origin is the card's lower left corner. "btnProductInfo" is the frame, a ScrollableButton
    // without a callback; "selShadeSpr" and "selMarkSpr" are hidden and mark a chosen card. `fullSize` omits
    // the device scale.
    static Node* loadProductInfo(const ProductData& dragon, bool fullSize);
    static Node* loadProductInfo(const DBProductInfo& kind, bool fullSize);
    // The blue badge at a card's upper right corner, named "levelPlate".
    static Node* loadLevelPlate(const std::string& level);
    // The animated dragon on an invisible button "btnProductInfo" (in "btnMenu").
    static Node* loadProductIdealAnimSeq(const ProductData& dragon);
};
