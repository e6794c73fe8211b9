// Shared constants, mainly folders of packaged assets and keys of the settings. Folders end with "/", so that
// a file name can be appended. The values are part of the asset layout and of existing saves, so keep odd
// spellings.
#pragma once

#include <array>

#include "game/app/ConstantText.h"

// clang-format off
inline constexpr ConstantText fontsPath = "fonts/";

// Packaged folders below "Replace/".
inline constexpr ConstantText replacePath = "Replace/";
inline constexpr ConstantText soundPath = "Replace/Sound/";
inline constexpr ConstantText videoPath = "Replace/Video/";
inline constexpr ConstantText videoAdsPath = "Replace/Video/Ads/";
inline constexpr ConstantText soundFightPath = "Replace/Sound/Fight/";
inline constexpr ConstantText soundFight3Path = "Replace/Sound/Fight3/";
inline constexpr ConstantText soundRarityPath = "Replace/Sound/Rarity/";
inline constexpr ConstantText soundFightPowerPath = "Replace/Sound/Fight/Power/";
inline constexpr ConstantText soundCardGamePath = "Replace/Sound/CardGame/";
inline constexpr ConstantText soundCoinSlotsPath = "Replace/Sound/CoinSlots/";
inline constexpr ConstantText soundAdPath = "Replace/Sound/Ad/";
inline constexpr ConstantText soundMinigamePath = "Replace/Sound/Minigame/";
inline constexpr ConstantText soundMinigameBridgeCrossPath = "Replace/Sound/Minigame/BridgeCross/";
inline constexpr ConstantText soundMinigameDragonEvolutionPath = "Replace/Sound/Minigame/DragonEvolution/";
inline constexpr ConstantText storePath = "Replace/Store/";
inline constexpr ConstantText storeProductUpdatePath = "Replace/Store/ProductUpdate/";
inline constexpr ConstantText storeProductUpdateCardLevelBackPath = "Replace/Store/ProductUpdate/CardLevelBack/";
inline constexpr ConstantText storeProductUpdateCardLevelBackLowResulationPath = "Replace/Store/ProductUpdate/CardLevelBack/LowResulation/";
inline constexpr ConstantText storeMessegePath = "Replace/Store/Messege/";
inline constexpr ConstantText storeProductInfoPath = "Replace/Store/ProductInfo/";
inline constexpr ConstantText storeChooseTeamPath = "Replace/Store/ChooseTeam/";
inline constexpr ConstantText storeDailyBonusPath = "Replace/Store/DailyBonus/";
inline constexpr ConstantText storeButtonPath = "Replace/Store/Button/";
inline constexpr ConstantText storeLevelUpPath = "Replace/Store/LevelUp/";
inline constexpr ConstantText storeTabPath = "Replace/Store/Tab/";
inline constexpr ConstantText storeFoodPanelPath = "Replace/Store/FoodPanel/";
inline constexpr ConstantText storeQuitPanelPath = "Replace/Store/QuitPanel/";
inline constexpr ConstantText storeSoundPanelPath = "Replace/Store/SoundPanel/";
inline constexpr ConstantText storeEnemyInfoPath = "Replace/Store/EnemyInfo/";
inline constexpr ConstantText storePlayerSelectionPath = "Replace/Store/PlayerSelection/";
inline constexpr ConstantText storePlayerSelectionGameOverPath = "Replace/Store/PlayerSelection/GameOver/";
inline constexpr ConstantText storePiggyBankPath = "Replace/Store/PiggyBank/";
inline constexpr ConstantText goalPath = "Replace/Goal/";
inline constexpr ConstantText goalGoalBackgroundPath = "Replace/Goal/GoalBackground/";
inline constexpr ConstantText buttonPath = "Replace/Button/";
inline constexpr ConstantText buttonMarketPath = "Replace/Button/Market/";
inline constexpr ConstantText buttonAdsLoadingPath = "Replace/Button/AdsLoading/";
inline constexpr ConstantText buttonExpandPanelPath = "Replace/Button/ExpandPanel/";
inline constexpr ConstantText themeOuterPath = "Replace/ThemeOuter/";
inline constexpr ConstantText skeletalAnimationPath = "Replace/SkeletalAnimation/";
inline constexpr ConstantText skeletalAnimationAnimalPath = "Replace/SkeletalAnimation/Animal/";
inline constexpr ConstantText skeletalAnimationAnimalFrontFacePath = "Replace/SkeletalAnimation/Animal/FrontFace/";
inline constexpr ConstantText skeletalAnimationOtherPath = "Replace/SkeletalAnimation/Other/";
inline constexpr ConstantText skeletalAnimationRigPath = "Replace/SkeletalAnimation/Rig/";
inline constexpr ConstantText skeletalAnimationRigOtherPath = "Replace/SkeletalAnimation/RigOther/";
inline constexpr ConstantText skeletalAnimationPowerPath = "Replace/SkeletalAnimation/Power/";
inline constexpr ConstantText skeletalAnimationInAppPath = "Replace/SkeletalAnimation/InApp/";
inline constexpr ConstantText eggsPath = "Replace/Eggs/";
inline constexpr ConstantText bookPath = "Replace/Book/";
inline constexpr ConstantText vrnMapPath = "Replace/VRNMap/";
inline constexpr ConstantText fightPath = "Replace/Fight/";
inline constexpr ConstantText fightStagePath = "Replace/Fight/Stage/";
inline constexpr ConstantText fightStageLowResulationPath = "Replace/Fight/Stage/LowResulation/";
inline constexpr ConstantText fightWinLoosePath = "Replace/Fight/WinLoose/";
inline constexpr ConstantText fightMapDesignPath = "Replace/Fight/MapDesign/";
inline constexpr ConstantText fightMapDesignLowResulationPath = "Replace/Fight/MapDesign/LowResulation/";
inline constexpr ConstantText fightTowerOblivionPath = "Replace/Fight/TowerOblivion/";
inline constexpr ConstantText fightFighterLevelPath = "Replace/Fight/FighterLevel/";
inline constexpr ConstantText fightSkillsPath = "Replace/Fight/Skills/";
inline constexpr ConstantText fightFightDragonPath = "Replace/Fight/FightDragon/";
inline constexpr ConstantText fightFightDragon3Path = "Replace/Fight/FightDragon3/";
inline constexpr ConstantText fightFightDragon3StagePath = "Replace/Fight/FightDragon3/Stage/";
inline constexpr ConstantText fightFightDragon3MapDesignPath = "Replace/Fight/FightDragon3/MapDesign/";
inline constexpr ConstantText fightFightDragon3MapDesignLowResulationPath = "Replace/Fight/FightDragon3/MapDesign/LowResulation/";
inline constexpr ConstantText fightFightDragon3WinLoosePath = "Replace/Fight/FightDragon3/WinLoose/";
inline constexpr ConstantText simulationPath = "Replace/Simulation/";
inline constexpr ConstantText inAppPurchasePath = "Replace/InAppPurchase/";
inline constexpr ConstantText inAppPurchaseNewIconPath = "Replace/InAppPurchase/NewIcon/";
inline constexpr ConstantText inAppPurchaseSpecialOfferPath = "Replace/InAppPurchase/SpecialOffer/";
inline constexpr ConstantText inAppPurchasePackChestPanelPath = "Replace/InAppPurchase/PackChestPanel/";
inline constexpr ConstantText inAppPurchaseBackgroundPath = "Replace/InAppPurchase/Background/";
inline constexpr ConstantText inAppPurchaseEventBackGroundPath = "Replace/InAppPurchase/EventBackGround/";
inline constexpr ConstantText inAppPurchaseIslandPath = "Replace/InAppPurchase/Island/";
inline constexpr ConstantText elementPath = "Replace/Element/";
inline constexpr ConstantText elementFlagPath = "Replace/Element/Flag/";
inline constexpr ConstantText elementIconPath = "Replace/Element/Icon/";
inline constexpr ConstantText elementLevelBGPath = "Replace/Element/LevelBG/";
inline constexpr ConstantText elementProgressBarPath = "Replace/Element/ProgressBar/";
inline constexpr ConstantText elementSymbolPath = "Replace/Element/Symbol/";
inline constexpr ConstantText elementBackgroundPath = "Replace/Element/Background/";
inline constexpr ConstantText rarityPath = "Replace/Rarity/";
inline constexpr ConstantText rarityIconPath = "Replace/Rarity/Icon/";
inline constexpr ConstantText themePath = "Replace/Theme/";
inline constexpr ConstantText themeIslandPath = "Replace/Theme/Island/";
inline constexpr ConstantText themeIslandLowResulationPath = "Replace/Theme/Island/LowResulation/";
inline constexpr ConstantText themeIsland2Path = "Replace/Theme/Island2/";
inline constexpr ConstantText productLandPath = "Replace/ProductLand/";
inline constexpr ConstantText productLand2Path = "Replace/ProductLand2/";
inline constexpr ConstantText farmPath = "Replace/Farm/";
inline constexpr ConstantText decorPath = "Replace/Decor/";
inline constexpr ConstantText decorNurseryPath = "Replace/Decor/Nursery/";
inline constexpr ConstantText decorNursery2Path = "Replace/Decor/Nursery2/";
inline constexpr ConstantText decorEggStandPath = "Replace/Decor/EggStand/";
inline constexpr ConstantText decorOuterPath = "Replace/Decor/Outer/";
inline constexpr ConstantText decorOuter2Path = "Replace/Decor/Outer2/";
inline constexpr ConstantText decorBreedLabPath = "Replace/Decor/BreedLab/";
inline constexpr ConstantText decorBreedLab2Path = "Replace/Decor/BreedLab2/";
inline constexpr ConstantText decorFusionPath = "Replace/Decor/Fusion/";
inline constexpr ConstantText colosseumPath = "Replace/Colosseum/";
inline constexpr ConstantText colosseumPosterPath = "Replace/Colosseum/Poster/";
inline constexpr ConstantText colosseumPanelPath = "Replace/Colosseum/Panel/";
inline constexpr ConstantText colosseumInfoPath = "Replace/Colosseum/Info/";
inline constexpr ConstantText iconPath = "Replace/Icon/";
inline constexpr ConstantText iconProductLandPath = "Replace/Icon/ProductLand/";
inline constexpr ConstantText iconProductLand2Path = "Replace/Icon/ProductLand2/";
inline constexpr ConstantText plistPath = "Replace/Plist/";
inline constexpr ConstantText challengePath = "Replace/Challenge/";
inline constexpr ConstantText challengeRoyalPassPath = "Replace/Challenge/RoyalPass/";
inline constexpr ConstantText challengeRoyalPassRewardsPath = "Replace/Challenge/RoyalPass/Rewards/";
inline constexpr ConstantText challengeRoyalPassRewardsIconPath = "Replace/Challenge/RoyalPass/Rewards/Icon/";
inline constexpr ConstantText challengeRoyalPassGoalsPath = "Replace/Challenge/RoyalPass/Goals/";
inline constexpr ConstantText challengeRoyalPassGoalsIconPath = "Replace/Challenge/RoyalPass/Goals/Icon/";
inline constexpr ConstantText challengeRoyalPassUnlockPath = "Replace/Challenge/RoyalPass/Unlock/";
inline constexpr ConstantText challengeRoyalPassLockCellInfoPath = "Replace/Challenge/RoyalPass/LockCellInfo/";
inline constexpr ConstantText challengeRoyalPassInfoPath = "Replace/Challenge/RoyalPass/Info/";
inline constexpr ConstantText challengeRoyalPassGoalCompletePath = "Replace/Challenge/RoyalPass/GoalComplete/";
inline constexpr ConstantText challengeRoyalPassClaimPath = "Replace/Challenge/RoyalPass/Claim/";
inline constexpr ConstantText admobPath = "Replace/Admob/";
inline constexpr ConstantText admobAdsIslandPath = "Replace/Admob/AdsIsland/";
inline constexpr ConstantText admobPlayableAdsPath = "Replace/Admob/PlayableAds/";
inline constexpr ConstantText firMessagingPath = "Replace/FIRMessaging/";
inline constexpr ConstantText offerPath = "Replace/Offer/";
inline constexpr ConstantText offerTodaysOfferPath = "Replace/Offer/TodaysOffer/";
inline constexpr ConstantText fullGameNewUIPath = "Replace/FullGameNewUI/";

// Packaged folders below "Images/".
inline constexpr ConstantText imagesPath = "Images/";
inline constexpr ConstantText imagesAdsPath = "Images/Ads/";
inline constexpr ConstantText imagesAdsCrossPromoPath = "Images/Ads/CrossPromo/";
inline constexpr ConstantText imagesShadersPath = "Images/Shaders/";
inline constexpr ConstantText imagesInAppPath = "Images/InApp/";
inline constexpr ConstantText imagesButtonPath = "Images/Button/";
inline constexpr ConstantText imagesCrossBreedPath = "Images/CrossBreed/";
inline constexpr ConstantText imagesFusionPath = "Images/Fusion/";
inline constexpr ConstantText imagesStorePath = "Images/Store/";
inline constexpr ConstantText imagesMinigamePath = "Images/Minigame/";
inline constexpr ConstantText imagesMinigameSoundsPath = "Images/Minigame/Sounds/";
inline constexpr ConstantText imagesMinigameSoundsBallJumpPath = "Images/Minigame/Sounds/BallJump/";
inline constexpr ConstantText imagesMinigameJigsawPath = "Images/Minigame/minigame-jigsaw/";
inline constexpr ConstantText imagesMinigameJigsawSoundsPath = "Images/Minigame/Sounds/";  // shared with all minigames
inline constexpr ConstantText imagesMinigameBallJumpPath = "Images/Minigame/BallJump/";
inline constexpr ConstantText imagesMinigameBallJumpShopPath = "Images/Minigame/BallJump/Shop/";
inline constexpr ConstantText imagesMinigameBallJumpRevivePath = "Images/Minigame/BallJump/revive/";
inline constexpr ConstantText imagesMinigameBallJumpChestPath = "Images/Minigame/BallJump/Chest/";
inline constexpr ConstantText imagesMinigamePuzzleGamePath = "Images/Minigame/PuzzleGame/";
inline constexpr ConstantText imagesMinigameLuckyGiftPath = "Images/Minigame/LuckyGift/";
inline constexpr ConstantText imagesMinigameGachaBoxPath = "Images/Minigame/GachaBox/";
inline constexpr ConstantText imagesMinigameDiceBoardPath = "Images/Minigame/DiceBoard/";
inline constexpr ConstantText imagesMinigamePullThePinPath = "Images/Minigame/PullThePin/";
inline constexpr ConstantText imagesMinigamePullThePinLevelsPath = "Images/Minigame/PullThePinLevels/";
inline constexpr ConstantText imagesMinigameTowerMinigamePath = "Images/Minigame/TowerMinigame/";
inline constexpr ConstantText imagesMinigamePillarMinigamePath = "Images/Minigame/PillarMinigame/";
inline constexpr ConstantText imagesMinigameBridgeCrossPath = "Images/Minigame/BridgeCross/";
inline constexpr ConstantText imagesMinigameMineSweeperPath = "Images/Minigame/MineSweeper/";
inline constexpr ConstantText imagesMinigameFloatingTowerPath = "Images/Minigame/FloatingTower/";
inline constexpr ConstantText imagesMinigameRescueMissionPath = "Images/Minigame/RescueMission/";
inline constexpr ConstantText imagesMinigameMergeGridPath = "Images/Minigame/MergeGrid/";
inline constexpr ConstantText imagesMinigameWantedDragonPath = "Images/Minigame/WantedDragon/";
inline constexpr ConstantText imagesMinigameDrawAndFightPath = "Images/Minigame/DrawAndFight/";
inline constexpr ConstantText imagesMinigameHyperEvolutionPath = "Images/Minigame/HyperEvolution/";
inline constexpr ConstantText imagesMinigameDragonEvolutionPath = "Images/Minigame/DragonEvolution/";
inline constexpr ConstantText imagesMinigameSpinWheelPath = "Images/Minigame/SpinWheel/";
inline constexpr ConstantText soundSupremePassPath = "Replace/Sound/SupremePass/";
inline constexpr ConstantText imagesMinigameDragonEvolutionJoystickPath = "Images/Minigame/DragonEvolution/Joystick/";
inline constexpr ConstantText imagesDailyTaskPath = "Images/DailyTask/";
inline constexpr ConstantText imagesDailyTaskIconPath = "Images/DailyTask/Icon/";
inline constexpr ConstantText imagesActionPath = "Images/Action/";
inline constexpr ConstantText imagesFightPath = "Images/Fight/";
inline constexpr ConstantText imagesCardGamePath = "Images/CardGame/";
inline constexpr ConstantText imagesCardGameAvatarPath = "Images/CardGame/Avatar/";
inline constexpr ConstantText imagesCardGamePlayingCardPath = "Images/CardGame/PlayingCard/";
inline constexpr ConstantText imagesCardGamePlayerGiftsPath = "Images/CardGame/PlayerGifts/";
inline constexpr ConstantText imagesCoinSlotsPath = "Images/CoinSlots/";
inline constexpr ConstantText imagesCoinSlotsSlotMachinePath = "Images/CoinSlots/SlotMachine/";
inline constexpr ConstantText imagesCoinSlotsSpinPath = "Images/CoinSlots/Spin/";
inline constexpr ConstantText imagesPaintNumbersPath = "Images/PaintNumbers/";
inline constexpr ConstantText imagesRarityPath = "Images/Rarity/";
inline constexpr ConstantText imagesRarityBackgroundPath = "Images/Rarity/Background/";
inline constexpr ConstantText imagesRarityFlagPath = "Images/Rarity/Flag/";
inline constexpr ConstantText imagesResourceBarPath = "Images/ResourceBar/";
inline constexpr ConstantText imagesSkeletalAnimationPath = "Images/SkeletalAnimation/";
inline constexpr ConstantText imagesSkeletalAnimationOtherPath = "Images/SkeletalAnimation/Other/";
inline constexpr ConstantText imagesSummonPath = "Images/Summon/";
inline constexpr ConstantText imagesParticlesPath = "Images/Particles/";
inline constexpr ConstantText imagesVIPPath = "Images/VIP/";
inline constexpr ConstantText imagesVIPIconPath = "Images/VIP/icon/";

// Keys of the settings.
inline constexpr ConstantText eventIdKey = "eventIdKey";  // int: last custom event reported
inline constexpr ConstantText battleIdKey = "battleIdKey";  // int: victories in the first campaign, counted for reports
inline constexpr ConstantText dodoRaroBattleIdKey = "dodoRaroBattleIdKey";  // int: victories in the second campaign, counted for reports
inline constexpr ConstantText dodoRaroBattleIdIncrementKey = "dodoRaroBattleIdIncrementKey";  // int: the second campaign's current battle number
inline constexpr ConstantText tournamentBattleIdKey = "tournamentBattleIdKey";  // int: victories in tournaments, counted for reports
inline constexpr ConstantText productBuyIdKey = "productBuyIdKey";  // currently unused
inline constexpr ConstantText towerCompleteIdKey = "towerCompleteIdKey";  // int: finished tower minigames, counted for reports
inline constexpr ConstantText totalSessionTimeKey = "totalSessionTimeKey";  // int: play time of all runs in seconds, as last saved
inline constexpr ConstantText playStartTimeKey = "playStartTimeKey";  // int: stamp of the first custom event
inline constexpr ConstantText minigameIdKey = "minigameIdKey";  // currently unused
inline constexpr ConstantText autoRewardClaimCountKey = "autoRewardClaimCount";  // int: idle rewards claimed in this run
inline constexpr ConstantText isAdWatchCompletedKey = "isAdWatchCompleted";  // bool: a watched video's reward isn't paid yet
inline constexpr ConstantText watchAdRewardAmountKey = "watchAdRewardAmountKey";  // int: that reward, in gems
inline constexpr ConstantText adCounterKey = "adCounterKey";  // int: rewarded videos shown
inline constexpr ConstantText intAdCounterKey = "intAdCounterKey";  // int: interstitials shown
inline constexpr ConstantText rwIntAdCounterKey = "rwIntAdCounterKey";  // int: rewarded interstitials shown
inline constexpr ConstantText crossPromoAdCounterKey = "crossPromoAdCounterKey";  // int: cross-promotion videos shown
inline constexpr ConstantText isTournamentOpenedKey = "isTournamentOpened";  // bool: the player has opened the tournaments
inline constexpr ConstantText isNewProductUnlockedKey = "isNewProductUnlocked";  // bool: shows a mark on the market button
inline constexpr ConstantText bgVolumeKey = "bgVolume";  // float
inline constexpr ConstantText musicVolumeKey = "musicVolume";  // float
inline constexpr ConstantText isSoundOnKey = "isSoundOn";  // bool
inline constexpr ConstantText purchasePriceKey = "purchasePrice";  // int: price of the next ball in the ball jump game
inline constexpr ConstantText challengeStoreKeyPrefix = "challengeStore-";  // + challenge id, int: completed parts

// Battle pass and pending rewards.
inline constexpr ConstantText royalPassStartTimeKey = "RoyalPassStartTime";  // int: start of the season, -1 when unset
inline constexpr ConstantText royalPassDuration = "20d";  // length of a season
inline constexpr ConstantText rewardDetailsGachaKey = "RewardDetailsGacha";  // rewards that the reveal hasn't finished showing
inline constexpr ConstantText rewardImageNameKey = "RewardImageName";  // picture of these rewards
// clang-format on

struct WeekdayOffer {
    ConstantText day;
    ConstantText unitIds;  // store packs and chests, joined by ","
};

// The packs and chests that the offer island sells on each weekday. Index 0 is Sunday.
inline constexpr std::array<WeekdayOffer, 7> weekdayOffers = {{
    {"Sunday", "pack2,pack8,chest1,chest6,pack5,pack7,chest2,chest7"},
    {"Monday", "pack5,pack7,chest2,chest7,pack3,pack9,chest3,chest8"},
    {"Tuesday", "pack6,pack10,chest4,chest9,pack1,pack4,chest5,chest10"},
    {"Wednesday", "pack2,pack8,chest1,chest6,pack5,pack7,chest2,chest7"},
    {"Thursday", "pack5,pack7,chest2,chest7,pack3,pack9,chest3,chest8"},
    {"Friday", "pack3,pack9,chest3,chest8,pack6,pack10,chest4,chest9"},
    {"Saturday", "pack6,pack10,chest4,chest9,pack1,pack4,chest5,chest10"},
}};

struct PhysicsMaterialValues {
    float density;
    float restitution;
    float friction;
};

inline constexpr PhysicsMaterialValues emptyPhysicsMaterial = {0.0f, 0.0f, 0.0f};
inline constexpr PhysicsMaterialValues defaultPhysicsMaterial = {0.1f, 0.5f, 0.5f};
