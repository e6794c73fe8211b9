// What all screens share, one struct a topic. GameApplication joins them with the player's state and the records of
// the island (game/data/), so that every member is reached as `GameApplication::sharedApplication()->member`.
//
// The start-up worker fills them while the loading scene plays; from then on they belong to the engine thread.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"
#include "game/app/BattleType.h"
#include "game/app/GuardedText.h"
#include "game/app/IslandMode.h"

namespace engine {
class Node;
class Sprite;
}  // namespace engine

class AdsIsland;
class ChallengeData;
class GameHud;
class GameNode;
class InAppEvent;
class InAppLand;
class VRNMap;

// The phone or computer and the program that runs on it.
struct DeviceState {
    float deviceScale = 1;  // for sizes and offsets, by the size of the window
    bool isLowDevice = false;
    std::string deviceUuid, deviceUuidFv, deviceName, deviceModel, deviceOsVersion;  // "0" when unknown
    std::string appVersion;
    float lastDBUpdateVersion = 0;  // program version of the previous run, 0 at the first
};

// How this build of the game plays.
struct BuildState {
    std::string gameKind = "Dragon";
    std::string storePackageId;
};

// The battle that is prepared or fought.
struct BattleState {
    int mapId = 0;
    int battleId = 0;
    BattleType battleType = BattleType::Campaign;
    int startStamina = 30;
    int staminaRefillSeconds = 60;
    bool returnToBattleHub = false;
};

// Challenges, offers and advertisements that stand on the island for a while.
struct EventRecords {
    std::vector<std::shared_ptr<ChallengeData>> challenges;
    std::vector<engine::WeakPtr<InAppEvent>> inappEvents;
    std::vector<engine::WeakPtr<AdsIsland>> adsIslands;
    std::vector<engine::WeakPtr<InAppLand>> offerIslands;
};

// One object on the island: the type code of its kind and its index in that kind's list.
struct PlacedObject {
    int type = 0;
    int index = 0;
    bool operator==(const PlacedObject&) const = default;
};

// What the player is doing on the island.
struct IslandState {
    int gameState = IslandMode::normal;
    bool touchLocked = false;  // an object has taken the touch that is down
    std::optional<PlacedObject> selectedObject;
    std::optional<PlacedObject> arrowTarget;      // shows the arrow of a goal
    std::optional<PlacedObject> videoIconHolder;  // shows the watch-video icon
    bool videoIconActive = false;
    std::vector<int> pendingEggProductIds;   // kinds that are bought and wait for their place
    std::vector<int> productAddLandIndices;  // habitats that offer themselves for a dragon
    int selectedBreedLabIndex = 0;
};

struct ScreenState {
    engine::WeakPtr<GameHud> hud;
    engine::WeakPtr<GameNode> gameNode;
    engine::WeakPtr<engine::Node> overlayNode;  // above the scrolling island
    // The battle hub while it is open, not one of the campaigns' maps.
    engine::WeakPtr<VRNMap> openCampaignMap;
    engine::RefPtr<engine::Sprite> elementFlagSheet;  // element flags are cut from its texture
    GuardedText lastClassName;                        // of the screen or panel that opened last
    bool hudHidden = false;
    bool isNewProductUnlocked = false;  // the market button carries a mark
    bool jigsawAutoOpened = false;
    int marketPopUpElement = 0;
    engine::Vec2 colorListOffset;
};

struct StoreState {
    std::string royalPassUnitId = "surprise4";
    std::string selectedInAppUnitId;
    std::string offerSourceTag;  // who opened the offer, for the reports
    int packOfferMode = 0;       // 1 packs, 3 resources
    bool offerOpenedForShortage = false;
};

struct AdvertisementState {
    bool adsStarted = false;  // until then no advertisement counts as there
    bool firstAdPassAllowed = true;
    std::string adSourceTag = "init";  // who asked for the present one
    int adSourceKind = 0;
    int sessionVideoAdsShown = 0;
    bool isOwnAdVideoPlaying = false;
    bool isOwnAdCompleted = false;
};
