#include "game/campaign/ChestAdsPopUp.h"

#include <array>

#include "engine/core/Random.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/campaign/ChestGlow.h"
#include "game/data/Resources.h"
#include "game/ui/Pulse.h"

namespace {

using CallFrom = ChestAdsPopUp::CallFrom;

// Relative to the window's centre.
constexpr Vec2 chestPlace{-140, -5}, claimPlace{-140, -128}, boxPlace{138, -20};
constexpr float chestScale = 1.35f, chestSwell = 1.1f, glowWidth = 240, boxScale = 0.98f;
constexpr TextPlace warningText{{-132, 100}, 24, {226, 64}};
constexpr TextPlace claimText{{140, 43}, 32, {150, 0}};  // on the claim button
// Relative to the centre of the box.
constexpr float guaranteedBarY = 118, possibleBarY = -8, headingSize = 24, headingWidth = 210;
constexpr PicturePlace guaranteedIcon{{-78, 56}, 64};
constexpr TextPlace guaranteedText{{-36, 56}, 34, {155, 0}, HAlign::left};
constexpr float possibleStep = 80, possibleIconY = -64, possibleIconWidth = 54, possibleTextY = -114,
                possibleSize = 28;

constexpr int revealFigure = 7688;

struct Chance {
    int gems, percent;
};

struct Prizes {
    int guaranteedGems;  // paid if none of the chances applies
    std::array<Chance, 3> chances;
};
constexpr Prizes usualPrizes{8, {{{10, 20}, {15, 10}, {50, 1}}}},
    towerPrizes{5, {{{8, 20}, {15, 10}, {50, 1}}}};

// The analytics events of a network's video and of the game's own.
struct VideoEvents {
    const char *shown, *completed, *ownShown, *ownCompleted;
};
constexpr VideoEvents usualEvents{"gaeChestAdsPopUp_AdsWatched", "gaeChestAdsPopUp_AdsWatchCompleted",
                                  "gaeChestAdsPopUp_OwnAdsWatched", "gaeChestAdsPopUp_OwnAdsCompleted"};
constexpr VideoEvents campaignEvents{
    "gaeChestAds_Campaign_AdsWatched", "gaeChestAds_Campaign_AdsWatchCompleted",
    "gaeChestAds_Campaign_OwnAdsWatched", "gaeChestAds_Campaign_OwnAdsCompleted"};
constexpr VideoEvents towerEvents{"gaeChestAds_TO_AdsWatched", "gaeChestAds_TO_AdsWatchCompleted",
                                  "gaeChestAds_TO_OwnAdsWatched", "gaeChestAds_TO_OwnAdsCompleted"};

struct Terms {
    Prizes prizes;
    VideoEvents video;
    const char *openEvent, *pressEvent, *source, *ownSource;
};
// Indexed by CallFrom.
constexpr Terms allTerms[] = {
    {usualPrizes, usualEvents, "gaeChestAdsPopUp_Open", "gaeChestAdsPopUp_AdsWatchClicked", "ChestAdsPopUp",
     "ChestAdsPopUp_OwnAds"},
    {usualPrizes, campaignEvents, "gaeChestAds_Campaign_Open", "gaeChestAds_Campaign_AdsWatchClicked",
     "ChestAds_Campaign", "ChestAds_Campaign_OwnAds"},
    {towerPrizes, towerEvents, "gaeChestAds_TO_Open", "gaeChestAds_TO_AdsWatchClicked", "ChestAds_TO",
     "ChestAds_TO_OwnAds"},
    {usualPrizes, usualEvents, "gaeChestAds_WaveWar_Open", "gaeChestAds_WaveWar_Show", "ChestAds_WaveWar",
     "ChestAds_WaveWar"}};

const Terms& termsOf(CallFrom from) {
    return allTerms[static_cast<int>(from)];
}

}  // namespace

bool ChestAdsPopUp::init(CallFrom from, std::function<void()> taken) {
    if (!initWindow(fightMapDesignPath + "chest-ads-popup.png", "You Got a Chest!")) return false;
    setName("ChestAdsPopUp");
    callFrom = from;
    whenTaken = std::move(taken);
    loadChestIcon();
    loadRewardInfo();
    loadClaimBtn();
    PLOMFirebaseManager::sendAnalyticsEvent(termsOf(callFrom).openEvent);
    playSound("get-free-gems");
    return true;
}

void ChestAdsPopUp::loadChestIcon() {
    turnGlow(*canvas->picture(fightMapDesignPath + "chest-ads-icon-glow.png", {chestPlace, glowWidth}));
    DesignCanvas& holder = DesignCanvas::within(*canvas, chestPlace);
    holder.setScale(chestScale);
    rattle(*holder.button({.name = "video-chest", .picture = fightMapDesignPath + "chest-ads-icon.png"},
                          [this] { btnAdsCallback(); }),
           chestSwell);
    canvas->text("Once missed, gone forever!", warningText);
}

void ChestAdsPopUp::loadRewardInfo() {
    DesignCanvas& box = DesignCanvas::within(*canvas, boxPlace);
    box.setScale(boxScale);
    box.picture(fightMapDesignPath + "chest-ads-rewards-box.png");
    const auto addHeading = [&box](std::string_view text, std::string_view bar, float y) {
        box.picture(fightMapDesignPath + bar, {{0, y}});
        box.text(text, {{0, y}, headingSize, {headingWidth, 0}});
    };
    addHeading("Guaranteed", "chest-ads-rewards-bar-2.png", guaranteedBarY);
    addHeading("Possible", "chest-ads-rewards-bar-1.png", possibleBarY);

    const Prizes& prizes = termsOf(callFrom).prizes;
    box.picture(pictureOf(ResourceId::bucks), guaranteedIcon);
    box.text(localized("%@ Gems", prizes.guaranteedGems), guaranteedText);
    float x = -possibleStep;
    for (const Chance& chance : prizes.chances) {
        box.picture(pictureOf(ResourceId::bucks), {{x, possibleIconY}, possibleIconWidth});
        box.text(std::to_string(chance.gems), {{x, possibleTextY}, possibleSize});
        x += possibleStep;
    }
}

void ChestAdsPopUp::loadClaimBtn() {
    ImageItem* button = canvas->button({.name = "claim",
                                        .picture = fightMapDesignPath + "chest-ads-rewards-claim-btn.png",
                                        .at = claimPlace},
                                       [this] { btnAdsCallback(); });
    DesignCanvas::within(*button, {}, 1).text("CLAIM", claimText);
}

void ChestAdsPopUp::btnAdsCallback() {
    const Terms& terms = termsOf(callFrom);
    const VideoEvents events = terms.video;
    PLOMFirebaseManager::sendAnalyticsEvent(terms.pressEvent);
    const auto shown = RewardedVideo::show(this,
                                           {.source = terms.source,
                                            .event = events.shown,
                                            .otherwise = RewardedVideo::Otherwise::ownVideo,
                                            .ownSource = terms.ownSource,
                                            .ownReward = [this, events] { pay(events.ownCompleted); }},
                                           [this, events] { pay(events.completed); });
    if (shown == RewardedVideo::Shown::ownVideo) PLOMFirebaseManager::sendAnalyticsEvent(events.ownShown);
}

int ChestAdsPopUp::getChestAdsRewardValue(CallFrom from, int roll) {
    for (const Chance& chance : termsOf(from).prizes.chances)
        if ((roll -= chance.percent) <= 0) return chance.gems;
    return termsOf(from).prizes.guaranteedGems;
}

void ChestAdsPopUp::pay(const std::string& event) {
    RewardedVideo::revealGems(getChestAdsRewardValue(callFrom, Random::between(1, 100)), revealFigure,
                              whenTaken);
    PLOMFirebaseManager::sendAnalyticsEvent(event);
    close();
}
