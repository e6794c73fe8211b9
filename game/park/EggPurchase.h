// An egg on its way into a nursery: the nursery with a free place is pointed out, and a tap on it pays for the egg. Eggs
// from breeding and from challenges go the same way without a price.
#pragma once

#include <functional>

class DBProductInfo;

namespace EggPurchase {

void createProductEgg(const DBProductInfo& kind, int nursery);  // begins
// Called right after: the egg costs nothing, and `placed` is among the writes of its purchase (Trade.h).
void makeFree(std::function<void()> placed);
void createProductFromBreedLab();               // the same for a bred egg, which ends the breeding
void whenPlaced(std::function<void()> placed);  // the same for an egg that keeps its price
void createProduct();                           // the nursery was tapped
void cancel();

}  // namespace EggPurchase
