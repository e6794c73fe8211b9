// The player's spins of the slot machine, without a screen. They come back with time up to a maximum; won ones above it
// are counted apart and spent first. Every change is saved, and follows the trade in which it is made.
#pragma once

#include <string>

class SpinStock {
public:
    struct Rules {
        const char* storageKey = "defaultspincontrollerkey";  // its text is "stamp_spins_extra"
        const char* refillLine = "";                          // takes the amount and the time left
        int maxSpins = 0, refillInterval = 0, refillAmount = 0;
    };
    static constexpr Rules ofSlotMachine{.storageKey = "cmuser_info_store_key",
                                         .refillLine = "%@ spins in %@",
                                         .maxSpins = 30,
                                         .refillInterval = 600,
                                         .refillAmount = 5};

    SpinStock() = default;
    explicit SpinStock(const Rules& chosen) : rules(chosen) {}

    // As saved, with one spin for each whole period since. Nothing saved, or something unreadable, is a full stock.
    void load();
    void refillIfDue();  // while the player looks on, a period is worth `refillAmount`
    void spend();
    void add(int spins);

    int maximum() const { return rules.maxSpins; }
    int count() const { return spinCount; }
    int extra() const { return extraSpinCount; }
    std::string getRemainingTimeLabel() const;  // "5 spins in 09:59", "Full" or "+3 extra spins"

private:
    bool isPeriodOver() const;
    void foldExtraSpins();
    void save();

    Rules rules = ofSlotMachine;
    int stamp = 0;  // the begin of the running period; 0 until something is saved
    int spinCount = rules.maxSpins, extraSpinCount = 0;
};
