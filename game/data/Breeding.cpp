#include "game/data/Breeding.h"

#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/Duration.h"
#include "game/data/HalvedWait.h"
#include "game/data/NumberRecord.h"
#include "game/data/ProductData.h"
#include "game/data/RandomDragon.h"

using namespace engine;

namespace {

constexpr const char* recordKey = "lastTimeBreed";
constexpr int secondsPerGem = 360, secondsPastEnd = 10;
constexpr int fallbackKind = 2808;  // the result if no kind can be chosen and the left parent is gone

// Basic and heroic breeding. `duration` is used only while a record has no result.
constexpr struct {
    const char *duration, *starChances;
} crossBreedKinds[] = {{"10h", "56,34,8.5,1.45,0.05"}, {"2h", "1.48,20,78.42,0.05,0.05"}};

}  // namespace

std::string Breeding::getLastTimeBreed() {
    return Settings::getText(recordKey);
}

void Breeding::setLastTimeBreed(const std::string& record) {
    Settings::setText(recordKey, record);
}

std::optional<Breeding> Breeding::running() {
    const std::vector<int> parts = NumberRecord::read(getLastTimeBreed());
    if (parts.size() != 4 && parts.size() != 5) return {};
    const Breeding breeding{parts[0] == heroic ? heroic : basic, parts[1], parts[2], limitToNow(parts[3]),
                            parts.size() == 5 ? DBProductInfo::getProductInfo(parts[4]).productid : 0};
    if (breeding.start != parts[3] && isClockSet()) breeding.save();
    return breeding;
}

bool Breeding::isParent(const ProductData& dragon) {
    const auto breeding = running();
    const int key = dragon.myProduct.my_productid;
    return breeding && (breeding->leftParent == key || breeding->rightParent == key);
}

Breeding Breeding::of(const ProductData& left, const ProductData& right) {
    Breeding breeding{basic, left.myProduct.my_productid, right.myProduct.my_productid, getTime()};
    breeding.chooseMissingResult();
    return breeding;
}

void Breeding::save() const {
    setLastTimeBreed(NumberRecord::write({kind, leftParent, rightParent, start, result}));
}

void Breeding::clear() {
    setLastTimeBreed("");
}

int Breeding::getTotalTime() const {
    return durationSeconds(result ? DBProductInfo::getProductInfo(result).breed_time
                                  : crossBreedKinds[kind - 1].duration);
}

int Breeding::secondsLeft() const {
    return secondsLeftOf(getTotalTime(), start);
}

int Breeding::getBucksForInstant() const {
    return (secondsLeft() + secondsPerGem - 1) / secondsPerGem;
}

void Breeding::chooseMissingResult() {
    if (result) return;
    const auto parent = ProductData::getProductData(leftParent);
    result = RandomDragon::kind(crossBreedKinds[kind - 1].starChances)
                 .value_or(parent ? parent->myProduct.productid : fallbackKind);
}

void Breeding::halve() {
    start = startOfHalvedWait(getTotalTime(), start);
    chooseMissingResult();
}

void Breeding::finish() {
    chooseMissingResult();
    start = nowMinus(getTotalTime() + secondsPastEnd);
}
