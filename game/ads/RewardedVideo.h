// Something for a watched video, in one call:
//
//     RewardedVideo::show(this, {.source = "CrossBreed", .event = "gaeCrossBreed_AdWatched"}, [this] { halveTime(); });
//
// The reward runs at most once, and only while its owner is still on the screen, so it may capture `this`. The caller has
// nothing to do with "isAdWatchCompleted", `freeGemsReward`, `pendingDelegate` or `adSourceTag`.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/ads/MenuAdsLoading.h"
#include "game/ui/RisingNotice.h"

namespace RewardedVideo {

enum class Pays { whenWatched, onEveryClose };
// What happens when no network has a video.
enum class Otherwise { notice, ownVideo, nothing };
enum class Shown { video, ownVideo, nothing };

// The rising text that says so.
struct Notice {
    RisingNotice::Look look = RisingNotice::yellow;
    std::string offlineText;  // without a connection; empty: the same text
    std::string text = "Video is not available right now.";
};

struct Offer {
    std::string source;          // the placement's name in the reports
    std::string event;           // for analytics, when a network's video begins
    std::string completedEvent;  // and when it pays
    Pays pays = Pays::whenWatched;
    std::function<void()> skipped;  // closed without paying
    Otherwise otherwise = Otherwise::notice;
    Notice notice;
    std::string ownSource;            // for the own video; empty: the same source
    std::function<void()> ownReward;  // for the own video; empty: the same reward
    int ownGems = 0;                  // that this reveals: paid at the next start when the game ends before
};

bool isReady();   // a network has a video
bool isOnline();  // asks the device
Shown show(Node* owner, Offer offer, std::function<void()> reward);
void sayUnavailable(Node* owner, const Notice& notice = {});

// The usual button, with a spinner while no video is ready. It can be tapped either way. Put it into a menu and scale it.
MenuAdsLoading* createButton(std::string_view title, std::function<void()> tapped,
                             const MenuAdsLoading::Look& look = {});

// --- free gems ---

// Before the "Get Free Gems" panel opens: its video pays gems, and `granted` runs when the player has them. An empty source
// leaves the last one.
void prepareFreeGems(const std::string& source = "", Node* owner = nullptr,
                     std::function<void()> granted = {});
void openFreeGems(const std::string& source = "", Node* owner = nullptr, std::function<void()> granted = {});
// The video for gems at once, without that panel. False when none is ready.
bool showForFreeGems(const std::string& source);
// Our own video in place of a network's; the reveal follows it.
void showOwnVideoForGems(int gems);
// The reveal that grants these gems, for a reward that is paid in gems. The figure is that of free gems unless given.
// What `mark` writes is saved together with them.
void revealGems(int gems, std::optional<int> figure = {}, const std::function<void()>& mark = {});

}  // namespace RewardedVideo
