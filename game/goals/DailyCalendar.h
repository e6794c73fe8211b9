// The rules of the calendar of thirty days: every 24 hours open one more day, days are claimed in their order and are never
// lost, and the last one starts it anew. Its state stands in the settings; DailyBonusPanel shows it.
#pragma once

#include <optional>
#include <vector>

// What a day pays.
struct DailyBonusData {
    enum Type { gems = 1, food = 2, firstDragon = 4, lastDragon = 7 };
    bool isDragon() const { return type >= firstDragon && type <= lastDragon; }
    int stars() const { return type - 2; }

    int type = 0, quantity = 0;
};

class DailyCalendar {
public:
    static std::vector<DailyBonusData> loadBonusDataFromJSON();
    explicit DailyCalendar(std::vector<DailyBonusData> rewards = loadBonusDataFromJSON())
        : days(std::move(rewards)) {}

    static void begin();                 // with the first day, for who has no calendar yet
    void setVariablesForUpdate() const;  // opens the days whose time has come
    int dayCount() const { return static_cast<int>(days.size()); }
    int openDays() const;
    static int collectedDays();
    bool isDailyBonusAvailable() const { return collectedDays() < openDays(); }
    int nextDayTime() const;  // at which a day can be claimed again, when none can now

    // Pays the next open day. Gives the kind of the dragon that it brought, else 0; nothing when no day was paid.
    [[nodiscard]] std::optional<int> claim() const;

    const std::vector<DailyBonusData> days;
};
