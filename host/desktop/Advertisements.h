// Stands in for every advertising SDK: each format of each network is a slot that is empty, loading, loaded or showing. All
// run through the same steps; a table names their calls and reports.
//
// Every load is answered by exactly one "loaded" or "failed" and every show by exactly one "closed", with "rewarded" before
// it or not at all. The formats that have a "failed to show" may send that instead.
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
        none      // nothing loads, and nothing loaded counts as there
    };

    static constexpr double loadingSeconds = 0.5;
    static constexpr double showingSeconds = 4;

    Advertisements();

    // No value when the call is none of an advertisement.
    std::optional<engine::Value> call(std::string_view className, std::string_view method);
    static bool isNetwork(std::string_view className);
    void advance(double seconds);

    void setOutcome(Outcome outcome) { next = outcome; }
    // What is on screen now: seconds left, no value when nothing is.
    std::optional<double> secondsLeft() const;
    // The player closes what is on screen.
    void close();

private:
    enum class State { empty, loaded, showing };
    struct Slot {
        const AdvertisementFormat* format;
        State state = State::empty;
        int owedAnswers = 0;  // loads that nobody answered yet; while showing they wait
        double loadingLeft = 0;
        double showingLeft = 0;
    };

    void load(Slot& slot);
    void answerLoads(Slot& slot);
    void show(Slot& slot);
    void finish(Slot& slot, bool rewarded);

    std::vector<Slot> slots;
    Outcome next = Outcome::watched;
};

}  // namespace host
