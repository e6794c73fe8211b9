// The player's spins for the slot machine, independent of the display. Spins come back over time up to a
// maximum; won spins above it are counted separately and spent first. Every change is saved and is part of
// the current transaction.
#pragma once

#include <string>

class SpinStock {
public:
    struct Rules {
        const char* storageKey = "defaultspincontrollerkey";  // stored as "stamp_spins_extra"
        const char* refillLine = "";  // with placeholders for the amount and the time left
        int maxSpins = 0, refillInterval = 0, refillAmount = 0;
    };
    static constexpr Rules ofSlotMachine{.storageKey = "cmuser_info_store_key",
                                         .refillLine = "%@ spins in %@",
                                         .maxSpins = 30,
                                         .refillInterval = 600,
                                         .refillAmount = 5};

    SpinStock() = default;
    explicit SpinStock(const Rules& chosen) : rules(chosen) {}

    // Reads the stored spins and adds one for each full period since. Missing or invalid data means a full
    // stock.
    void load();
    void refillIfDue();  // while the panel is open, a period gives `refillAmount` spins
    void spend();
    void add(int spins);

    int maximum() const { return rules.maxSpins; }
    int count() const { return spinCount; }
    int extra() const { return extraSpinCount; }
    std::string getRemainingTimeLabel() const;  // "5 spins in 09:59", "Full" or "+3 extra spins"

private:
    bool isPeriodOver() const;
    void refillFromExtraSpins();
    void save();

    Rules rules = ofSlotMachine;
    int stamp = 0;  // start of the current period; 0 until something is saved
    int spinCount = rules.maxSpins, extraSpinCount = 0;
};
