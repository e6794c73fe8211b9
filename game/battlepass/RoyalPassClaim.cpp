#include "game/battlepass/RoyalPassClaim.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/battlepass/RoyalPassMainPanel.h"
#include "game/battlepass/RoyalPassManager.h"

namespace {

constexpr TextPlace greeting{{0, 160}, 24, {520, 0}}, amountPlace{{0, -54}, 34, {180, 0}};
constexpr Vec2 boxAt{0, 22}, claimBesideVideoAt{-135, -145}, claimAloneAt{0, -145}, videoAt{115, -145};
constexpr PicturePlace doneMark{claimAloneAt, 76};
constexpr PicturePlace resourcePicture{{0, 42}, 150}, dragonPicture{boxAt, 190};

// On the video's button.
constexpr TextPlace videoTitle{{-22, 3}, 22, {160, 0}}, twice{{108, 35}, 20};
constexpr Vec2 filmAt{85, 3};

}  // namespace

bool RoyalPassClaim::init(int index, PassTrack track) {
    const auto& levels = RoyalPassManager::sharedManager()->royalPassData;
    if (index >= static_cast<int>(levels.size()) || !initWithSmallWindow()) return false;
    levelIndex = index;
    rewardTrack = track;
    reward = levels[index].reward(track);
    DesignCanvas& window =
        loadWindow(challengeRoyalPassClaimPath + "bg-royal-pass-claim.png", "CONGRATULATIONS!");
    window.text("Congratulations! Here are your rewards", greeting);
    window.picture(challengeRoyalPassClaimPath + "bg-icon-box.png", {boxAt});
    const bool isDragon = reward.type == PassReward::dragon;
    window.picture(PassParts::rewardPicture(reward, track), isDragon ? dragonPicture : resourcePicture);
    amountLabel = window.text(isDragon ? "" : "+" + std::to_string(reward.value), amountPlace);
    loadButtons(DesignCanvas::within(window, {}));
    return true;
}

void RoyalPassClaim::loadButtons(DesignCanvas& window) {
    buttons = &window;
    const bool canDouble = reward.type == PassReward::coins || reward.type == PassReward::food;
    window.button({.name = "claim",
                   .picture = challengeRoyalPassClaimPath + "btn-claim.png",
                   .title = "Claim",
                   .at = canDouble ? claimBesideVideoAt : claimAloneAt},
                  [this] { claim(false); });
    if (!canDouble) return;
    ImageItem* video = window.button(
        {.name = "double", .picture = challengeRoyalPassClaimPath + "btn-claim-2x.png", .at = videoAt},
        [this] { doubleClaimCallBack(); });
    DesignCanvas& face = DesignCanvas::within(*video, video->middle(), 1);
    face.text("Double Rewards", videoTitle);
    face.picture(challengeRoyalPassClaimPath + "ad-icon.png", {filmAt});
    face.picture(challengeRoyalPassClaimPath + "bg-2x.png", {twice.at});
    face.text("2x", twice);
}

void RoyalPassClaim::doubleClaimCallBack() {
    RewardedVideo::show(this,
                        {.source = "RoyalPassClaim",
                         .event = "gaeCrossBreed_AdWatched",
                         .rewardTiming = RewardedVideo::RewardTiming::onEveryClose,
                         .notice = {RisingNotice::largeWhite, "Connect to internet for more rewards."}},
                        [this] { claim(true); });
}

void RoyalPassClaim::claim(bool doubled) {
    RoyalPassMainPanel* panel = RoyalPassMainPanel::sharedManager();
    if (!panel || !panel->claimReward(levelIndex, rewardTrack, doubled)) return;
    if (doubled) amountLabel->setText("+" + std::to_string(2 * reward.value));
    buttons->removeAllChildren();
    buttons->picture(challengeRoyalPassRewardsPath + "done.png", doneMark);
}
