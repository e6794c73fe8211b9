#include "game/ui/StarRow.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"

Node* loadProductStar(int count, float starWidth, float gap) {
    Node* row = Node::create();
    for (int i = 0; i < count; ++i) {
        Sprite* star = Sprite::create(elementPath + "product-star.png");
        fitWidth(*star, starWidth);
        const float left = static_cast<float>(i) * (starWidth + gap);
        row->add(star, {left + starWidth / 2, shownSize(*star).height / 2});
        row->setSize({left + starWidth, 0});
    }
    return row;
}
