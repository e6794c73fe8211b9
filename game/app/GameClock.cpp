#include "game/app/GameClock.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/app/SavedStamps.h"
#include "game/app/Times.h"
#include "game/data/NumberRecord.h"
#include "game/data/Trade.h"

namespace Settings = engine::Settings;
namespace WallClock = engine::WallClock;

namespace {

constexpr const char* recordKey = "gameClock";
constexpr int savedEvery = 60;

struct ClockRecord {
    std::int64_t latest = 0;                    // of the game's time
    std::int64_t pauseStart = 0, pauseEnd = 0;  // the last long time without the game, as the clock told it
    // Seconds that the game's time is ahead of the phone's, by their reason.
    std::int64_t hours = 0, behind = 0, ahead = 0;

    std::int64_t lead() const { return hours + behind + ahead; }
    std::int64_t pause() const { return pauseEnd - pauseStart; }

    static ClockRecord read();
    void write() const;
    void goOn(std::int64_t now);
    void setBack(std::int64_t now);
};

ClockRecord ClockRecord::read() {
    const std::vector<int> numbers = NumberRecord::read(Settings::getText(recordKey));
    if (numbers.size() == 6) {
        ClockRecord record;
        record.hours = std::max(numbers[3], 0);
        record.behind = std::max(numbers[4], 0);
        record.ahead = std::max(numbers[5], 0);
        WallClock::setLead(record.lead());
        record.latest = timeOf(numbers[0]);
        record.pauseStart = timeOf(numbers[1]);
        record.pauseEnd = timeOf(numbers[2]);
        return record;
    }
    // An older save knows when it was last started. What it has stamped ahead of the clock is put right.
    WallClock::setLead(0);
    const std::int64_t latest = timeOf(Settings::getInt("sessionStartTimeStamp")), now = WallClock::now();
    return {latest, std::min(now, latest), latest};
}

void ClockRecord::write() const {
    std::vector<int> numbers;
    for (const std::int64_t number : {latest, pauseStart, pauseEnd, hours, behind, ahead})
        numbers.push_back(static_cast<int>(number));
    Settings::setText(recordKey, NumberRecord::write(numbers));
}

void ClockRecord::goOn(std::int64_t now) {
    if (behind > 0 && now - behind >= latest) now -= std::exchange(behind, 0);
    const std::int64_t away = now - latest;
    const bool isForgotten = latest - pauseEnd > pause();  // no clock is set back into it any more
    if (latest != 0 && away >= daySeconds && (away >= pause() || isForgotten)) {
        pauseStart = latest;
        pauseEnd = now;
    }
    latest = now;
}

void ClockRecord::setBack(std::int64_t now) {
    const std::int64_t seconds = latest - now;
    const bool isInPause = now >= pauseStart && now < pauseEnd && seconds >= pause() / 2;
    (seconds < daySeconds ? hours : isInPause ? ahead : behind) += seconds;
}

}  // namespace

void GameClock::begin() {
    keepGoing();
    ClockRecord record = ClockRecord::read();
    if (record.ahead == 0) return;
    const std::int64_t shift = std::max(record.pause(), record.ahead);
    const bool isPutRight = Trade::write([&] {
        if (!SavedStamps::moveBack(record.pauseStart + savedEvery, shift)) return false;
        record.latest -= record.ahead;
        record.ahead = record.pauseStart = record.pauseEnd = 0;
        record.write();
        return true;
    });
    if (isPutRight) WallClock::setLead(record.lead());  // or else at the next start
}

void GameClock::keepGoing() {
    ClockRecord record = ClockRecord::read();
    const std::int64_t now = WallClock::now(), leadBefore = record.lead(), latestBefore = record.latest;
    if (now < record.latest)
        record.setBack(now);
    else
        record.goOn(now);
    WallClock::setLead(record.lead());
    if (record.lead() != leadBefore || record.latest - latestBefore >= savedEvery) record.write();
}
