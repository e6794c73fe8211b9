// The rules of the calendar of thirty days: one more day opens every 24 hours, days are claimed in order and
// never expire, and after the last one it restarts. Stored in the settings; DailyBonusPanel shows it.
#pragma once

#include <optional>
#include <vector>

// The reward of a day.
struct DailyBonusData {
    enum Type { gems = 1, food = 2, firstDragon = 4, lastDragon = 7 };  // dragons with 2 to 5 stars
    bool isDragon() const { return type >= firstDragon && type <= lastDragon; }
    int stars() const { return type - 2; }

    int type = 0, quantity = 0;
};

class DailyCalendar {
public:
    static std::vector<DailyBonusData> loadBonusDataFromJSON();
    explicit DailyCalendar(std::vector<DailyBonusData> rewards = loadBonusDataFromJSON())
        : days(std::move(rewards)) {}

    static void begin();                 // starts the calendar with the first day, if it hasn't started yet
    void setVariablesForUpdate() const;  // opens the days that are due
    int dayCount() const { return static_cast<int>(days.size()); }
    int openDays() const;
    static int collectedDays();
    bool isDailyBonusAvailable() const { return collectedDays() < openDays(); }
    int nextDayTime() const;  // when the next day can be claimed, if none can be claimed now

    // Pays the next open day. Returns the dragon's kind, or 0 for other rewards; empty when no day was paid.
    [[nodiscard]] std::optional<int> claim() const;

    const std::vector<DailyBonusData> days;
};
