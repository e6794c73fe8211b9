// The one breeding that may run. It costs nothing, its result is drawn at the start, and it lasts as long as an egg of that
// result takes to hatch. All of it is one text of the settings; the lab and its panel only show it.
#pragma once

#include <optional>
#include <string>

class ProductData;

struct Breeding {
    enum Kind { basic = 1, heroic = 2 };

    // Empty when none runs, or when the record can't be read.
    static std::optional<Breeding> running();
    static bool isParent(const ProductData& dragon);
    static Breeding of(const ProductData& left, const ProductData& right);  // begins now; not saved yet
    void save() const;
    static void clear();
    // The record as it is stored: its numbers joined by "-".
    static std::string getLastTimeBreed();
    static void setLastTimeBreed(const std::string& record);

    int getTotalTime() const;
    int secondsLeft() const;
    int getBucksForInstant() const;
    // A stored record can lack its result: it is drawn now.
    void settleResult();
    // These two settle the result as well.
    void halve();
    void finish();

    int kind = basic;
    int leftParent = 0, rightParent = 0;  // the keys of two owned dragons
    int start = 0;
    int result = 0;  // a kind of dragon
};
