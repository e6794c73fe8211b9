#include "game/challenges/ChallengeWindow.h"

#include <algorithm>
#include <tuple>

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/app/SessionTime.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/challenges/DBChallenge.h"
#include "game/challenges/NumberList.h"
#include "game/data/Trade.h"

namespace {

const std::string noDate = "00-00";
constexpr int sunday = 7;
// The fields of both remote texts: id, start, end, lowest and highest level.
enum RulePart { start = 1, end, lowest, highest, ruleParts };

std::string dateAfterFirstStart(int days) {
    const std::int64_t moment = firstPlayStamp() + std::int64_t{days} * daySeconds;
    const std::tm date = getTmFromTime(static_cast<int>(moment));
    return twoDigits(date.tm_mon) + "-" + twoDigits(date.tm_mday);
}

std::string levelsOf(const std::vector<int>& rule) {
    return std::to_string(rule[lowest]) + "," + std::to_string(rule[highest]);
}

void store(DBChallenge& row, const std::string& from, const std::string& to, const std::string& levels) {
    auto stored = std::tie(row.time_start, row.time_end, row.c2);
    if (stored == std::tie(from, to, levels)) return;
    stored = std::tie(from, to, levels);
    row.updateDatabase();
}

void applyDates(DBChallenge& row, const std::string& text) {
    const auto parts = componentsSeparatedByString(text, ",");
    if (parts.size() == ruleParts) store(row, parts[start], parts[end], levelsOf(numberList(text)));
}

// Applies a rule with days since the player's first start. Does so only once, unless the time of that start
// has changed since, because a wrong clock was corrected. The setting contains the start used for the
// calculation; older saves contain 1.
void applyDays(DBChallenge& row, const std::string& text) {
    const std::string countedFromKey = "challenge-" + std::to_string(row.challengeid) + "-updated";
    const int countedFrom = engine::Settings::getInt(countedFromKey), firstPlay = firstPlayStamp();
    if (countedFrom == 1 || countedFrom == firstPlay) return;
    (void)Trade::write([&] {
        engine::Settings::setInt(countedFromKey, firstPlay);
        const std::vector<int> rule = numberList(text);
        if (rule.size() != ruleParts) return;
        const bool hasDays = rule[start] != 0 || rule[end] != 0;
        store(row, hasDays ? dateAfterFirstStart(rule[start]) : noDate,
              hasDays ? dateAfterFirstStart(rule[end]) : noDate,
              rule[lowest] == 0 && rule[highest] == 0 ? "0" : levelsOf(rule));
    });
}

}  // namespace

void ChallengeWindow::applyRemoteRules(DBChallenge& row) {
    const std::string days = TagManager::getDaysForChallenge(row.challengeid);
    if (days == "0")
        applyDates(row, TagManager::getTimesForChallenge(row.challengeid));
    else
        applyDays(row, days);
}

bool ChallengeWindow::hasDates(const DBChallenge& row) {
    return row.time_start != noDate || row.time_end != noDate;
}

std::optional<int> ChallengeWindow::daysLeft(const DBChallenge& row) {
    const std::vector<int> from = numberList(row.time_start, "-"), to = numberList(row.time_end, "-");
    if (!hasDates(row) || from.size() != 2 || to.size() != 2) return {};
    const std::tm now = getCurrentDate();
    const Date today{now.tm_mday, now.tm_mon, now.tm_year};
    // A period across New Year may have begun last year.
    for (const int year : {today.year, today.year - 1}) {
        const Date first{from[1], from[0], year}, last{to[1], to[0], to[0] < from[0] ? year + 1 : year};
        const int left = getNumberOfDaysDifference(today, last);
        if (getNumberOfDaysDifference(first, today) >= 0 && left >= 0) return left;
    }
    return {};
}

int ChallengeWindow::secondsLeft(const DBChallenge& row) {
    if (!hasDates(row)) return -1;
    const auto days = daysLeft(row);
    if (!days) return 0;
    std::tm end = engine::WallClock::localDate();
    end.tm_mday += *days + 1;  // carried over into the next month
    end.tm_hour = end.tm_min = end.tm_sec = 0;
    return static_cast<int>(engine::WallClock::secondsOf(end) - engine::WallClock::now());
}

bool ChallengeWindow::isOpenToday(const DBChallenge& row) {
    return !hasDates(row) || daysLeft(row);
}

bool ChallengeWindow::isItsWeekday(const DBChallenge& row) {
    const int weekday = getCurrentDate().tm_wday;
    return row.c5 == "0" || std::ranges::count(numberList(row.c5), weekday == 0 ? sunday : weekday) > 0;
}

bool ChallengeWindow::admitsLevel(const DBChallenge& row, int level) {
    const std::vector<int> range = numberList(row.c2);
    if (range.size() == 1) return level >= range[0];
    return range.size() == 2 && level >= range[0] && (range[1] == 0 || level <= range[1]);
}

int ChallengeWindow::levelGate(const DBChallenge& row) {
    const std::vector<int> range = numberList(row.c2);
    return range.size() == 2 ? range[0] : 0;
}
