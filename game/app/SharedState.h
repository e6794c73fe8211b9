// State shared by all screens, one struct per topic. GameApplication inherits them together with the player's
// state and the island's records (game/data/), so every member is available as
// `GameApplication::sharedApplication()->member`.
//
// The start-up worker fills these structs while the loading scene plays; after that, engine thread only.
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
class Touch;
}  // namespace engine

class AdsIsland;
class ChallengeData;
class GameHud;
class GameNode;
class InAppEvent;
class InAppLand;
class VRNMap;

// The device and the program version.
struct DeviceState {
    float deviceScale = 1;  // scales sizes and offsets to the window
    bool isLowDevice = false;
    std::string deviceUuid, deviceUuidFv, deviceName, deviceModel, deviceOsVersion;  // "0" when unknown
    std::string appVersion;
    float lastDBUpdateVersion = 0;  // version of the program in the previous run, 0 in the first
};

// Options of this build.
struct BuildState {
    std::string gameKind = "Dragon";
    std::string storePackageId;
};

// The battle being prepared or fought.
struct BattleState {
    int mapId = 0;
    int battleId = 0;
    BattleType battleType = BattleType::Campaign;
    int startStamina = 30;
    int staminaRefillSeconds = 60;
    bool returnToBattleHub = false;  // when the open panel closes, because the hub opened it
};

// Temporary challenges, offers and advertisements on the island.
struct EventRecords {
    std::vector<std::shared_ptr<ChallengeData>> challenges;
    std::vector<engine::WeakPtr<InAppEvent>> inappEvents;
    std::vector<engine::WeakPtr<AdsIsland>> adsIslands;
    std::vector<engine::WeakPtr<InAppLand>> offerIslands;
};

// An object on the island: its type code and its index in the list of that type.
struct PlacedObject {
    int type = 0;
    int index = 0;
    bool operator==(const PlacedObject&) const = default;
};

// State of the player's actions on the island.
struct IslandState {
    int gameState = IslandMode::normal;
    engine::WeakPtr<engine::Touch> objectTouch;  // the touch claimed by an object, until the finger lifts
    std::optional<PlacedObject> selectedObject;
    std::optional<PlacedObject> arrowTarget;      // the target of a goal's arrow
    std::optional<PlacedObject> videoIconHolder;  // the object that shows the watch-video icon
    bool videoIconActive = false;
    // The kind of the object being placed, which needn't be an egg. For an egg decoration it is followed by
    // the kind of dragon whose egg it shows.
    std::vector<int> pendingEggProductIds;
    std::vector<int> productAddLandIndices;  // habitats among which the player chooses one for a dragon
    int selectedBreedLabIndex = 0;
};

struct ScreenState {
    engine::WeakPtr<GameHud> hud;
    engine::WeakPtr<GameNode> gameNode;
    engine::WeakPtr<engine::Node> overlayNode;  // above the scrolling island
    // The battle hub while it is open; not used for the campaigns' maps.
    engine::WeakPtr<VRNMap> openCampaignMap;
    engine::RefPtr<engine::Sprite> elementFlagSheet;  // the element flags are cut from its texture
    GuardedText lastClassName;                        // class of the last opened screen or panel
    bool hudHidden = false;
    bool isNewProductUnlocked = false;  // shows a mark on the market button
    bool jigsawAutoOpened = false;      // the game opened the jigsaw, not the player
    int marketElement = 0;              // element that a dragon market offers when it opens next; 0 any
    engine::Vec2 colorListOffset;       // scroll position of the colouring game's list of pictures
};

struct StoreState {
    std::string royalPassUnitId = "surprise4";
    std::string selectedInAppUnitId;
    std::string offerSourceTag;  // which screen opened the offer, for reports
    int packOfferMode = 0;       // a PackSection (game/store/PackOffer.h)
    bool offerOpenedForShortage = false;
};

struct AdvertisementState {
    bool adsStarted = false;           // while false, no advertisement counts as available
    bool firstAdPassAllowed = true;    // whether the island may start loading advertisements
    std::string adSourceTag = "init";  // which screen requested the current advertisement
    int adSourceKind = 0;              // 1 for a video that the player opened with a button; currently unused
    int sessionVideoAdsShown = 0;
    bool isOwnAdVideoPlaying = false;  // a video that promotes another game of ours
    bool isOwnAdCompleted = false;
};
