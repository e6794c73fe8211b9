// Places an egg in a nursery: points to a nursery with a free place, and a tap on it pays for the egg. Eggs
// from breeding and challenges are placed the same way for free.
#pragma once

#include <functional>

class DBProductInfo;

namespace EggPurchase {

void createProductEgg(const DBProductInfo& kind, int nurseryIndex);  // starts the purchase
// Call it right after createProductEgg: makes the egg free. `placed` is called in the purchase's transaction.
void makeFree(std::function<void()> placed);
void createProductFromBreedLab();               // makes a bred egg free; placing it ends the breeding
void whenPlaced(std::function<void()> placed);  // like makeFree, but the player pays for the egg
void createProduct();                           // buys the egg; called when the nursery is tapped
void cancel();

}  // namespace EggPurchase
