// Shows a video and runs a reward afterwards, in one call:
//
//     RewardedVideo::show(this, {.source = "CrossBreed", .event = "gaeCrossBreed_AdWatched"},
//                         [this] { halveTime(); });
//
// The reward runs at most once, and only while its owner is still in the scene, so it may capture `this`.
// Callers needn't touch "isAdWatchCompleted", `freeGemsReward`, `pendingDelegate` or `adSourceTag`.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/ads/MenuAdsLoading.h"
#include "game/ui/RisingNotice.h"

namespace RewardedVideo {

enum class RewardTiming { whenWatched, onEveryClose };
// The alternative when no network has a video.
enum class Otherwise { notice, ownVideo, nothing };
enum class Shown { video, ownVideo, nothing };

// The notice that no video is available.
struct Notice {
    RisingNotice::Look look = RisingNotice::yellow;
    std::string offlineText;  // replaces `text` without a connection; may be empty
    std::string text = "Video is not available right now.";
};

struct Offer {
    std::string source;          // the placement's name in the reports
    std::string event;           // analytics event when a network's video starts
    std::string completedEvent;  // analytics event when the reward of a network's video runs
    RewardTiming rewardTiming = RewardTiming::whenWatched;
    std::function<void()> skipped;  // called when the video is closed without a reward
    Otherwise otherwise = Otherwise::notice;
    Notice notice;
    std::string ownSource;            // replaces `source` for the game's own video; may be empty
    std::function<void()> ownReward;  // replaces the reward for the game's own video; may be empty
    // Gems granted by the reward of the game's own video, or at the next start if the game ends before.
    int ownGems = 0;
};

bool isReady();   // a network has a video
bool isOnline();  // asks the device for its connection
Shown show(Node* owner, Offer offer, std::function<void()> reward);
void showUnavailableNotice(Node* owner, const Notice& notice = {});

// The usual button, with a spinner while no video is ready; can be tapped in both states. Add it to a menu
// and scale it.
MenuAdsLoading* createButton(std::string_view title, std::function<void()> tapped,
                             const MenuAdsLoading::Look& look = {});

// --- free gems ---

// Call it before opening the "Get Free Gems" panel: its video earns gems, and `granted` is called when the
// player has them. An empty source keeps the last one.
void prepareFreeGems(const std::string& source = "", Node* owner = nullptr,
                     std::function<void()> granted = {});
void openFreeGems(const std::string& source = "", Node* owner = nullptr, std::function<void()> granted = {});
// Shows a video for gems without that panel. False when none is ready.
bool showForFreeGems(const std::string& source);
// Shows our own video instead of a network's, followed by the reveal.
void showOwnVideoForGems(int gems);
// Pays these gems, in one transaction with `relatedWrites`, and reveals them. `figure` is the animated chest
// of the reveal; the default is that of free gems.
void revealGems(int gems, std::optional<int> figure = {}, const std::function<void()>& relatedWrites = {});

}  // namespace RewardedVideo
