// A dragon that walks about in its habitat. The habitat holds it and takes the taps.
#pragma once

#include "game/park/PlacedNode.h"

class ProductBody;

class Product : public PlacedNode {
public:
    static Product* create(int index) { return make<Product>(index); }
    bool init(int index);

    void addAllAnimation();               // draws the body anew, after it has grown
    void setProductzOrder();              // takes its place in the habitat
    void hopIn(Vec2 from, float wait);    // a newcomer, from that side of the habitat; nobody sees it earlier
    void flyHome(Vec2 nest, float wait);  // a newborn, all the way from there and above all buildings
    void updateObjectAtIndex(int index) { objectIndex = index; }
    void hideWhileBreeding();  // a parent is seen at the breed lab instead
    void pauseBody(bool pauses);
    float headHeight() const;  // above the habitat's foot, once it stands in its place; 0 without a body

private:
    void moveFrom(Vec2 place, float size);
    void changeParent(Node& parent, Vec2 place, int z);

    WeakPtr<ProductBody> figureBody;
};
