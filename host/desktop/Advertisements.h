// Simulates all advertising SDKs. Each format of each network has a slot with the same states; the table in
// the .cpp file lists the calls and reports of each format.
//
// Every call that loads is answered by exactly one report, "loaded" or "failed". Every call that shows,
// except for banners, is answered by exactly one "closed", possibly after a "rewarded", or by a "failed to
// show" if the format has that report.
#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "host/Host.h"

namespace host {

struct AdvertisementFormat;

class Advertisements {
public:
    enum class Outcome {
        watched,  // to the end, with its reward
        skipped,  // closed early, no reward
        broken,   // loads, but can't be shown
        none      // nothing loads; advertisements that have loaded count as not loaded
    };

    static constexpr double loadingSeconds = 0.5;
    static constexpr double showingSeconds = 4;

    Advertisements();

    // Returns nothing when the call isn't about an advertisement.
    std::optional<engine::Value> call(std::string_view className, std::string_view method);
    static bool isNetwork(std::string_view className);
    void advance(double seconds);

    void setOutcome(Outcome newOutcome) { outcome = newOutcome; }
    // The remaining time of the advertisement on screen; empty when there is none.
    std::optional<double> secondsLeft() const;
    // Closes the advertisement on screen early, so without a reward.
    void close();

private:
    enum class State { empty, loaded, showing };
    struct Slot {
        const AdvertisementFormat* format;
        State state = State::empty;
        // Answered when loading has ended, but not while the slot's advertisement is on screen.
        int unansweredLoads = 0;
        double loadingLeft = 0;  // in seconds
        double showingLeft = 0;  // in seconds
    };

    void load(Slot& slot);
    void answerLoads(Slot& slot);
    void show(Slot& slot);
    void finish(Slot& slot, bool rewarded);

    std::vector<Slot> slots;
    Outcome outcome = Outcome::watched;  // of the next ones; also decides the current one's reward
};

}  // namespace host
