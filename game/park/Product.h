// A dragon that walks around in its habitat, which owns it and handles taps.
#pragma once

#include "game/park/PlacedNode.h"

class ProductBody;

class Product : public PlacedNode {
public:
    static Product* create(int index) { return make<Product>(index); }
    bool init(int index);

    void addAllAnimation();   // recreates the body after it has grown
    void setProductzOrder();  // sets its position and z-order in the habitat
    void hopIn(Vec2 from);    // lets a new dragon hop in from a point of the habitat's space
    // Lets a newborn dragon fly home from its nest, a point of the window, above all buildings. Hidden during
    // the wait. Until it lands, its parent is the island. Returns the duration of the flight.
    float flyHome(Vec2 nest, float wait);
    void updateObjectAtIndex(int index) { objectIndex = index; }
    void hideWhileBreeding();  // parents are shown at the breed lab instead
    void pauseBody(bool pauses);
    // Height of the head above the habitat's lower edge while the dragon is in its place; 0 without a body.
    float headHeight() const;

private:
    void moveFrom(Vec2 place, float size);
    void arriveAt(Node& home);
    void changeParent(Node& parent, Vec2 place, int z);

    WeakPtr<ProductBody> figureBody;
};
