#include "game/data/RunningFusion.h"

#include "engine/files/Settings.h"
#include "game/data/DBProductInfo.h"
#include "game/data/HalvedWait.h"
#include "game/data/NumberRecord.h"

using namespace engine;

namespace {

constexpr const char* recordKey = "lastTimeFusion";
constexpr int hour = 3600, duration = 8 * hour, gemsPerHour = 10;

}  // namespace

std::string RunningFusion::getLastTimeFusion() {
    return Settings::getText(recordKey);
}

void RunningFusion::setLastTimeFusion(const std::string& record) {
    Settings::setText(recordKey, record);
}

std::optional<RunningFusion> RunningFusion::running() {
    const std::vector<int> parts = NumberRecord::read(getLastTimeFusion());
    if (parts.size() != 2 || DBProductInfo::create(parts[0]).productid == 0) return {};
    const RunningFusion fusion{parts[0], limitToNow(parts[1])};
    if (fusion.start != parts[1] && isClockSet()) fusion.save();
    return fusion;
}

void RunningFusion::save() const {
    setLastTimeFusion(NumberRecord::write({target, start}));
}

void RunningFusion::clear() {
    setLastTimeFusion("");
}

int RunningFusion::secondsLeft() const {
    return secondsLeftOf(duration, start);
}

int RunningFusion::getBucksForInstant() const {
    return (secondsLeft() + hour - 1) / hour * gemsPerHour;
}

void RunningFusion::halve() {
    start = startOfHalvedWait(duration, start);
}
