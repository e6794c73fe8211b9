// The running breeding; there is at most one. It is free. Its result is chosen at random at the start, and
// it takes as long as an egg of that result takes to hatch. It is stored as one text in the settings.
#pragma once

#include <optional>
#include <string>

class ProductData;

struct Breeding {
    enum Kind { basic = 1, heroic = 2 };

    // Empty when none is running or the record can't be read.
    static std::optional<Breeding> running();
    static bool isParent(const ProductData& dragon);
    static Breeding of(const ProductData& left, const ProductData& right);  // starts now, but isn't saved yet
    void save() const;
    static void clear();
    // The stored record: numbers joined by "-".
    static std::string getLastTimeBreed();
    static void setLastTimeBreed(const std::string& record);

    int getTotalTime() const;
    int secondsLeft() const;
    int getBucksForInstant() const;  // gems for finishing it now
    // Chooses the result at random if the stored record lacks one.
    void chooseMissingResult();
    // Both functions also call chooseMissingResult; neither saves.
    void halve();  // halves the time left
    void finish();

    int kind = basic;
    int leftParent = 0, rightParent = 0;  // keys of the two parents
    int start = 0;                        // a stamp (Times.h)
    int result = 0;                       // a kind of dragon; 0 while not chosen
};
