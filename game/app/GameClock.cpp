#include "game/app/GameClock.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/NumberRecord.h"

namespace Settings = engine::Settings;
namespace WallClock = engine::WallClock;

namespace {

constexpr const char* recordKey = "latestTime";  // a stamp, and the lead that the game's time had then
constexpr int savedEvery = 60;

}  // namespace

void GameClock::keepGoing() {
    const std::vector<int> record = NumberRecord::read(Settings::getText(recordKey));
    const bool isKnown = record.size() == 2;
    const std::int64_t leadBefore = isKnown ? std::max(record[1], 0) : 0;
    WallClock::setLead(leadBefore);
    const std::int64_t latest = isKnown ? timeOf(record[0]) : 0, now = WallClock::now();

    std::int64_t lead = leadBefore;
    if (now < latest) lead += latest - now;
    if (now - leadBefore >= latest) lead = 0;
    WallClock::setLead(lead);
    if (lead != leadBefore || now - latest >= savedEvery)
        Settings::setText(recordKey, NumberRecord::write({getTime(), static_cast<int>(lead)}));
}
