// A dragon that walks around in its habitat, which owns it and handles taps.
#pragma once

#include "game/park/PlacedNode.h"

class ProductBody;

class Product : public PlacedNode {
public:
    static Product* create(int index) { return make<Product>(index); }
    bool init(int index);

    void addAllAnimation();               // recreates the body after it has grown
    void setProductzOrder();              // sets its position and z-order in the habitat
    void hopIn(Vec2 from, float wait);    // lets a new dragon hop in after the wait, hidden until then
    void flyHome(Vec2 nest, float wait);  // lets a newborn fly home from its nest, above all buildings
    void updateObjectAtIndex(int index) { objectIndex = index; }
    void hideWhileBreeding();  // parents are shown at the breed lab instead
    void pauseBody(bool pauses);
    // Height of the head above the habitat's lower edge while the dragon is in its place; 0 without a body.
    float headHeight() const;

private:
    void moveFrom(Vec2 place, float size);
    void changeParent(Node& parent, Vec2 place, int z);

    WeakPtr<ProductBody> figureBody;
};
