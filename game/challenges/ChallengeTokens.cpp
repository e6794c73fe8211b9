#include "game/challenges/ChallengeTokens.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Times.h"
#include "game/challenges/NumberList.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/ui/NumberTexts.h"

namespace {

constexpr int minute = 60;
constexpr int defaultMinutes = 60, defaultCap = 10, tokensPerCapUnit = 60;
constexpr int firstCardSeconds = 3600, secondsPerFurtherCard = 1800, momentSeconds = 2;

std::string waitKey(int challengeId, int card) {
    return "challenge-" + std::to_string(challengeId) + "-timing-key-" + std::to_string(card);
}

int takenAt(int challengeId, int card) {
    return startStamp(waitKey(challengeId, card));
}

int waitOf(int card) {
    return firstCardSeconds + secondsPerFurtherCard * card;
}

}  // namespace

bool ChallengeTokens::earn(int token) {
    Resources* resources = Resources::sharedManager();
    const DBResourceInfo row = resources->getResourceInfo(token);
    if (row.resid == 0) return false;
    // rule: minutes of a period, and its limit in units of `tokensPerCapUnit`
    // counter: start of the current period, and tokens given in it
    std::vector<int> rule = numberList(row.c1), counter = numberList(row.c2);
    if (rule.size() < 2) rule = {defaultMinutes, defaultCap};
    if (counter.size() != 2) counter = {getTime(), 0};
    const auto store = [&](int start, std::int64_t given) {
        resources->setResourceC2(token, std::to_string(start) + "," + std::to_string(given));
    };
    // Corrects a start in the future even if no token is given, because otherwise a full counter would stay
    // full until then.
    if (const int start = limitToNow(counter[0]); start != counter[0] && isClockSet()) {
        counter[0] = start;
        store(start, counter[1]);
    }

    const std::int64_t period = std::max<std::int64_t>(rule[0], 1) * minute,
                       elapsed = secondsSince(counter[0]);
    const bool isNewPeriod = elapsed >= period;
    const int start = isNewPeriod ? nowMinus(static_cast<int>(elapsed % period)) : counter[0];
    const std::int64_t given = isNewPeriod ? 0 : counter[1];
    if (given >= std::int64_t{rule[1]} * tokensPerCapUnit) return false;
    return Trade::grant(token, 1, {}, [&] { store(start, given + 1); });
}

bool ChallengeTokens::isFree(int challengeId, int card) {
    const int taken = takenAt(challengeId, card);
    return taken == 0 || secondsSince(taken) > waitOf(card);
}

int ChallengeTokens::secondsUntilFree(int challengeId, int card) {
    return secondsLeftOf(waitOf(card), takenAt(challengeId, card));
}

bool ChallengeTokens::wasJustTaken(int challengeId, int card) {
    return secondsSince(takenAt(challengeId, card)) <= momentSeconds;
}

void ChallengeTokens::restartWait(int challengeId, int card) {
    engine::Settings::setText(waitKey(challengeId, card), std::to_string(getTime()));
}

std::string ChallengeTokens::timeFormatter(int seconds) {
    const std::string clock = NumberTexts::getShortClockTimeString(seconds);
    return localized("free in %@",
                     seconds < minute ? localized("%@ s", clock.substr(clock.find(':') + 1)) : clock);
}
